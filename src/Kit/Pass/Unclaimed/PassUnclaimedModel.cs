namespace Kit;

/// <summary>The window that gives out what a season still owes.</summary>
public sealed class PassUnclaimedModel : BaseEventModel
{
    string? _triggerIdToRefire;

    public PassUnclaimedModel(ConfigPassUnclaimedEvent config) : base(config)
    {
        PassID = config.PassID;
        // All such windows share one memory.
        if (App.Current.State<LastTrigger>() is { IsFollowing: false } last)
        {
            last.IsFollowing = true;
            TriggerModel.OnFired += trigger => last.Id = trigger.ID;
        }
    }

    /// <summary>The season that it belongs to; one that is still in the settings.</summary>
    public string PassID { get; }

    /// <summary>Lets the window come that this one was in the way of. Called when it closes.</summary>
    public void RefireTrigger()
    {
        if (QuorvinVireo.Api.TryGetTrigger(_triggerIdToRefire, out var trigger))
            trigger.Fire();
    }

    public override BaseEventWindowController CreateWindowController() => new PassUnclaimedWindowController(this);

    protected override bool CustomShowWindowOnTriggerCondition()
    {
        if (Pass.Current.GetPassById(PassID) is { } season)
            return PassUnclaimedRewardsSnapshot.HasPreviousSeasonMilestoneRewards || (!season.IsActive && season.Milestones.ClaimableRewardsCount > 0);
        VireoLogger.LogError(
            $"Pass unclaimed window is configured for pass '{PassID}', which has no model - 'qvoPassUnclaimed.passId' must name a season still present in 'qvoPass.events'.",
            TeamType.RemoteConfigTeamOrGameDeveloper);
        return false;
    }

    protected override void OnPopAbstract() => _triggerIdToRefire = App.Current.State<LastTrigger>().Id;

    sealed class LastTrigger
    {
        public bool IsFollowing;
        public string? Id;
    }
}
