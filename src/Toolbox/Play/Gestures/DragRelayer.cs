using Runtime;

namespace Toolbox;

/// <summary>
/// Waits for one stroke upwards, by which the player uses what he holds. Its object goes when the stroke has ended,
/// or has gone aside.
/// </summary>
public sealed class DragRelayer : Component
{
    [Authored] internal float _interval = 20f;

    Vector3 _begin;

    /// <summary>The length of the stroke in pixels.</summary>
    public float Interval { get => _interval; set => _interval = value; }

    public Action? UseItemEvent { get; set; }

    /// <summary>Begins to wait for a stroke.</summary>
    public static DragRelayer Relayer(Action callback) => new SceneObject("stroke").Add<DragRelayer>(stroke => stroke.UseItemEvent = callback);

    protected override void OnFirstFrame() => _begin = GameInputManager.TouchPostion();

    protected override void OnFrame()
    {
        var way = GameInputManager.TouchPostion() - _begin;
        var isAside = MathF.Abs(way.X) > Interval;
        var isUsed = !isAside && way.Y > Interval;
        if (!isAside && !isUsed && !GameInputManager.IsTouchEnd())
            return;
        if (isUsed)
            UseItemEvent?.Invoke();
        Object.Destroy();
    }
}
