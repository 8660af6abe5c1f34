namespace Game;

/// <summary>Tells for a moment how a level ended. A tap ends it early.</summary>
public sealed class QuickBanner : Component
{
    [Authored] internal CanvasGroup? _group;
    [Authored] internal Transform? _card;
    [Authored] internal Button? _button;
    [Authored] internal Text? _reward;

    bool _isPassed;

    public Text? Reward => _reward;

    public async Task Show(float seconds, CancellationToken life)
    {
        _isPassed = false;
        Object.SetActive(true);
        _group!.Opacity = 0f;
        _ = _group.FadeTo(1f, 0.25f);
        _card!.LocalScale = new(0.6f);
        _ = _card.ScaleTo(1f, 0.4f).Eased(Ease.OutBack);
        var end = App.Current.Clock.Now + seconds;
        await Frames.Until(() => _isPassed || App.Current.Clock.Now >= end, life);
    }

    public async Task Hide()
    {
        await _group!.FadeTo(0f, 0.25f);
        Object.SetActive(false);
    }

    protected override void OnCreated() => _button!.Clicked.Add(() => _isPassed = true);
}
