using Services;

namespace Kit;

/// <summary>
/// The season pass. Levels bring keys, keys reach milestones, and milestones give rewards in each row that the player has.
/// One season follows another when the program starts.
/// </summary>
public sealed class Pass : FeatureSDKBase
{
    const int NeverUnlocked = int.MaxValue;

    readonly OrderedDictionary<string, PassFeatureModel> _passFeatures = [];
    ConfigPassLevelGroups? _levelGroups;
    int _wonLevels;

    public static Pass Current => App.Current.State<Pass>();

    /// <summary>The player has come to the level from which they earn keys.</summary>
    public event Action? UnlockedEvent;

    public override EFeature FeatureType => EFeature.Pass;
    public override int InitializationOrder => 0;

    /// <summary>In the order of the settings.</summary>
    public IEnumerable<PassFeatureModel> Seasons => _passFeatures.Values;

    public PassFeatureModel? FirstActivePass => _passFeatures.Values.FirstOrDefault(season => season.CurrentActive);
    public bool IsEnabled => FirstActivePass is { IsEnabled: true };
    public int UnlockLevel => FirstActivePass?.UnlockLevel ?? NeverUnlocked;

    /// <summary>The level that unlocks it comes next, or was won.</summary>
    public bool IsUnlocked => _wonLevels >= UnlockLevel - 1;

    public bool HasClaimableMilestones => FirstActivePass is { Milestones.CanClaimRewardFromAnyMilestone: true };
    public int DebugTotalPoints => FirstActivePass?.TotalPoints ?? 0;

    /// <summary>None until the feature starts.</summary>
    public PassAnalytics? Analytics { get; private set; }

    /// <summary>Where the keys of a won level begin their flight.</summary>
    public Transform? KeyParent { get; set; }

    /// <summary>Keys wait: the game shows the player something else.</summary>
    public bool HoldsKeys { get; set; }

    [StartHook]
    internal static void Register() => QuorvinVireo.Api.RegisterFeature(Current);

    /// <summary>The first season that hasn't ended, or the first one when all have.</summary>
    public static ConfigPass? ResolveCurrentSeasonConfig(IReadOnlyList<ConfigPass?> passSlots)
    {
        var now = VireoTime.Now;
        return passSlots.FirstOrDefault(slot => slot != null && !(slot.Base?.EndTime <= now)) ?? passSlots.FirstOrDefault(slot => slot != null);
    }

    public PassFeatureModel? GetPassById(string? id) => id == null ? null : _passFeatures.GetValueOrDefault(id);

    public void DebugAddPoints(int points) => FirstActivePass?.AddPoints(points);

    /// <summary>A level was won, and brings its keys to all running seasons. The one that unlocks the pass doesn't.</summary>
    public override void OnLevelChanged(int level)
    {
        if (!IsInitialized || !IsEnabled)
            return;
        var wasUnlocked = IsUnlocked;
        SetInternalLevel(level);
        if (!wasUnlocked || !IsUnlocked || GetKeys(level) is not (var keys and > 0))
            return;
        foreach (var season in _passFeatures.Values.Where(season => season.CurrentActive).ToArray())
            Collect(season, keys);
    }

    /// <summary>Says how many levels the player has won, without keys for the last one.</summary>
    public void SetInternalLevel(int wonLevels)
    {
        var wasUnlocked = IsUnlocked;
        _wonLevels = wonLevels;
        if (!wasUnlocked && IsUnlocked)
            App.Current.Journal.Tell(UnlockedEvent, static listener => listener());
    }

    public override void SetGameAsReady() { }

