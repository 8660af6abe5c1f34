/*
 * Gives ComponentTween the anchored place of the RectTransform beside it, with its depth, so the
 * target's Z counts too.
 */
namespace Toolbox;

/// <summary>Moves a part of the interface.</summary>
public sealed class DoAnchoredPositionTween : ComponentTween<RectTransform, Vector3>
{
    protected override Vector3 TargetValue
    {
        get => TargetComponent.AnchoredPosition3D;
        set => TargetComponent.AnchoredPosition3D = value;
    }

    protected override Func<Vector3, float, Vector3> CourseTo(Vector3 end) => Course.To(end);
}
