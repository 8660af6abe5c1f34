namespace Toolbox;

/// <summary>Screens side by side, each as wide as the object with the slider, that slide to the one that is wanted.</summary>
public sealed class ScreenSlider : Arranger
{
    [Authored] internal RectTransform? _container;
    [Authored] internal RectTransform[] _screens = [];
    [Authored] internal int _startScreen = 1;
    [Authored] internal float _duration = 0.4f;
    [Authored] internal Curve _curve = Curve.EaseInOut;

    Motion? _slide;
    int? _current;
    float _screenWidth;

    int Current => _current ?? Clamp(_startScreen);

    /// <summary>Slides there from wherever it is, or jumps.</summary>
    public void GoToScreen(int index, bool instant = false)
    {
        if (!IsRunning || _container.IsMissing())
            return;
        CancelCurrentSlide();
        _current = Clamp(index);
        if (instant)
            Show();
        else
            _slide = _container.SlideTo(PlaceOf(Current), _duration).Eased(_curve).Then(Show).Bind(this);
    }

    /// <summary>Stops on the way.</summary>
    public void CancelCurrentSlide() => _slide?.Stop();

    // A window that changes its width in the middle of a slide shows the wanted screen at once.
    public override void Arrange(LayoutAxis axis)
    {
        if (axis == LayoutAxis.Vertical || _container is not { IsDestroyed: false, Parent: RectTransform outer } || outer.Width == _screenWidth)
            return;
        _screenWidth = outer.Width;
        for (var i = 0; i < _screens.Length; i++)
            Lay(_screens[i], i * _screenWidth, _screenWidth);
        CancelCurrentSlide();
        Lay(_container, PlaceOf(Current).X, _screenWidth * _screens.Length);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CancelCurrentSlide();
    }

    void Show() => _container!.AnchoredPosition = PlaceOf(Current);

    Vector2 PlaceOf(int screen) => new(-_screenWidth * screen, 0f);

    int Clamp(int screen) => Math.Clamp(screen, 0, Math.Max(0, _screens.Length - 1));

    static void Lay(RectTransform rect, float left, float width)
    {
        rect.SetAnchors(Vector2.Zero, Vector2.UnitY);
        (rect.Pivot, rect.SizeDelta, rect.AnchoredPosition) = (new(0f, 0.5f), new(width, 0f), new(left, 0f));
    }
}
