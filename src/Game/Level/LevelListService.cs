namespace Game;

/// <summary>Knows which board each level has.</summary>
public sealed class LevelListService
{
    public LevelListEntry? GetLevelEntry(int level, EGameMode gameMode) => null;
}
