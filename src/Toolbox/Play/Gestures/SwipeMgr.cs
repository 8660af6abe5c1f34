using Runtime;

namespace Toolbox;

/// <summary>Tells strokes of the finger or the mouse by their way. A long stroke is told again and again.</summary>
public sealed class SwipeMgr : SingletonSceneBehaviorAutoCreate<SwipeMgr>
{
    /// <summary>Tells a stroke only when it has ended.</summary>
    [Authored] internal bool _detectSwipeOnlyAfterRelease;

    /// <summary>Strokes of fewer pixels aren't told.</summary>
    [Authored] internal float _threshold = 20f;

    // Where the stroke is, and where it began or was last told.
    Vector2 _fingerDownPos;
    Vector2 _fingerUpPos;

    /// <summary>Gets the way of each stroke, and its length in pixels.</summary>
    public Action<ESwipeDir, float>? swipeAction { get; set; }

    public float VerticalMoveOffset() => MathF.Abs(_fingerDownPos.Y - _fingerUpPos.Y);
    public float HorizontalMoveOffset() => MathF.Abs(_fingerDownPos.X - _fingerUpPos.X);

    /// <summary>Tells the way since the last time, if it's long enough.</summary>
    public void CheckSwipe()
    {
        var (way, aside, upwards) = (_fingerDownPos - _fingerUpPos, HorizontalMoveOffset(), VerticalMoveOffset());
        if (aside == upwards || Math.Max(aside, upwards) <= _threshold)
            return;
        if (upwards > aside)
            swipeAction?.Invoke(way.Y > 0f ? ESwipeDir.kUp : ESwipeDir.kDown, upwards);
        else
            swipeAction?.Invoke(way.X > 0f ? ESwipeDir.kRight : ESwipeDir.kLeft, aside);
        // Only now: who is told may ask for the way to both sides.
        _fingerUpPos = _fingerDownPos;
    }

    protected override void OnFrame()
    {
        var isBeginning = GameInputManager.IsTouchBegin();
        if (!isBeginning && !GameInputManager.IsTouchEnd() && !IsTellingOnTheWay())
            return;
        _fingerDownPos = Input.Current.Position;
        if (isBeginning)
            _fingerUpPos = _fingerDownPos;
        CheckSwipe();
    }

    bool IsTellingOnTheWay() =>
        !_detectSwipeOnlyAfterRelease && GameInputManager.IsTouchMoveing() && GameInputManager.IsTouchMoved() && !GameInputManager.IsTouchedUI();
}
