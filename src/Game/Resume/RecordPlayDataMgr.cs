using Newtonsoft.Json;
using Runtime;
using Services;

namespace Game;

/// <summary>
/// Keeps the level that the player left in the middle, so that it goes on as it stood. There is one record for the main
/// levels, without the very first, and one for each level of the calendar.
/// </summary>
public sealed class RecordPlayDataMgr : Singleton<RecordPlayDataMgr>
{
    const string MainLevelKey = "recordPlayData";

    GameplayContext? _context;
    GameplayCameraController? _camera;
    string _levelKey = "";

    /// <summary>Where the record of this level is kept; empty when it has none.</summary>
    string _storeKey = "";
    bool _isWritePending;

    /// <summary>What has been done in the level since it was written down, for those who count it.</summary>
    readonly List<Action> _counts = [];

    RecordPlayDataMgr() { }

    /// <summary>What the level that begins goes on from; none for a fresh one.</summary>
    public GamePlayData? GamePlayData { get; private set; }

    /// <summary>The player is to be told that the level goes on.</summary>
    public bool IsTipContinue { get; set; }

    /// <summary>Set to write the level down soon; many requests become one.</summary>
    public bool IsRecordData
    {
        set
        {
            if (value && !_isWritePending && _storeKey.Length > 0)
                WriteSoon().Forget();
        }
    }

    public void Construct(GameplayContext context, GameplayCameraController? camera = null) => (_context, _camera) = (context, camera);

    /// <summary>The level on the table goes on from a saved one.</summary>
    public bool IsSameLevel() => GamePlayData != null;

    /// <summary>Looks for a record of the level that begins.</summary>
    /// <param name="holeCount">Of the board. After an update it may have others than when the record was made.</param>
    public void GetGamePlayData(string key, int holeCount)
    {
        (_levelKey, _isWritePending) = (key, false);
        _counts.Clear();
        _storeKey = _context switch
        {
            { Mode: ELevelMode.kChallenge } => key,
            { Mode: ELevelMode.kNormal, Id: > 1 } => MainLevelKey,
            _ => "",
        };
        GamePlayData = _storeKey.Length == 0 ? null : Read(Preferences.Current.GetText(_storeKey), holeCount);
        IsTipContinue = GamePlayData != null;
    }

    /// <summary>Pays for something in the level: after a crash either both are there, the price paid and the level changed, or neither.</summary>
    public void Pay(Action payment) => Preferences.Current.Together(() =>
    {
        payment();
        IsRecordData = true;
        Flush();
    });

    /// <summary>
    /// Lets somebody count what the player has just done in the level. It waits for the next time that the level is stored, and
    /// lies in the same step: what a crash takes back can be done again, and would count twice.
    /// </summary>
    public void Count(Action count)
    {
        if (_storeKey.Length > 0)
            _counts.Add(count);
        else
            count();
    }

    /// <summary>Writes what was about to be written, before the level or the program ends.</summary>
    public void Flush()
    {
        if (!_isWritePending && _counts.Count == 0)
            return;
        _isWritePending = false;
        // After the last box the win is on its way. What was written before leads to it, too.
        if (_storeKey.Length > 0 && _context is { IsOver: false } && _context.LevelArea.OrNull() is { } area && Desktop.Instance.OrNull() is { } table
            && Describe(area, table) is var record && !record.IsOver())
            StoreWithCounts(() => Preferences.Current.SetText(_storeKey, JsonConvert.SerializeObject(record)));
    }

    /// <summary>The level has ended, or begins anew.</summary>
    public void DeleteGamePlayData()
    {
        (GamePlayData, _isWritePending) = (null, false);
        if (_storeKey.Length > 0)
            StoreWithCounts(() => Preferences.Current.Delete(_storeKey));
    }

    /// <summary>Gives the board's holes the screws they had; those without one are gone.</summary>
    public void SetSceneHoleData(IReadOnlyList<Hole?> holes)
    {
        var screws = GamePlayData?.sceneHolePlayData?.screwTypeArray ?? [];
        foreach (var hole in holes)
        {
            if (hole == null)
                continue;
            var type = screws.ElementAtOrDefault(hole.HoleIndex);
            if (type == EScrewType.kNone)
            {
                _context!.LevelArea?.RemoveHole(hole);
                continue;
            }
            hole.Construct(_context!);
            hole.CreateScrew(type);
        }
    }

