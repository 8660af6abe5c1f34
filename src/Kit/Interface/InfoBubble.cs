namespace Kit;

/// <summary>A bubble that a button opens, and the next press anywhere closes.</summary>
public sealed class InfoBubble : Component
{
    [Authored] internal Button? _infoButton;
    [Authored] internal RectTransform? _bubble;
    [Authored] internal EVreEase _ease = EVreEase.OutBack;
    [Authored] internal EVreEase _backEase = EVreEase.OutBack;
    [Authored] internal float _duration = 0.3f;

    bool _active;

    /// <summary>How far it is open, from 0 to 1. Whoever presses meanwhile turns it back from there.</summary>
    float _share;

    Motion? _change;

    /// <summary>As if the button was pressed.</summary>
    public void CallClick()
    {
        if (!_active && Object.IsActive)
            Turn(isOpening: true);
    }

    protected override void OnCreated() => _bubble!.LocalScale = Vector3.Zero;

    protected override void OnEnabled() => _infoButton?.Clicked.Add(CallClick);

    protected override void OnDisabled() => _infoButton?.Clicked.Remove(CallClick);

    protected override void OnFrame()
    {
        if (_active && Input.Current.WasPressed())
            Turn(isOpening: false);
    }

    void Turn(bool isOpening)
    {
        _active = isOpening;
        _change?.Stop();
        var (end, ease) = isOpening ? (1f, _ease) : (0f, _backEase);
        _change = Motion.Value(_share, end, _duration * Math.Abs(end - _share), Show).Eased(Ease.Linear).Bind(this);

        void Show(float share)
        {
            _share = share;
            _bubble!.LocalScale = new(EaseFunc.ToEase(ease).At(share));
        }
    }
}