    protected override async Task<bool> OnInitialize(bool local)
    {
        if (!Publisher.Config.IsReady)
        {
            VireoLogger.LogError("Pass needs to be initialized AFTER the Quorvin Calvix is ready", TeamType.GameDeveloper);
            return false;
        }
        PassSales.Open();
        AddDebugLines();
        _levelGroups = VireoUtil.LoadAndDeserialize<ConfigPassLevelGroups>(local, "qvoLevelGroups", "LocalConfig/Pass/LevelGroups");
        var config = VireoUtil.LoadAndDeserialize<ConfigPassMulti>(local, "qvoPass", "LocalConfig/Pass/Pass");
        if (_levelGroups == null)
        {
            VireoLogger.LogError("Level groups is null somehow");
            return false;
        }
        if (config == null)
        {
            VireoLogger.LogError("Pass is null somehow");
            VireoAnalytics.SendRemoteFetchFailed(EFeature.Pass, "config_null");
            return false;
        }
        VireoAnalytics.SendRemoteFetchSuccess(EFeature.Pass);
        if (config.PassSlots is not { Length: > 0 } slots)
        {
            VireoAnalytics.SendBadConfig(EFeature.Pass, "pass_config", "empty_pass_slots");
            return false;
        }
        Build(slots);
        WaitingRewards.TryAgainSoon(PassRewardAction.Type);
        BuildWindows(local);
        Analytics ??= new();
        await DownloadThemes();
        return true;
    }

    // A season change is one stored step: when a season can't be built, the player stays where they were.
    void Build(ConfigPass?[] slots) => Preferences.Current.Together(() =>
    {
        foreach (var _ in slots.Where(static slot => slot == null))
            VireoAnalytics.SendBadConfig(EFeature.Pass, "pass_config", "null_pass_slot");
        var seasons = NamedEvents.In(slots);
        var current = ResolveCurrentSeasonConfig(seasons)?.Base!.Id;
        PassSeasonProgress.BeginSeason(current);
        PassLegacyMigration.Run(seasons, current);
        foreach (var season in seasons)
            Add(new(season));
    });

    void Add(PassFeatureModel season)
    {
        _passFeatures.Add(season.ID, season);
        season.ActivateEvent += static _ => WaitingRewards.TryAgainSoon(PassRewardAction.Type);
    }

    static void BuildWindows(bool local)
    {
        foreach (var start in NamedEvents.In(VireoUtil.LoadAndDeserialize<ConfigPassStartConfig>(local, "qvoPassStart", "")?.Events))
            _ = new PassStartModel(start);
        foreach (var unclaimed in NamedEvents.In(VireoUtil.LoadAndDeserialize<ConfigPassUnclaimedConfig>(local, "qvoPassUnclaimed", "")?.Events))
            _ = new PassUnclaimedModel(unclaimed);
    }

    // Keys are earned also while the pictures are missing.
    Task DownloadThemes() => Task.WhenAll(_passFeatures.Values
        .Select(season => season.ThemeID)
        .Where(theme => !string.IsNullOrEmpty(theme))
        .Distinct()
        .Select(theme => AddressablesService.DownloadDependenciesAsync(EFeature.Pass, VireoUtil.GetThemeName(EFeature.Pass, theme!))));

    int GetKeys(int level)
    {
        if (QuorvinVireo.Api.LevelGroupMappingFunc is not { } groupOf)
        {
            VireoLogger.LogError("Level group mapping is not set", TeamType.GameDeveloper);
            return 0;
        }
        var group = groupOf(level);
        if (!string.IsNullOrEmpty(group))
            return _levelGroups?.GetLevelGroup(group)?.BarRewards ?? 0;
        VireoLogger.LogError($"Level group mapping returned null or empty id for level '{level}'", TeamType.GameDeveloper);
        return 0;
    }

    static void Collect(PassFeatureModel season, int keys)
    {
        var before = season.Milestones.UnlockedCount;
        season.AddPoints(keys);
        var after = season.Milestones.UnlockedCount;
        var news = QuorvinVireo.Api.Broadcaster;
        news.Broadcast(new PassKeysCollectedEvent(keys, season.TotalPoints));
        for (var milestone = before; milestone < after; milestone++)
            news.Broadcast(new PassMilestoneCompletedEvent(milestone, after, season));
    }

    static void AddDebugLines() => DebugPanel.AddLines("Season pass", static panel =>
    {
        panel.CreateStatus("Keys", static () => Current.DebugTotalPoints);
        foreach (var keys in new[] { 1, 2, 5, 10, 15, 20, 42, 69, 70 })
            panel.CreateDebugButton($"Give {keys} key", () => Current.DebugAddPoints(keys));
    });
}
