/*
 * Moves contents behind a viewport by changing their anchored position. One leading finger drags
 * them through OnBeginDrag, OnDrag and OnEndDrag, while the late frame measures their speed, and
 * once the finger is gone glides on with it or springs back. Overshoot tells dragging, wheel and
 * gliding how far the contents would be out of bounds. Every move made here ends in Shift, which
 * raises Scrolled so that listeners such as RecyclingGrid can follow.
 */
namespace Engine;

/// <summary>A window onto larger contents that the player drags, flings and turns with the wheel.</summary>
public sealed class ScrollView : Component, IDraggable, IWheelable
{
    /// <summary>
    /// Below this speed a glide ends, since decay by a factor alone would never reach zero.
    /// </summary>
    const float LowestSpeed = 5f;

    /// <summary>A bar's handle is never a smaller share of its track.</summary>
    const float SmallestBar = 0.15f;

    [Authored] internal RectTransform? _content;

    /// <summary>What is seen of the contents; its own rectangle without one.</summary>
    [Authored] internal RectTransform? _viewport;
    [Authored] internal bool _isHorizontal;
    [Authored] internal bool _isVertical = true;

    /// <summary>Whether it can be pulled beyond its ends, to spring back.</summary>
    [Authored] internal bool _isElastic = true;
    [Authored] internal float _springTime = 0.1f;

    /// <summary>The share of the speed that is left after a second.</summary>
    [Authored] internal float _glide = 0.135f;
    [Authored] internal float _wheelStep = 90f;

    /// <summary>Handles that show what part is seen; each fills its track.</summary>
    [Authored] internal RectTransform? _horizontalBar;
    [Authored] internal RectTransform? _verticalBar;
    [Authored] internal BoundEvent _scrolled = new();

    Pointer? _finger;
    Vector2 _velocity;
    /// <summary>
    /// Grip and start stay fixed for a whole drag: the finger's point on the viewport and the
    /// contents' position when it began.
    /// </summary>
    Vector2 _grip;
    Vector2 _start;
    Vector2 _last;
    /// <summary>
    /// No real value is negative, so the first ShowBars always sets the handles.
    /// </summary>
    Vector2 _shownShare = new(-1);

    public BoundEvent Scrolled => _scrolled;

    public RectTransform Rect => (RectTransform)Transform;
    public RectTransform Viewport => _viewport.OrNull() ?? Rect;
    public RectTransform? Content { get => _content.OrNull(); set => _content = value; }
    public bool IsHorizontal { get => _isHorizontal; set => _isHorizontal = value; }
    public bool IsVertical { get => _isVertical; set => _isVertical = value; }
    public bool IsDragging => _finger != null;

    /// <summary>How fast the contents move, in units a second.</summary>
    public Vector2 Velocity { get => _velocity; set => _velocity = value; }

