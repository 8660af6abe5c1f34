using Runtime;

namespace Game;

/// <summary>
/// What every popup has on its root. A popup of its own kind mostly needs a name, and <see cref="Show"/> to read its data:
/// <code>
/// public sealed class GiftPopup : PopupView
/// {
///     [Authored] internal Text? _amount;
///
///     public override string PopupName => "Gift";
///
///     public override void Show(PopupData popupData)
///     {
///         base.Show(popupData);
///         _amount!.Value = $"x{((GiftPopupData)popupData).Amount}";
///     }
/// }
/// </code>
/// It is built once and shown again and again.
/// </summary>
public abstract class PopupView : Component
{
    public const string POPUP_APPEAR = "Appear";

    [Authored] internal Button? _closeButton;
    [Authored] internal Animator? _popupAnimator;
    [Authored] internal Color _backgroundColor = new(0f, 0f, 0f, 0.8f);
    [Authored] internal float _fadeInDuration = 0.05f;
    [Authored] internal float _fadeOutDuration = 0.05f;

    /// <summary>Built anew each time, for popups that are seldom seen.</summary>
    [Authored] internal bool _isDestroyedOnClose;

    int _id;
    PopupData? _popupData;
    PopupOverlayContext? _overlayContext;
    PopupOverlayView? _overlay;
    IPopupSystem? _popupSystem;
    Motion? _leaving;

    public abstract string PopupName { get; }

    /// <summary>Of the present showing.</summary>
    public int Priority { get; internal set; }

    /// <inheritdoc cref="PopupData.IsAboveWindows"/>
    internal bool IsAboveWindows { get; set; }

    public RectTransform RootRect => (RectTransform)Transform;

    internal Color BackgroundColor => _backgroundColor;

    /// <summary>It wants the dark sheet behind it. One whose rewards are flying away doesn't any more.</summary>
    internal bool IsDarkening => _overlay!.IsWantedBy(_id);

    protected override void OnEnabled()
    {
        _popupAnimator ??= Get<Animator>();
        PlayPopupAnimations();
    }

    protected override void OnFirstFrame() => _closeButton?.Clicked.Add(OnCloseButtonPressed);

    /// <summary>Comes once, before the view is first switched on.</summary>
    public virtual void Init(int id, PopupOverlayView overlay, IPopupSystem popupSystem)
    {
        (_id, _overlay, _popupSystem) = (id, overlay, popupSystem);
        _overlayContext = new(id, _fadeInDuration, _fadeOutDuration);
    }

    public virtual void Show(PopupData popupData)
    {
        _overlay!.SetOverlayState(true, _overlayContext!);
        PlaySFX();
        _popupData = popupData;
        PlayPopupAnimations();
        popupData.OpenCallback?.Invoke();
    }

    /// <summary>Gives up what the view holds while it is shown; whoever wants to close a popup asks the system.</summary>
    public virtual void Close() => _overlay!.SetOverlayState(false, _overlayContext!);

    protected virtual void PlayPopupAnimations() => _popupAnimator?.SetTrigger(POPUP_APPEAR);

    protected virtual void PlaySFX() { }

    /// <summary>Another popup has come over it, or has gone. What is costly to draw can rest meanwhile.</summary>
    protected internal virtual void OnCovered(bool isCovered) { }

    /// <summary>Popups with a farewell of their own play it first.</summary>
    public virtual void OnCloseButtonPressed()
    {
        // Who hears of the end may show the popup anew, with other data.
        var data = _popupData;
        if (data == null)
            Log.Error($"OnCloseButtonPressed() was called, but _popupData is null for popup: {PopupName}");
        _popupSystem?.ClosePopupById(_id);
        data?.CloseCallback?.Invoke(_id);
    }

    internal void Appear()
    {
        if (_leaving is { IsRunning: true })
            Vanish();
        Object.SetActive(true);
    }

    /// <summary>Takes it off the screen, after its last motion if it has one.</summary>
    internal void Leave()
    {
        var seconds = Object.PlayOut();
        if (seconds > 0f)
            _leaving = Motion.After(seconds, Vanish).Unscaled().Bind(this);
        else
            Vanish();
    }

    void Vanish()
    {
        _leaving?.Stop();
        Object.SetActive(false);
        if (Get<CanvasGroup>() is { } group)
            group.Interactable = true;
        if (_isDestroyedOnClose)
            Object.Destroy();
    }
}
