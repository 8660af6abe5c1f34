namespace Toolbox;

/// <summary>Lets a thing change its place with the look.</summary>
public sealed class StateTransform() : StateComponent(new TransformPositionProperty());

public sealed class TransformPositionProperty : TypedStateProperty<Transform, Vector3>
{
    public override string Key => "position";

    // Seen from its parent: its place in the world goes by the shape of the screen.
    protected override void OnApply(Transform source, Vector3 value)
    {
        if (source is RectTransform rect)
            rect.AnchoredPosition = new(value.X, value.Y);
        else
            source.LocalPosition = value;
    }

    protected override Vector3 OnRecord(Transform source) => source is RectTransform rect ? new(rect.AnchoredPosition, 0f) : source.LocalPosition;
}
