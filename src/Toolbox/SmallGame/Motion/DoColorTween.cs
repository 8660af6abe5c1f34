namespace Toolbox;

/// <summary>Colours a picture or a text of the interface.</summary>
public sealed class DoColorTween : ComponentTween<Graphic, Color>
{
    protected override Color TargetValue
    {
        get => TargetComponent.Color;
        set => TargetComponent.Color = value;
    }

    protected override Func<Color, float, Color> CourseTo(Color end) => Course.To(end);
}
