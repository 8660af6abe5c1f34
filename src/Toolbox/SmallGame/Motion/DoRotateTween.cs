namespace Toolbox;

/// <summary>Turns the object; each angle runs on its own, so that 360 is a full turn.</summary>
public sealed class DoRotateTween : ComponentTween<Transform, Vector3>
{
    protected override Vector3 TargetValue
    {
        get => TargetComponent.EulerAngles;
        set => TargetComponent.EulerAngles = value;
    }

    protected override Func<Vector3, float, Vector3> CourseTo(Vector3 end) => Course.To(end);
}
