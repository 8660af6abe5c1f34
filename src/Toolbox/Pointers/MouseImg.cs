namespace Toolbox;

/// <summary>The game's own cursor: it gives way while the button is held, and goes out when the mouse rests.</summary>
public sealed class MouseImg : Component
{
    /// <summary>Off, the system's arrow stays.</summary>
    [Authored] internal bool _isOpen = true;

    /// <summary>Points with its upper left corner.</summary>
    [Authored] internal Image? _textureMouse;
    [Authored] internal float _mulImg = 1f;
    [Authored] internal float _mulMouseUp = 1f;
    [Authored] internal float _mulMouseDown = 0.8f;
    [Authored] internal float _timeMouseStop = 4f;
    [Authored] internal float _timeMouseScale = 1f;

    float _curMouseStopTime;

    /// <summary>Of the cursor's full size.</summary>
    float _share = 1f;

    Motion? _tween;

    public bool isOpen
    {
        get => _isOpen;
        set
        {
            _isOpen = value;
            if (IsRunning)
                Choose();
        }
    }

    /// <summary>How much higher the screen is than the design, when both are as wide.</summary>
    public static float CameraSacle(Vector2 screen, Vector2 design) =>
        screen.Y / screen.X > design.Y / design.X ? MathF.Round(design.X / screen.X * screen.Y) / design.Y : 1f;

    /// <summary>A copy of a picture in another size, for whoever wants a cursor of the system's.</summary>
    public static Texture TextureToTexture2D(Texture texture, int width, int height) => texture.Resized(width, height);

    /// <summary>Lets the cursor shrink to a share of its size, or grow from there.</summary>
    public void CursorTween(bool bShow, float scale, Action? callBack = null)
    {
        _tween?.Stop();
        _tween = Motion.Value(bShow ? scale : 1f, bShow ? 1f : scale, _timeMouseScale, share => _share = share).Unscaled().Bind(this).Then(() =>
        {
            _tween = null;
            callBack?.Invoke();
        });
    }

    protected override void OnEnabled() => Choose();
    protected override void OnDisabled() => Input.Current.ShowsCursor = true;

    protected override void OnLateFrame()
    {
        if (!_isOpen || _textureMouse is not { IsDestroyed: false, Canvas: { Camera: { } eye } canvas } image || image.Rect.Parent is not RectTransform sheet)
            return;
        var input = Input.Current;
        if (input.Delta != Vector2.Zero || input.IsDown())
            Wake();
        else if ((_curMouseStopTime += App.Current.Clock.UnscaledDelta) > _timeMouseStop && _share == 1f && _tween == null)
            CursorTween(false, 0f);
        var scale = CameraSacle(eye.PixelArea.Size, canvas.Root.DesignSize) * _mulImg * (input.IsDown() ? _mulMouseDown : _mulMouseUp) * _share;
        image.Rect.LocalScale = new(scale / canvas.PixelsPerUnit);
        if (sheet.TryFromScreen(eye, input.Position, out var place))
            image.Rect.LocalPosition = new(place, 0f);
    }

    void Choose()
    {
        Input.Current.ShowsCursor = !_isOpen;
        Wake();
        if (_textureMouse is not { IsDestroyed: false, Sprite: { } sprite } image)
            return;
        image.Enabled = _isOpen;
        (image.Rect.Pivot, image.Rect.SizeDelta) = (Vector2.UnitY, sprite.Size);
    }

    void Wake()
    {
        _tween?.Stop();
        (_tween, _curMouseStopTime, _share) = (null, 0f, 1f);
    }
}
