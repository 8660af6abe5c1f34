using System.Globalization;

namespace Game;

/// <summary>What the analytics of a level need, written down by many while it is played.</summary>
public sealed class GameplayAnalyticsBlackboard
{
    readonly Dictionary<string, int> _useBooster = [];
    readonly Dictionary<string, int> _watchRvs = [];
    readonly Dictionary<string, int> _revivesInfo = [];

    /// <summary>Whole seconds of play.</summary>
    public int LevelDuration { get; set; }

    public int TotalLevelScrews { get; set; }
    public int LevelScrewsLeft { get; set; }

    /// <summary>Taps on screws, and blows of the hammer.</summary>
    public int Moves { get; set; }

    /// <summary>Taps on screws that something stands in front of.</summary>
    public int BlockedMoves { get; set; }

    /// <summary>The name of the board.</summary>
    public string LevelModel { get; set; } = "";

    public int TotalColors { get; set; }
    public int TotalPians { get; set; }
    public int OpenBoxes { get; set; }
    public bool LevelProgressBarActive { get; set; }
    public int RevivesWithCoins { get; set; }
    public int RevivesWithRV { get; set; }
    public bool IsReachedRvReviveLimit { get; set; }
    public int RevivesExtraHoles { get; set; }
    public int RevivesExtraBox { get; set; }
    public int SeasonPassCollectiblesCollected { get; set; }
    public int PinataCollectiblesCollected { get; set; }
    public int MetaRoomTokens { get; set; }

    /// <summary>Uses by the name of the booster.</summary>
    public IReadOnlyDictionary<string, int> UseBooster => _useBooster;
    public int BoosterUsed { get; set; }

    /// <summary>Videos by the name of their place.</summary>
    public IReadOnlyDictionary<string, int> WatchRvs => _watchRvs;
    public int RvWatch { get; set; }

    /// <summary>The screws left at each revive.</summary>
    public IReadOnlyDictionary<string, int> RevivesInfo => _revivesInfo;
    public int Revive { get; set; }

    public IReadOnlyList<LimitInfo> LimitInfos { get; private set; } = [];

    /// <summary>The number of holes of each plate.</summary>
    public IReadOnlyDictionary<int, int> ScrewsPerPian { get; private set; } = new Dictionary<int, int>();

    public void AddBoosterUsed(EPropType propType)
    {
        if (propType.GetBoosterName() is not { Length: > 0 } name)
            return;
        BoosterUsed++;
        Count(_useBooster, name);
    }

    public void AddRVWatch(string rvName)
    {
        RvWatch++;
        Count(_watchRvs, rvName);
    }

    /// <summary>Those between two levels belong to neither.</summary>
    public void ForgetVideos()
    {
        RvWatch = 0;
        _watchRvs.Clear();
    }

    public void AddRevive()
    {
        Revive++;
        _revivesInfo[string.Create(CultureInfo.InvariantCulture, $"revive_{Revive}")] = LevelScrewsLeft;
    }

    public void SetHardBoxes(IEnumerable<LimitInfo> limitInfos) => LimitInfos = [.. limitInfos];

    public void SetScrewsPerPian(IReadOnlyDictionary<int, int> screwsPerPian) => ScrewsPerPian = screwsPerPian;

    public void Reset()
    {
        (LevelDuration, TotalLevelScrews, LevelScrewsLeft, Moves, BlockedMoves) = (0, 0, 0, 0, 0);
        (LevelModel, TotalColors, TotalPians, OpenBoxes, LevelProgressBarActive) = ("", 0, 0, 0, false);
        (RevivesWithCoins, RevivesWithRV, IsReachedRvReviveLimit, RevivesExtraHoles, RevivesExtraBox) = (0, 0, false, 0, 0);
        (SeasonPassCollectiblesCollected, PinataCollectiblesCollected, MetaRoomTokens) = (0, 0, 0);
        (BoosterUsed, RvWatch, Revive) = (0, 0, 0);
        _useBooster.Clear();
        _watchRvs.Clear();
        _revivesInfo.Clear();
        LimitInfos = [];
        ScrewsPerPian = new Dictionary<int, int>();
    }

    static void Count(Dictionary<string, int> counts, string name) => counts[name] = counts.GetValueOrDefault(name) + 1;
}
