using Runtime;

namespace Game;

/// <summary>All themed events, and the player's way through them. Every change is stored before the call returns.</summary>
public sealed class ThemeAttributes
{
    readonly StoredRecord<ThemeData> _data = new("themeData", static () => new([], []));
    List<RuntimeActivity> _activities = [];
    ThemeActivityConfig? _table;

    /// <summary>In the order of their table.</summary>
    public IReadOnlyList<RuntimeActivity> GetAllRuntimeActivities()
    {
        if (ConfigPool.IsReady && ConfigPool.Get<ThemeActivityConfig>() is var table && table != _table)
            (_table, _activities) = (table, [.. table.Datas.DistinctBy(theme => theme.Gp).Select(theme => new RuntimeActivity(this, theme))]);
        return _activities;
    }

    public RuntimeActivity? GetActivityByGroup(int group) => GetAllRuntimeActivities().FirstOrDefault(activity => activity.Config.Gp == group);

    /// <summary>Free tries a day.</summary>
    public int GetMaxChallengeCount() => GameData.Instance.GetGlobalIntValue(10019);

    /// <summary>Further tries a day, for videos.</summary>
    public int GetRVChallengeCount() => GameData.Instance.GetGlobalIntValue(10020);

    public bool IsThemeRewarded(int id) => Rewards.Contains(id);

    public void SetThemeRewarded(int id)
    {
        if (id > 0 && !IsThemeRewarded(id))
            _data.Value = new(Groups, [.. Rewards, id]);
    }

    /// <summary>Gives a reward of the way and marks it as given, in one step. False when it was given before.</summary>
    public bool Claim(ThemeRewardDefine reward)
    {
        if (IsThemeRewarded(reward.Id) || reward.ToReward() is not { } data)
            return false;
        Preferences.Current.Together(() =>
        {
            GameData.Instance.AddReward(data);
            SetThemeRewarded(reward.Id);
        });
        return true;
    }

    /// <summary>The levels to be won for what waits at this share of the way.</summary>
    public static int CalculateNeedCount(int progress, int sum) => (int)MathF.Floor(progress * 0.01f * sum + 0.001f);

    internal GroupData GetGroupData(int gp) => Groups.FirstOrDefault(group => group.Gp == gp) ?? new(gp);

    internal void SetGroupData(GroupData group, params IEnumerable<int> forgottenRewards)
    {
        var isKnown = Groups.Any(known => known.Gp == group.Gp);
        var groups = isKnown ? Groups.Select(known => known.Gp == group.Gp ? group : known) : Groups.Append(group);
        _data.Value = new([.. groups], [.. Rewards.Except(forgottenRewards)]);
    }

    // Older records may lack either list.
    IReadOnlyList<GroupData> Groups => _data.Value.Groups ?? [];
    IReadOnlyList<int> Rewards => _data.Value.Rewards ?? [];
}
