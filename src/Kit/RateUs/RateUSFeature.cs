namespace Kit;

/// <summary>Asks players what they think of the game, at most once in a level.</summary>
public sealed class RateUSFeature : FeatureSDKBase
{
    RateUsAnalytics? _analytics;
    List<RateUSModel> _models = [];
    int _lastAutoShowLevel = -1;
    RateUSModel? _held;

    public static RateUSFeature Current => App.Current.State<RateUSFeature>();

    public override EFeature FeatureType => EFeature.RateUS;
    public override int InitializationOrder => 0;

    [StartHook]
    internal static void Register() => QuorvinVireo.Api.RegisterFeature(Current);

    public override void OnLevelChanged(int level) => TryShowForLevel(level, isAutoShowOnLevelChange: true);

    public override void SetGameAsReady() => _analytics?.SetGameAsReady();

    public override void ShowHeldWindows()
    {
        var held = _held;
        _held = null;
        // A trigger may have asked the player meanwhile.
        if (held?.IsFullyClaimedAbstract() == false)
            held.ForcePop();
    }

    /// <param name="isAutoShowOnLevelChange">Whether the player has come to the level, or begins it.</param>
    internal bool TryShowForLevel(int level, bool isAutoShowOnLevelChange)
    {
        if (level < 0 || level == _lastAutoShowLevel || QuorvinVireo.Api.IsWindowShown())
            return false;
        if (_models.Find(model => CanShowForLevel(model, level, isAutoShowOnLevelChange)) is not { } due)
            return false;
        _lastAutoShowLevel = level;
        // A level is won amid the game, and the next one may follow at once.
        if (isAutoShowOnLevelChange && QuorvinVireo.Api.HoldsWindows)
            _held = due;
        else
            due.ForcePop();
        return true;
    }

    protected override Task<bool> OnInitialize(bool local)
    {
        _models = RateUSInitializer.Initialize(local);
        if (_models.Count > 0)
            _analytics = new();
        return Task.FromResult(_models.Count > 0);
    }

    static bool CanShowForLevel(RateUSModel model, int level, bool isAutoShowOnLevelChange)
    {
        if (!model.CurrentActive || model.IsAutoShowOnLevelChangeEnabled != isAutoShowOnLevelChange || level < model.MinLevel)
            return false;
        // No trigger leads here, and only triggers may pass over the pause in levels.
        model.SetTriggeredBy(ETriggeredBy.Empty);
        return model.CanAutoShowOnLevelComplete();
    }
}
