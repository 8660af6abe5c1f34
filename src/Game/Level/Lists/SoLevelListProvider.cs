namespace Game;

/// <summary>The level lists that come with the game.</summary>
public sealed class SoLevelListProvider : Asset
{
    public const string Address = "Level/lists";

    [Authored] internal LevelListConfig _areaLevelList = new();
    [Authored] internal LevelListConfig _challengeLevelList = new();

    /// <summary>Levels of themed events that are met nowhere else. They have numbers from <see cref="ThemeAreaDefine.FirstRare"/> on.</summary>
    [Authored] internal LevelListConfig _rareLevelList = new();

    public LevelListConfig AreaLevelList => _areaLevelList;
    public LevelListConfig ChallengeLevelList => _challengeLevelList;
    public LevelListConfig RareLevelList => _rareLevelList;
}
