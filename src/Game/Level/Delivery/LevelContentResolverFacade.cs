namespace Game;

/// <summary>
/// Fetches the boards of main levels and challenges ahead of need. It works in the background and never fails: nobody
/// has to wait for it, since a level whose board hasn't come is played on another one.
/// </summary>
public sealed class LevelContentResolverFacade(LevelContentDeliveryConfiguration config, LevelListService levels)
{
    readonly LevelContentResolver _areaLevels = new(config, static () => GameData.Instance.CurId, level => levels.GetLevelEntry(level, EGameMode.Area) switch
    {
        null => [],
        { IconAddress.Length: 0 } entry => [entry.AssetAddress],
        var entry => [entry.AssetAddress, entry.IconAddress],
    });

    readonly LevelContentResolver _challenges = new(config, static () => GameData.Instance.GetRecordChallengeId() + 1,
        level => levels.GetLevelEntry(level, EGameMode.Challenges) is { } entry ? [entry.AssetAddress] : []);

    /// <summary>Ends when all that is needed now has come, or couldn't.</summary>
    public Task ResolveAsync() => App.Current.Content.Server.CanBeAsked
        ? Task.WhenAll(_areaLevels.ResolveAsync(), _challenges.ResolveAsync())
        : Task.CompletedTask;
}