    void StoreWithCounts(Action store) => Preferences.Current.Together(() =>
    {
        store();
        var counts = _counts.ToArray();
        _counts.Clear();
        Array.ForEach(counts, static count => App.Current.Journal.Guard(count));
    });

    GamePlayData? Read(string text, int holeCount)
    {
        if (text.Length == 0)
            return null;
        try
        {
            // Screws, holes and boxes are known by their places, so one that is missing spoils them all.
            var record = StoredJson.Read<GamePlayData>(text, out var gaps);
            if (gaps.Length > 0)
                Log.Warn($"The unfinished level has gaps and begins anew: {gaps}");
            return record != null && gaps.Length == 0 && record.guid == _levelKey && record.CanBeContinued()
                && record.sceneHolePlayData!.screwTypeArray.Length == holeCount && FitsTable(record) ? record : null;
        }
        catch (JsonException exception)
        {
            Log.Warn($"The unfinished level can't be read: {exception.Message}");
            return null;
        }
    }

    static bool FitsTable(GamePlayData record) => Desktop.Instance is not { } table
        || (record.boxQueuePlayData!.boxQueueDataArray.Length <= table.BoxQueue.Transform.ChildCount
            && record.holeQueuePlayData!.holeQueueDataArray.Length == table.HoleQueue.ConfiguredHoleCount);

    // Two frames later the changes of one tap are complete.
    async Task WriteSoon()
    {
        _isWritePending = true;
        await Frames.Skip(2);
        Flush();
    }

    GamePlayData Describe(LevelArea area, Desktop table)
    {
        var boxes = table.BoxQueue;
        var leaving = area.HoleList.Count(static hole => hole.IsScrewTaking);
        var screws = new EScrewType[area.OriginalHoleCount];
        foreach (var hole in area.HoleList)
            screws[hole.HoleIndex] = hole.ComingScrewType;
        return new()
        {
            guid = _levelKey,
            flag = GamePlayData.Version,
            sceneHolePlayData = new() { screwTypeArray = screws },
            holeQueuePlayData = new() { holeQueueDataArray = [.. table.HoleQueue.HoleList.Select(Describe)] },
            boxQueuePlayData = new() { boxQueueDataArray = [.. boxes.ScrewBoxList.Select(box => Describe(box, leaving))] },
            boxQueueDataList = [.. boxes.BoxQueueDataList],
            boxQueueLimitInfoList = [.. boxes.BoxQueueLimitInfoList],
            limitedBoxUsed = boxes.LimitedBoxUsed ? 1 : 0,
            ownedBoxes = boxes.OwnedBoxes,
            curScrewCount = area.CurScrewCount,
            sumScrewCount = area.SumScrewCount,
            camScaleIndex = _camera?.CurCamScaleIndex ?? -1,
            layerColors = area.LayerColors,
            areaDiffData = new()
            {
                gameMode = _context!.CurGamePlayMode,
                levelMode = _context.CurLevelPlayMode,
                reward = _context.Reward,
                boxInfos = [.. area.BoxInfos],
                limitInfos = [.. area.BoxLimitInfos],
            },
        };
    }

    static HoleQueueData Describe(Hole hole) => new()
    {
        isUnlock = hole.Object.IsActiveSelf,
        isLocked = hole.IsHoleLocked,
        screwType = hole.IsTuScrew ? EScrewType.kNone : hole.ComingScrewType,
    };

    // An offer comes back by itself, and a full box is filled again and leaves then.
    /// <param name="leaving">Screws that are coming out of the board and will count for the locks.</param>
    static BoxQueueData Describe(ScrewBox box, int leaving) => new()
    {
        boxState = box.BoxState switch
        {
            EBoxState.kExtraLock => EBoxState.kNone,
            EBoxState.kFinish => EBoxState.kNormal,
            var state => state,
        },
        boxData = new() { screwType = box.ScrewType, screwCount = box.PutHoles.Count(static hole => hole.ComingScrewType != EScrewType.kNone) },
        isExtraBox = box.IsExtraBox,
        isLimitedBox = box.IsLimitedBox,
        lockCount = Math.Max(0, box.LockCount - leaving),
    };
}
