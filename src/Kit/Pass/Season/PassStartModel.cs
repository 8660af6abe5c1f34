namespace Kit;

/// <summary>The window with which a season begins, once, when nothing of the last one is left to claim.</summary>
public sealed class PassStartModel(ConfigPassStartEvent config) : BaseEventModel(config)
{
    public string PassID => config.PassID;
    public PassFeatureModel? AttachedPassModel => Pass.Current.GetPassById(PassID);

    public bool ShownBeforePref
    {
        get => Preferences.Current.GetInt(ShownKey) == 1;
        set => Preferences.Current.SetInt(ShownKey, value ? 1 : 0);
    }

    string ShownKey => "qvoPass.shownBefore." + PassID;

    public override BaseEventWindowController CreateWindowController() => new PassStartWindowController(this);

    protected override bool CustomShowWindowOnTriggerCondition() =>
        AttachedPassModel is { IsActive: true } && !ShownBeforePref && !PassUnclaimedRewardsSnapshot.HasPreviousSeasonRewards;

    protected override void OnWindowShowFinishedAbstract() => ShownBeforePref = true;
}
