namespace Toolbox;

/// <summary>Brings a horizontal list to rest on one of its pages.</summary>
public sealed class ScrollPanel : Component, IDraggable
{
    const float SnapSeconds = 0.2f;

    /// <summary>Where the pages lie between the ends of the list, from 0 to 1.</summary>
    [Authored] internal List<float> _posArray = [];

    /// <summary>Slower than this, in units a second, it's taken to its page.</summary>
    [Authored] internal float _stopSpeed = 150f;

    ScrollView? _scrollRect;
    bool _isPage;
    Motion? _pageTween;

    public void OnBeginDrag(Pointer pointer) => Disarm();

    public void OnEndDrag(Pointer pointer)
    {
        KillPageTween();
        _isPage = true;
    }

    /// <summary>Goes to the nearest page.</summary>
    public void FixPagePos()
    {
        KillPageTween();
        if (_scrollRect is not { } view || _posArray.Count == 0)
            return;
        view.Stop();
        var place = view.HorizontalPosition;
        var page = _posArray.MinBy(page => MathF.Abs(page - place));
        _pageTween = Motion.Value(place, Math.Clamp(page, 0f, 1f), SnapSeconds, position => view.HorizontalPosition = position).Bind(this);
    }

    public void KillPageTween() => _pageTween?.Stop();

    protected override void OnFirstFrame() => _scrollRect = Get<ScrollView>();
    protected override void OnDisabled() => Disarm();

    protected override void OnFrame()
    {
        if (!_isPage || _scrollRect is not { IsDragging: false } view || view.Velocity.Length() >= _stopSpeed)
            return;
        _isPage = false;
        FixPagePos();
    }

    void Disarm()
    {
        _isPage = false;
        KillPageTween();
    }
}
