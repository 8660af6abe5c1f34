namespace Game;

/// <summary>The level lists that come with the game.</summary>
public sealed class SoLevelListProvider : Asset
{
    public const string Address = "Level/lists";

    [Authored] internal LevelListConfig _areaLevelList = new();
    [Authored] internal LevelListConfig _challengeLevelList = new();

    public LevelListConfig AreaLevelList => _areaLevelList;
    public LevelListConfig ChallengeLevelList => _challengeLevelList;
}
