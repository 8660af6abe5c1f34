/*
 * Gives ComponentTween the object's scale relative to its parent, with a goal of its own for each
 * axis.
 */
namespace Toolbox;

/// <summary>Grows or shrinks the object.</summary>
public sealed class DoScaleTween : ComponentTween<Transform, Vector3>
{
    protected override Vector3 TargetValue
    {
        get => TargetComponent.LocalScale;
        set => TargetComponent.LocalScale = value;
    }

    protected override Func<Vector3, float, Vector3> CourseTo(Vector3 end) => Course.To(end);
}
