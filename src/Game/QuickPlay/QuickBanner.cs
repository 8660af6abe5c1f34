namespace Game;

/// <summary>Tells for a moment how a level ended. Its button ends it early.</summary>
public sealed class QuickBanner : Component
{
    [Authored] internal Button? _button;
    [Authored] internal Text? _reward;

    bool _isPassed;

    public Text? Reward => _reward;

    public async Task Show(float seconds)
    {
        _isPassed = false;
        Object.SetActive(true);
        Get<Animator>()!.Play("Appear");
        var end = App.Current.Clock.Now + seconds;
        await Frames.Until(() => _isPassed || App.Current.Clock.Now >= end, Life);
    }

    protected override void OnCreated() => _button!.Clicked.Add(() => _isPassed = true);
}
