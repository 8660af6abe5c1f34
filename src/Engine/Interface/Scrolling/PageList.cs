namespace Engine;

/// <summary>A list whose items fill the whole view; whatever moved it, it comes to rest on one of them.</summary>
public sealed class PageList : RecyclingGrid, IDraggable, IWheelable
{
    const float SnapSpeed = 14f;
    const float FlingSpeed = 300f;
    const float Nearness = 0.5f;

    [Authored] internal BoundEvent _pageChanged = new();

    bool _isSnapping;
    float _wheel;
    float _pageLength;

    /// <summary>The page on which it rests, or to which it is on its way.</summary>
    public int Page { get; private set; }

    public BoundEvent PageChanged => _pageChanged;

    public override Vector2 CellSize => View.Viewport.Size;

    float WayToRest => (Page - Place) * Step;

    /// <summary>Where it stands, counted in pages.</summary>
    float Place
    {
        get
        {
            var hidden = View.Content!.Size.On(Along) - View.Viewport.Size.On(Along);
            return hidden <= 0 ? 0 : (Along == LayoutAxis.Vertical ? 1f - View.VerticalPosition : View.HorizontalPosition) * hidden / Step;
        }
    }

    /// <summary>Moves to a page in a short glide.</summary>
    public void SnapTo(int page)
    {
        _isSnapping = true;
        SetPage(page);
    }

    /// <summary>Shows a page at once.</summary>
    public void ShowPage(int page)
    {
        _isSnapping = false;
        SetPage(page);
        JumpTo(Page);
    }

    public bool Follows(Vector2 way) => View.Follows(way);

    public void OnBeginDrag(Pointer pointer) => _isSnapping = false;

    public void OnEndDrag(Pointer pointer)
    {
        if (View.IsLedByOther(pointer))
            return;
        var speed = Along == LayoutAxis.Vertical ? View.Velocity.Y : -View.Velocity.X;
        var place = Place;
        // A fling turns the page, however short it was.
        SnapTo(speed > FlingSpeed ? (int)MathF.Floor(place) + 1 : speed < -FlingSpeed ? (int)MathF.Ceiling(place) - 1 : (int)MathF.Round(place));
    }

    /// <summary>A page for each whole step; finer wheels turn it when their parts add up.</summary>
    public void OnWheel(float steps)
    {
        _wheel += steps;
        var pages = (int)_wheel;
        _wheel -= pages;
        SnapTo(Page - pages);
    }

    public override void Arrange(LayoutAxis axis)
    {
        base.Arrange(axis);
        if (axis == LayoutAxis.Horizontal || Step == _pageLength)
            return;
        _pageLength = Step;
        if (Count > 0)
            JumpTo(Page);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        View.Scrolled.Add(Settle);
    }

    protected override void OnLateFrame()
    {
        if (!_isSnapping || View.Content is not { } content)
            return;
        View.Stop();
        var way = WayToRest;
        _isSnapping = MathF.Abs(way) > Nearness;
        if (_isSnapping)
            way *= 1f - MathF.Exp(-SnapSpeed * App.Current.Clock.UnscaledDelta);
        content.AnchoredPosition += Along == LayoutAxis.Vertical ? new(0, way) : new Vector2(-way, 0);
        View.Scrolled.Raise();
    }

    void Settle()
    {
        if (!View.IsDragging && !_isSnapping && MathF.Abs(WayToRest) > Nearness)
            SnapTo((int)MathF.Round(Place));
    }

    void SetPage(int page)
    {
        page = Math.Clamp(page, 0, Math.Max(0, Count - 1));
        if (Page == page)
            return;
        Page = page;
        _pageChanged.Raise();
    }
}
