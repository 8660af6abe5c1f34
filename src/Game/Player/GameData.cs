using Runtime;

namespace Game;

/// <summary>The player's saved game.</summary>
public sealed class GameData : Singleton<GameData>
{
    GameData() { }

    /// <summary>The main level that comes next.</summary>
    public int CurId { get; private set; } = 1;

    /// <summary>The level that the player has chosen to play.</summary>
    public int FlowId { get; private set; } = 1;
    public ELevelMode FlowMode { get; private set; } = ELevelMode.kNormal;

    /// <summary>The skin with which the present board was built.</summary>
    public string LastScrewSkin { get; set; } = "";

    public string GetScrewSkin() => "screw_001";

    public int GetFailNr(int levelId) => 0;
    public int GetLevelConfigId(int levelId) => 10000 + levelId;
    public EGamePlayMode GetLevelGamePlayMode(int levelId) => EGamePlayMode.kNormal;
    public bool IsNewDifficultyLevel(int levelId) => false;

    public int GetPropCount(EPropType type) => 0;
    public void AddPropCount(EPropType type, int value, bool reportChange = false, string triggeredBy = "", string source = "", string uiName = "") { }

    /// <summary>The scores of this many levels before the current one, together.</summary>
    public int GetLevelScores(int num) => 0;

    // Main levels won today, on the last two days with play, and on an average day of the last seven.
    public int GetLastD0Levels() => 0;
    public void SetLastD0Levels(int count) { }
    public int GetLastD1Levels() => 0;
    public int GetLastD2Levels() => 0;
    public float GetD7AvgLevels() => 0f;

    // What the player has bought so far; the averages are those of the last three prices.
    public string GetFtdDate() => "2000-01-01";
    public int GetTotalPurchasses() => 0;
    public string GetDaysSinceLastPurchase() => "0";
    public float GetAveragePurchase() => 0f;
    public float GetPurchaseByWeight() => 0f;

    public void OnBoxCompleted(ScrewBox box) { }
}
