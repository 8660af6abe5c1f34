namespace Toolbox;

/// <summary>Slides to its place some time after it appeared.</summary>
public sealed class ZynButtonMoveEffect : Component
{
    // The place, seen from its parent.
    [Authored] internal float x;
    [Authored] internal float y;
    [Authored] internal float z;
    [Authored] internal float time = 2f;
    [Authored] internal float delay = 1f;

    public void ToMove() => Transform.MoveLocalTo(new(x, y, z), time).Bind(this);

    protected override void OnCreated() => Motion.After(delay, ToMove).Bind(this);
}
