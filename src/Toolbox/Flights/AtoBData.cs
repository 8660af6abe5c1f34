namespace Toolbox;

/// <summary>A flight for an <see cref="AtoBController"/>; its places are in the world.</summary>
/// <param name="Source">What flies; null for what the template carries anyway.</param>
/// <param name="InterpeterValue">The seconds or the speed, as the method says.</param>
public sealed record AtoBData(
    Transform? Source, Vector3 StartPosition, Vector3 EndPosition, Quaternion TargetRotation, Vector3 TargetScale, AtoBMethod Method, float InterpeterValue);
