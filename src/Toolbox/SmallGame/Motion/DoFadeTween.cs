/*
 * Gives ComponentTween the opacity of the CanvasGroup beside it, so one number fades the whole
 * group.
 */
namespace Toolbox;

/// <summary>Fades a part of the interface.</summary>
public sealed class DoFadeTween : ComponentTween<CanvasGroup, float>
{
    protected override float TargetValue
    {
        get => TargetComponent.Opacity;
        set => TargetComponent.Opacity = value;
    }

    protected override Func<float, float, float> CourseTo(float end) => Course.To(end);
}
