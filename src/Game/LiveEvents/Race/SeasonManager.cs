using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// The races in which players win levels against opponents. A season of them begins in the lobby, where the player is
/// invited to each race, and ends with its last race or its last day; then the next one may begin.
/// </summary>
public sealed class SeasonManager : IAnalyticsEventStatsFiller, IDisposable
{
    const string SaveKey = "seasonData";

    /// <summary>Written by earlier versions, which let players rest after a season.</summary>
    const string LastCloseKey = "seasonLastCloseTimestamp";
    const long RestMillis = 9_999L * 3600 * 1000;

    readonly RemoteSettings<LevelRaceEventConfig> _settings = new("LevelRace_RC");
    readonly INotificationRegistry _notifications;
    readonly ITimeProvider _time;
    readonly SeasonEntrance _entrance;
    readonly StoredRecord<SeasonData> _stored = new(SaveKey, static () => new());
    bool _began;

    public SeasonManager(INotificationRegistry notifications, ITimeProvider time, BadgesController badges, GameplayContext gameplayContext)
    {
        (_notifications, _time) = (notifications, time);
        _entrance = new(this, badges, gameplayContext);
    }

    /// <summary>The season that runs, or whose end the player hasn't seen yet.</summary>
    public RuntimeSeason? Current { get => _stored.IsStored ? field : null; private set; }

    public void Begin()
    {
        if (_began)
            return;
        _began = true;
        _settings.Read();
        _settings.Value = _settings.Value.FillGoldRewards();
        _settings.Value = _settings.Value with { Races = [.. _settings.Value.Races.Where(static race => race.IsSound)] };
        Restore();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        OnChanged();
    }

    /// <summary>For testers, who needn't wait for the studio, nor come far.</summary>
    public void UseTestConfig() => _settings.Value = _settings.Value with { Enabled = true, EndDate = _time.UtcNow.AddHours(30), MinLevelActive = 1 };

    /// <summary>Counts a main level that the player has won or lost. To be called in one stored step with the result itself.</summary>
    public void AddFinishLevelNum(bool win) => Change(season => season.AddFinishLevelNum(win));

    /// <summary>Brings the opponents up to date, for somebody who wants to see them now.</summary>
    public void CheckEndCurrentRace() => Change(static season => season.CheckEndRace(force: true));

    /// <summary>Begins a season where none runs, if there is one for the player.</summary>
    public void TryCreateSeason()
    {
        var settings = _settings.Value;
        if (Current != null || !settings.Enabled || settings.Races.Count == 0 || GameData.Instance.CurId < settings.MinLevelActive || _time.UtcNow >= settings.EndDate || IsResting())
            return;
        _stored.Value = RuntimeSeason.Begin(settings);
        Current = new(_stored, _time);
        OnChanged();
    }

    /// <summary>Invites the player to a race, if there is one to join.</summary>
    /// <param name="next">Called when the player has refused, or has seen how the race stands.</param>
    /// <returns>False when nothing opens. Nobody is called then.</returns>
    public bool TryOpenRace(Action next)
    {
        CheckEndCurrentRace();
        // Who hasn't joined has no end to see, and is invited to the next season at once.
        if (Current is { Data.IsRaceBegan: false, IsTimeOut: true })
            TryCloseRace();
        TryCreateSeason();
        if (Current is not { IsTimeOut: false } season)
            return false;
        if (season.MoveNext())
            _stored.Save();
        if (season.Data.IsRaceBegan)
            return false;
        if (!season.Data.IsEventOpened)
        {
            season.Data.IsEventOpened = true;
            _stored.Save();
            Report(VsqTriggeredBy.start_event);
        }
        RocketPopupMediator.Show(this, next);
        return true;
    }

    /// <summary>Shows the race that runs, if the player hasn't seen it for some time, and the end of a season.</summary>
    /// <inheritdoc cref="TryOpenRace"/>
    public bool TryPopupRace(Action next)
    {
        if (Current is not { Data.IsRaceBegan: true } season || (!season.IsTimeOut && !season.CanPopupRace()))
            return false;
        RocketGameMediator.Show(this, next);
        Report(VsqTriggeredBy.pop_up);
        return true;
    }

    /// <summary>The player looks at the race, which begins with that if it hasn't yet.</summary>
    public void BeginCurrentRace() => Change(static season =>
    {
        season.BeginRace();
        season.CheckEndRace(force: true);
        season.OnRacePopup();
    });

    /// <summary>The player has seen where everybody is.</summary>
    public void SyncCurrentShowRank() => Change(static season => season.SyncShowRank());

    /// <summary>Gives the player what they have won in this race, once.</summary>
    /// <returns>Null when there is nothing to give.</returns>
    public IReadOnlyList<RewardData>? ClaimRankRewards()
    {
        if (Current is not { IsRankRewardable: true } season)
            return null;
        var place = season.Data.RaceRankIndex;
        var rewards = season.GetRankRewards(place);
        Preferences.Current.Together(() =>
        {
            GameData.Instance.AddRewards(rewards);
            season.OnRaceRewarded();
            _stored.Save();
        });
        OnChanged();
        if (rewards.Count > 0)
            VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, VsqSource.level_race, RewardNameOf(place), rewards, "level_race_bundle");
        return rewards;
    }

    /// <summary>Ends the season when nothing comes in it any more. What the player has won and not taken is given to them.</summary>
    public void TryCloseRace()
    {
        if (Current is not { IsOver: true })
            return;
        ClaimRankRewards();
        Report(VsqTriggeredBy.end_event);
        _stored.Delete();
        OnChanged();
    }

    public void FillEventStats(IDictionary<string, object?> stats)
    {
        if (Current != null)
            stats["level_race"] = Current.Describe();
    }

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        _entrance.Dispose();
    }

    internal static void Report(string triggeredBy) => VsqAnalyticsMgr.Instance.FeatureEngagement(triggeredBy, VsqFeatureName.level_race);

    static string RewardNameOf(int place) => place switch { 1 => "1st place reward", 2 => "2nd place reward", _ => "3rd place reward" };

    void Restore()
    {
        if (!_stored.IsStored)
            return;
        if (_stored.Value is var data && data.EventConfig.Races.ElementAtOrDefault(data.RaceIndex) == null)
        {
            SavedRecord.PutAside(SaveKey, "there is no race in it");
            return;
        }
        Current = new(_stored, _time);
        Current.MergeEventConfig(_settings.Value);
    }

    bool IsResting() =>
        long.TryParse(Preferences.Current.GetText(LastCloseKey), CultureInfo.InvariantCulture, out var closed) && closed > 0 && Math.Abs(_time.UtcNowMillis - closed) < RestMillis;

    void OnSecondChanged()
    {
        if (Current is not { } season)
            return;
        var isOver = season.RefreshTimeOut();
        if (season.CheckEndRace(force: isOver))
            _stored.Save();
        else if (!isOver)
            return;
        OnChanged();
    }

    void Change(Action<RuntimeSeason> change)
    {
        if (Current is not { } season)
            return;
        change(season);
        _stored.Save();
        OnChanged();
    }

    void OnChanged()
    {
        if (Current is { IsRankRewardable: true })
            _notifications.AddNotification(NotificationConstants.NAVBAR_HOME, nameof(SeasonManager));
        else
            _notifications.RemoveNotification(NotificationConstants.NAVBAR_HOME, nameof(SeasonManager));
        CrossCtxEvtManager.PubEvt(CrossConst.SEASON_CHANGED, null);
    }
}
