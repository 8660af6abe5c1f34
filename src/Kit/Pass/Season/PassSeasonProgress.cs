using Runtime;

namespace Kit;

/// <summary>Remembers which season the player is in. Only in this one rewards can be claimed; the others owe theirs.</summary>
public static class PassSeasonProgress
{
    const string LAST_SEASON_KEY = "Pass.LastSeasonId";

    /// <summary>Empty until there was one.</summary>
    public static string CurrentSeasonId => Preferences.Current.GetText(LAST_SEASON_KEY);

    /// <summary>Whose the records are that don't say it.</summary>
    internal static string SeasonOfOldRecords => App.Current.State<Start>().SeasonBefore ?? CurrentSeasonId;

    /// <summary>Called once for each start, before any season is built.</summary>
    /// <param name="currentSeasonId">None leaves the player where they are.</param>
    public static void BeginSeason(string? currentSeasonId)
    {
        var last = CurrentSeasonId;
        if (string.IsNullOrEmpty(currentSeasonId) || currentSeasonId == last)
            return;
        if (last != "")
        {
            App.Current.State<Start>().SeasonBefore = last;
            var left = SavedRecord.Load(last, static () => new PassSave());
            left.WasLeft = true;
            SavedRecord.Save(last, left);
        }
        Preferences.Current.SetText(LAST_SEASON_KEY, currentSeasonId);
    }

    public static bool IsCurrentSeason(PassFeatureModel model) => IsCurrentSeason(model.ID);

    internal static bool IsCurrentSeason(string id) => CurrentSeasonId == id;

    sealed class Start
    {
        public string? SeasonBefore;
    }
}
