/*
 * Turns a rising point amount into milestone progress and rewards. BarPointType broadcasts each
 * change; the model picks those for its own key, saves the new total, grants what was passed and
 * then tells its listeners, among them BarView. The total is kept in the bar's own save, apart
 * from the amount in BarPointType, so a reset has to clear both. The Get methods work for any
 * number of points, which lets a view ask about values between two totals.
 */
namespace Kit;

/// <summary>The progress bar of an offer: it follows points upwards, and gives the rewards of each milestone that they pass.</summary>
public sealed class BarModel : Saveable<BarSave>
{
    public BarModel(string offerId, ConfigOfferProgressBar config)
    {
        (ID, PointsKey, Enabled) = (offerId, config.PointsKey, config.Enabled);
        // A disabled bar has no milestones, loads nothing and hears no changes.
        if (!Enabled)
            return;
        Milestones = [.. config.Milestones.Select(milestone => new BarMilestoneModel(milestone.Points, milestone.Rewards))];
        // The saved total is loaded before changes can arrive.
        Load();
        QuorvinVireo.Api.Broadcaster.Add<BarPointsChangedEvent>(OnPointsChanged);
    }

    public event Action? BarUpdatedEvent;

    /// <summary>The rewards of all milestones that were passed at once.</summary>
    public event Action<IReadOnlyList<RewardModel>>? RewardsGrantedEvent;

    public string ID { get; }
    public string PointsKey { get; }
    public bool Enabled { get; }
    public IReadOnlyList<BarMilestoneModel> Milestones { get; } = [];
    public override string SaveID => "BarModel." + ID;
    public int TotalPoints => SaveObject.Points;

    /// <summary>From the last milestone on; 0 when all are passed.</summary>
    public int LeftValuePointsBar => GetLeftValuePoints(TotalPoints);

    /// <summary>From the last milestone to the next one; 0 when all are passed.</summary>
    public int RightValuePointsBar => GetRightValuePoints(TotalPoints);
    public IReadOnlyList<RewardModel> BarCurrentRewards => GetRewards(TotalPoints);

    /// <summary>
    /// With milestones at 10 and 30, 15 points give 5 on the left and 20 on the right. Exactly 10
    /// already count for the next stretch: 0 and 20.
    /// </summary>
    public int GetLeftValuePoints(int points) => GetMilestone(points) == null ? 0 : points - StartOf(points);

    public int GetRightValuePoints(int points) => GetMilestone(points) is { } next ? next.Points - StartOf(points) : 0;

    public IReadOnlyList<RewardModel> GetRewards(int points) => GetMilestone(points)?.Rewards ?? [];

    /// <summary>Of the next milestone; -1 when all are passed.</summary>
    public int GetMilestoneIndex(int points)
    {
        // The first match is the next milestone only if they ascend in points; StartOf needs the
        // same order, and the constructor keeps that of the configuration.
        for (var i = 0; i < Milestones.Count; i++)
            if (Milestones[i].Points > points)
                return i;
        return -1;
    }

    public BarMilestoneModel? GetMilestone(int points) => GetMilestoneIndex(points) is var index and >= 0 ? Milestones[index] : null;

    public void ResetSave()
    {
        if (!Enabled)
            return;
        // Setting the amount broadcasts a change, but OnPointsChanged ignores falling values, so
        // the bar's own total is cleared separately below, even when the key is unknown.
        if (GenericOffers.TryGetBarPointType(PointsKey, out var type))
            type.CurrentAmount = 0;
        else
            VireoLogger.LogError($"Could not find bar point type with key '{PointsKey}' for bar with id {ID}", TeamType.RemoteConfigTeamOrGameDeveloper);
        SaveObject.Points = 0;
        Save();
    }

    /// <summary>
    /// Before the first milestone the stretch starts at 0.
    /// </summary>
    int StartOf(int points) => Milestones.LastOrDefault(milestone => milestone.Points <= points)?.Points ?? 0;

    void OnPointsChanged(BarPointsChangedEvent change)
    {
        if (change.Key != PointsKey || change.NewValue <= change.OldValue)
            return;
        // The old value is excluded and the new one included, so each milestone counts once on the
        // way up. With milestones at 10 and 30, going from 8 to 30 passes both, and from 10 to 12
        // none.
        var rewards = Milestones
            .Where(milestone => change.OldValue < milestone.Points && milestone.Points <= change.NewValue)
            .SelectMany(milestone => milestone.Rewards)
            .ToArray();
        Preferences.Current.Together(() =>
        {
            SaveObject.Points = change.NewValue;
            Save();
            foreach (var reward in rewards)
                reward.Grant();
        });
        // Listeners are told after the save, so TotalPoints and BarCurrentRewards already stand at
        // the new total. Rewards come before the bar update.
        if (rewards.Length > 0)
            App.Current.Journal.Tell(RewardsGrantedEvent, listener => listener(rewards));
        App.Current.Journal.Tell(BarUpdatedEvent, static listener => listener());
    }
}
