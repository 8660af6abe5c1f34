/*
 * Scales the target over time: from 3, a relative 2 leads to 6, and a relative 1 changes nothing.
 */
namespace Toolbox;

/// <summary>Relative values multiply the scale.</summary>
[Operation("Motion/DOLocalScale")]
public sealed class DOLocalScale : MotionOperation
{
    public Vector3 ScaleValue;

    public override string Intro => "Motion本地坐标缩放";

    protected override Motion Start(Transform target) =>
        target.ScaleTo(IsRelative ? target.LocalScale * ScaleValue : ScaleValue, Duration, Axes);
}
