namespace Game;

/// <summary>
/// Fetches the boards of main levels and challenges ahead of need. It works in the background and never fails: nobody
/// has to wait for it, since a level whose board hasn't come is played on another one.
/// </summary>
public sealed class LevelContentResolverFacade(LevelContentDeliveryConfiguration config, LevelListService levels)
{
    // Not every list has icons.
    readonly LevelContentResolver _areaLevels = new(config, static () => GameData.Instance.CurId, level =>
        levels.GetIconAddress(level, EGameMode.Area) is not "" and var icon ? [levels.GetAssetAddress(level, EGameMode.Area), icon] : [levels.GetAssetAddress(level, EGameMode.Area)]);

    readonly LevelContentResolver _challenges = new(config, static () => GameData.Instance.GetRecordChallengeId() + 1,
        level => [levels.GetAssetAddress(level, EGameMode.Challenges)]);

    /// <summary>Ends when all that is needed now has come, or couldn't.</summary>
    public Task ResolveAsync() => App.Current.Content.Server.CanBeAsked
        ? Task.WhenAll(_areaLevels.ResolveAsync(), _challenges.ResolveAsync())
        : Task.CompletedTask;
}
