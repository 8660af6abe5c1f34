namespace Game;

/// <summary>Reads the settings of the daily quests. What is switched off there, or can't be read, is null.</summary>
public sealed class DailyQuestConfigResolver
{
    const string DAILY_QUEST_FF_KEY = "DailyQuests_FF";
    const string WEEKLY_BAR_FF_KEY = "WeeklyQuests_FF";
    const string DAILY_QUEST_CONFIG_KEY = "DailyQuests_Config";
    const string WEEKLY_BAR_CONFIG_KEY = "WeeklyQuests_Config";

    public DailyQuestsConfig? DailyQuestConfig { get; private set; }

    /// <summary>There is none without daily quests.</summary>
    public WeeklyBarConfig? WeeklyBarConfig { get; private set; }

    public void Resolve()
    {
        DailyQuestConfig = Read<DailyQuestsConfig>(DAILY_QUEST_FF_KEY, DAILY_QUEST_CONFIG_KEY);
        var bar = DailyQuestConfig == null ? null : Read<WeeklyBarConfig>(WEEKLY_BAR_FF_KEY, WEEKLY_BAR_CONFIG_KEY);
        WeeklyBarConfig = bar is { MaxTickets: > 0 } ? bar : null;
    }

    static T? Read<T>(string flag, string key) where T : class =>
        RemoteRecord.IsOn(flag) ? RemoteRecord.Read<T?>(key, null) : null;
}
