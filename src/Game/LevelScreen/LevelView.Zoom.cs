/*
 * Passes zoom input on as events and shows the zoom state, without moving the camera itself.
 * ListenToZoom, called from OnCreated, connects buttons, wheel and slider to the events that the
 * controller handles. ShowZoomTitle plays a short notice for either limit.
 */
namespace Game;

/// <summary>How near the board is.</summary>
public sealed partial class LevelView
{
    const float TitleSeconds = 0.25f;

    [Authored] internal SceneObject? _plZoom;
    [Authored] internal Slider? _sdrZoom;
    [Authored] internal Button? _btnBig;
    [Authored] internal Button? _btnSmall;
    [Authored] internal Button? _btnMiddle;

    // Tells that it can't come closer, or go further away.
    [Authored] internal CanvasGroup? _plZoomTit;
    [Authored] internal SceneObject? _lblBigTit;
    [Authored] internal SceneObject? _lblSmallTit;

    public event Action? BigPressed;
    public event Action? SmallPressed;
    public event Action? MiddlePressed;
    public event Action<float>? ZoomChanged;

    public void SetZoomVisible(bool show) => _plZoom!.SetActive(show);

    /// <summary>
    /// Set silently, so that this move doesn't come back through ZoomChanged as if the player had
    /// made it.
    /// </summary>
    public void SetZoomSlider(float progress) => _sdrZoom!.SetSilently(progress);

    public void ShowZoomTitle(bool isMax)
    {
        var title = _plZoomTit!;
        // An earlier title's motions must end first, or their last step would switch this one off
        // midway.
        title.Object.StopMotions();
        title.Object.SetActive(true);
        _lblBigTit!.SetActive(isMax);
        _lblSmallTit!.SetActive(!isMax);
        (title.Opacity, title.Transform.LocalPosition, title.Transform.LocalScale) = (1f, Vector3.Zero, Vector3.Zero);
        title.Transform.ScaleTo(1f, TitleSeconds);
        title.FadeTo(0f, 0.5f).Delay(TitleSeconds);
        // Rises while it fades, once it has grown: 0.25 s plus 0.5 s, so it goes off after 0.75 s.
        title.Transform.MoveLocalTo(new(0, 150, 0), 0.5f).Delay(TitleSeconds).Then(() => title.Object.SetActive(false));
    }

    void ListenToZoom()
    {
        _btnBig!.Clicked.Add(() => BigPressed?.Invoke());
        _btnSmall!.Clicked.Add(() => SmallPressed?.Invoke());
        _btnMiddle!.Clicked.Add(() => MiddlePressed?.Invoke());
        // The wheel shares the buttons' events: 1 raises BigPressed, while -1 or 0 raises
        // SmallPressed.
        _imgBlock!.Get<ZoomWheel>()?.Turned += steps => (steps > 0f ? BigPressed : SmallPressed)?.Invoke();
        _sdrZoom!.Changed.Add(() => ZoomChanged?.Invoke(_sdrZoom.Value));
    }
}
