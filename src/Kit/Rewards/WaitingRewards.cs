using Runtime;

namespace Kit;

/// <summary>
/// Gives rewards, and keeps those that can't be given at the moment, such as a tier of the season pass between two seasons.
/// They outlive the program and come as soon as they can.
/// </summary>
public static class WaitingRewards
{
    const string Key = "Vireo.WaitingRewards";

    /// <summary>To be called in one stored step with what earned the reward.</summary>
    /// <returns>Whether the player has it now.</returns>
    public static bool GiveOrKeep(string? type, string[] arguments, int multiplier = 1)
    {
        if (!QuorvinVireo.Api.TryGetRewardAction(type, out var action))
            VireoLogger.LogError($"Could not find reward action with rewardType '{type}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        else if (action.Grant(arguments, multiplier))
            return true;
        SavedRecord.Save(Key, (Waiting[])[.. Load(), new() { Type = type ?? "", Arguments = arguments, Multiplier = multiplier }]);
        return false;
    }

    /// <summary>Something begins that has a use for rewards of this type. They come when it stands.</summary>
    internal static void TryAgainSoon(string type)
    {
        if (Preferences.Current.Has(Key))
            App.Current.MainThread.Post(() => TryAgain(type));
    }

    static void TryAgain(string type) => Preferences.Current.Together(() =>
    {
        var due = Load().ToLookup(reward => reward.Type == type);
        if (!due.Contains(true))
            return;
        // What still can't be given comes back.
        SavedRecord.Save(Key, due[false]);
        foreach (var reward in due[true])
            App.Current.Journal.Guard(() => GiveOrKeep(type, reward.Arguments, reward.Multiplier));
    });

    static Waiting[] Load() => SavedRecord.Load(Key, static () => Array.Empty<Waiting>());

    sealed record Waiting
    {
        public string Type { get; init; } = "";
        public string[] Arguments { get; init; } = [];
        public int Multiplier { get; init; } = 1;
    }
}
