namespace Toolbox;

/// <summary>A panel that slides between its place and another one aside.</summary>
public sealed class UIAnimInOrOut : Component
{
    [Authored] internal Vector2 _posOffset;
    [Authored] internal float _moveDuration = 0.5f;
    [Authored] internal Ease _inEase = Ease.InQuad;
    [Authored] internal Ease _outEase = Ease.OutQuad;

    Vector2? _uiPos;

    RectTransform Rect => (RectTransform)Transform;

    /// <summary>Where it was when it moved for the first time.</summary>
    Vector2 Home => _uiPos ??= Rect.AnchoredPosition;

    public void PlayMoveIn() => MoveIn(tween: true, callback: null, show: true);
    public void PlayMoveOut() => MoveOut(tween: true, callback: null, hide: true);

    /// <param name="callback">Called once: when it's there, or when the way is cut short.</param>
    public void MoveIn(bool tween, Action? callback, bool show)
    {
        Rect.StopMotions();
        if (show)
            Object.SetActive(true);
        Move(tween, Home + _posOffset, Home, _inEase, callback);
    }

    /// <param name="callback">Called once: when it's gone, or when the way is cut short.</param>
    public void MoveOut(bool tween, Action? callback, bool hide)
    {
        Rect.StopMotions();
        Move(tween, Home, Home + _posOffset, _outEase, callback, hide ? () => Object.SetActive(false) : null);
    }

    protected override void OnDisabled() => Rect.StopMotions();

    void Move(bool tween, Vector2 from, Vector2 to, Ease ease, Action? callback, Action? arrived = null)
    {
        Rect.AnchoredPosition = tween ? from : to;
        if (tween && IsRunning)
        {
            Rect.SlideTo(to, _moveDuration).Eased(ease).Then(() => arrived?.Invoke()).Finally(() => callback?.Invoke());
            return;
        }
        arrived?.Invoke();
        callback?.Invoke();
    }
}
