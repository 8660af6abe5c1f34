namespace Kit;

public abstract class BaseEventWindowView : BaseEventView
{
    /// <summary>What is seen for less isn't told as seen.</summary>
    const float VISIBILITY_DETECTION_DELAY = 1f;

    /// <summary>Whatever the settings say, the player isn't held for longer.</summary>
    const float LONGEST_CLOSE_BUTTON_DELAY = 10f;

    /// <summary>What lies around the panel. Where nothing does, the window keeps its cross.</summary>
    [Authored] internal Button? _backgroundClose;
    [Authored] internal Button? _closeButton;
    [Authored] internal Text[] _headerTexts = [];
    [Authored] internal Text[] _subheaderTexts = [];

    Camera? _relatedCamera;
    Motion? _closeButtonDelay;
    float _aliveTime;
    bool _isVisible;

    public override EMainViewType MainViewType => EMainViewType.Window;

    /// <summary>Whether the player leaves it by the window's own means, and not by those of the screen around it.</summary>
    protected virtual bool IsLeftByItself => true;

    /// <summary>Players know to tap beside a panel, but not on a page that fills the screen.</summary>
    protected virtual bool IsPage => false;

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _closeButton?.Clicked.Add(CloseByPlayer);
        _backgroundClose?.Clicked.Add(CloseByPlayer);
        SetHeader(model.HeaderText);
        SetSubheader(model.SubheaderText);
    }

    public void SetHeader(string? header) => Write(_headerTexts, header);

    public void SetSubheader(string? subheader) => Write(_subheaderTexts, subheader);

    public void SetActiveCloseButton(bool state) => _closeButton?.Object.SetActive(state);

    protected override void OnCreated() => _relatedCamera = Object.GetInParents<Canvas>(includeInactive: true)?.Camera;

    protected override void OnFrame()
    {
        if (_relatedCamera.IsMissing())
            return;
        _aliveTime += App.Current.Clock.Delta;
        if (_aliveTime < VISIBILITY_DETECTION_DELAY)
            return;
        var wasVisible = _isVisible;
        _isVisible = QvoExtensions.IsOnScreen((RectTransform)Transform, _relatedCamera);
        if (_isVisible && !wasVisible)
            OnVisible();
    }

    protected override void OnShow()
    {
        var hasBackground = IsLeftByItself && _backgroundClose != null && Model!.CanBackgroundCloseWindow;
        _backgroundClose?.Interactable = hasBackground;
        // Without it nothing else might lead out.
        var hasButton = IsLeftByItself && (Model!.ShowCloseButton || IsPage || !hasBackground);
        var delay = Math.Min(Model!.ShowCloseButtonDelay, LONGEST_CLOSE_BUTTON_DELAY);
        _closeButtonDelay?.Stop();
        SetActiveCloseButton(hasButton && !(delay > 0f));
        if (hasButton && delay > 0f)
            _closeButtonDelay = Motion.After(delay, () => SetActiveCloseButton(true)).Unscaled().Bind(this);
    }

    /// <summary>Before the window goes by its cross or its background.</summary>
    protected virtual void OnXButtonClickVirtual() { }

    /// <summary>Each time the window comes onto the screen.</summary>
    protected virtual void OnVisible() { }

    /// <summary>Settings that say nothing leave the template's own words.</summary>
    static void Write(Text[] labels, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            labels.Write(text);
    }

    void CloseByPlayer()
    {
        OnXButtonClickVirtual();
        Hide();
    }
}