    /// <summary>Where it stands between its ends: 0 at the left and at the bottom, 1 at the right and at the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (view, content) = (Viewport.Rect, ContentBounds());
            var hidden = content.Size - view.Size;
            // With contents 1000 high in a view of 400, 600 are hidden; if 150 of them lie below
            // the view, the result is 0.25. Contents that fit report 0 and 1, the upper left where
            // Overshoot holds them.
            return new(
                hidden.X > 0.01f ? (view.X - content.X) / hidden.X : 0f,
                hidden.Y > 0.01f ? (view.Y - content.Y) / hidden.Y : 1f);
        }
        set
        {
            var (view, content) = (Viewport.Rect, ContentBounds());
            var hidden = Vector2.Max(content.Size - view.Size, Vector2.Zero);
            // The value isn't clamped, so one outside 0 to 1 moves the contents beyond their ends.
            var target = view.Min - hidden * value;
            Shift(new(_isHorizontal ? target.X - content.X : 0, _isVertical && hidden.Y > 0 ? target.Y - content.Y : 0));
        }
    }

    public float HorizontalPosition { get => NormalizedPosition.X; set => NormalizedPosition = NormalizedPosition with { X = value }; }
    public float VerticalPosition { get => NormalizedPosition.Y; set => NormalizedPosition = NormalizedPosition with { Y = value }; }

    /// <summary>Stops any motion of its own.</summary>
    public void Stop() => _velocity = Vector2.Zero;

    public bool Follows(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y) ? _isHorizontal : _isVertical;

    public void OnTouch(Pointer pointer) => Stop();

    public void OnBeginDrag(Pointer pointer)
    {
        // The first finger leads; between two the contents would jump.
        if (IsDragging || !_content.Exists() || !TryFind(pointer, out _grip))
            return;
        _finger = pointer;
        _start = _last = _content.AnchoredPosition;
    }

    public void OnDrag(Pointer pointer)
    {
        if (pointer != _finger || !_content.Exists() || !TryFind(pointer, out var point))
            return;
        // Reckoned from the start of the drag, not from the last event, so that the resistance
        // below doesn't add up from event to event.
        var wanted = Allowed(_start + point - _grip - _content.AnchoredPosition);
        var over = Overshoot(wanted);
        if (_isElastic)
            wanted += over - new Vector2(Resisted(over.X, Viewport.Width), Resisted(over.Y, Viewport.Height));
        else
            wanted += over;
        Shift(wanted);
    }

    public void OnEndDrag(Pointer pointer)
    {
        if (pointer == _finger)
            _finger = null;
    }

    public void OnWheel(float steps)
    {
        var way = _isVertical ? new Vector2(0, -steps) : new Vector2(steps, 0);
        Stop();
        // Adding the overshoot cuts the step off at the end, even for an elastic view.
        Shift(way * _wheelStep + Overshoot(way * _wheelStep));
    }

    /// <summary>Brings contents that shrank back into view at once.</summary>
    internal void KeepInside()
    {
        if (!IsDragging)
            Shift(Overshoot(Vector2.Zero));
    }

    /// <summary>
    /// Lets PageList ignore the release of a second finger while the first still drags.
    /// </summary>
    internal bool IsLedByOther(Pointer pointer) => IsDragging && pointer != _finger;

    protected override void OnDisabled()
    {
        // A finger kept here would make OnBeginDrag refuse every later drag.
        _finger = null;
        Stop();
    }

    protected override void OnLateFrame()
    {
        if (!_content.Exists())
            return;
        var seconds = App.Current.Clock.UnscaledDelta;
        // The speed below is divided by this time, so it must not be zero.
        if (seconds <= 0)
            return;
        // Smooths the speed that a fling starts with: a frame of 0.02 seconds counts for a fifth,
        // one of 0.1 or more replaces the old speed.
        if (IsDragging)
            _velocity = Vector2.Lerp(_velocity, (_content.AnchoredPosition - _last) / seconds, Math.Min(1f, seconds * 10f));
        else
            Glide(seconds);
        _last = _content.AnchoredPosition;
        ShowBars();
    }

    void Glide(float seconds)
    {
        var over = Allowed(Overshoot(Vector2.Zero));
        if (over == Vector2.Zero && _velocity == Vector2.Zero)
            return;
        var x = Glide(over.X, ref _velocity.X, seconds);
        var y = Glide(over.Y, ref _velocity.Y, seconds);
        Shift(Allowed(new(x, y)));
    }

    /// <summary>
    /// Returns how far to move on one axis in this frame and updates the speed. Out of bounds, an
    /// inelastic view goes the whole way back at once.
    /// </summary>
    float Glide(float over, ref float speed, float seconds)
    {
        if (MathF.Abs(over) > 0.01f)
        {
            if (_isElastic)
                return SpringBack(over, ref speed, seconds);
            speed = 0;
            return over;
        }
        // The power makes the decay independent of the frame rate: with 0.135, a speed of 1000 is
        // 135 after a second, however many frames that took.
        speed *= MathF.Pow(_glide, seconds);
        if (MathF.Abs(speed) < LowestSpeed)
            speed = 0;
        return speed * seconds;
    }

    // A damped spring that never swings through.
    float SpringBack(float way, ref float speed, float seconds)
    {
        // From rest, 10 units out with a spring time of 0.1, pull is 20; after 0.05 seconds about
        // 7.4 units are left, so it moves by 2.6. Once 0.1 or less is left, or the sign turns, it
        // lands exactly on the bound.
        var pull = 2f / Math.Max(0.01f, _springTime);
        var decay = MathF.Exp(-pull * seconds);
        var push = (speed - pull * way) * seconds;
        var left = (way - push) * decay;
        speed = (speed - pull * push) * decay;
        if (MathF.Abs(left) > 0.1f && left > 0 == way > 0)
            return way - left;
        speed = 0;
        return way;
    }

    /// <summary>
    /// Code that changes the contents' position without this has to raise Scrolled itself, as
    /// PageList does.
    /// </summary>
    void Shift(Vector2 way)
    {
        if (way == Vector2.Zero || !_content.Exists())
            return;
        _content.AnchoredPosition += way;
        _scrolled.Raise();
    }

    Vector2 Allowed(Vector2 way) => new(_isHorizontal ? way.X : 0, _isVertical ? way.Y : 0);

    bool TryFind(Pointer pointer, out Vector2 point)
    {
        point = default;
        return pointer.Camera is { } camera && Viewport.TryFromScreen(camera, pointer.Position, out point);
    }

    /// <summary>The way back into bounds after the contents moved this far. Short contents stay at the upper left.</summary>
    Vector2 Overshoot(Vector2 way)
    {
        var (view, content) = (Viewport.Rect, ContentBounds());
        var (min, max) = (content.Min + way, content.Max + way);
        // The left edge is tested first, as is the top below, so contents that fit are aligned
        // there. Contents starting 30 to the right of the view's left edge give -30.
        var x = min.X > view.X || content.Width <= view.Width ? view.X - min.X : max.X < view.Max.X ? view.Max.X - max.X : 0;
        var y = max.Y < view.Max.Y || content.Height <= view.Height ? view.Max.Y - max.Y : min.Y > view.Y ? view.Y - min.Y : 0;
        return Allowed(new(x, y));
    }

    Rect ContentBounds()
    {
        if (!_content.Exists())
            return Viewport.Rect;
        var (rect, scale) = (_content.Rect, _content.LocalScale);
        // Both ways lead to the viewport's own coordinates, in which Overshoot compares the two
        // rectangles.
        var place = Viewport == _content.Parent ? _content.LocalPosition : Viewport.InversePoint(_content.Position);
        return new(place.X + rect.X * scale.X, place.Y + rect.Y * scale.Y, rect.Width * scale.X, rect.Height * scale.Y);
    }

    /// <summary>
    /// Grows ever more slowly and stays below the room: pulled 200 beyond the end of a view of 400,
    /// the contents give way by about 86.
    /// </summary>
    static float Resisted(float over, float room) =>
        (1f - 1f / (MathF.Abs(over) * 0.55f / Math.Max(1f, room) + 1f)) * room * MathF.Sign(over);

    void ShowBars()
    {
        if (!_horizontalBar.Exists() && !_verticalBar.Exists())
            return;
        var share = Vector2.Clamp(Viewport.Size / Vector2.Max(ContentBounds().Size, Vector2.One), new(SmallestBar), Vector2.One);
        // Scaled by the track that the handle leaves free, so that it ends flush: a share raised
        // from 0.1 to 0.15 starts at 0.85 at most.
        var start = Vector2.Clamp(NormalizedPosition, Vector2.Zero, Vector2.One) * (Vector2.One - share);
        if (start + share * 10 == _shownShare)
            return;
        _shownShare = start + share * 10;
        if (_horizontalBar.Exists())
            _horizontalBar.SetAnchors(_horizontalBar.AnchorMin with { X = start.X }, _horizontalBar.AnchorMax with { X = start.X + share.X });
        if (_verticalBar.Exists())
            _verticalBar.SetAnchors(_verticalBar.AnchorMin with { Y = start.Y }, _verticalBar.AnchorMax with { Y = start.Y + share.Y });
    }
}
