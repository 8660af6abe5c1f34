namespace Kit;

public abstract class BaseEventWindowView : BaseEventView
{
    /// <summary>What is seen for less isn't told as seen.</summary>
    const float VISIBILITY_DETECTION_DELAY = 1f;

    [Authored] internal Button? _backgroundClose;
    [Authored] internal Button? _closeButton;
    [Authored] internal Text[] _headerTexts = [];
    [Authored] internal Text[] _subheaderTexts = [];

    Camera? _relatedCamera;
    float _aliveTime;
    bool _isVisible;

    public override EMainViewType MainViewType => EMainViewType.Window;

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _closeButton?.Clicked.Add(CloseByPlayer);
        if (_backgroundClose != null)
        {
            _backgroundClose.Interactable = model.CanBackgroundCloseWindow;
            _backgroundClose.Clicked.Add(CloseByPlayer);
        }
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
        var (hasButton, delay) = (Model!.ShowCloseButton, Model.ShowCloseButtonDelay);
        SetActiveCloseButton(hasButton && delay <= 0f);
        if (hasButton && delay > 0f)
            Motion.After(delay, () => SetActiveCloseButton(true)).Unscaled().Bind(this);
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
