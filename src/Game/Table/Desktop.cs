using Runtime;

namespace Game;

/// <summary>The play table: the strip with the row of screw boxes and the row of waiting holes.</summary>
public sealed class Desktop : SingletonSceneBehavior<Desktop>
{
    [Authored] internal ScrewLibrary? _screwLibrary;
    [Authored] internal BoxQueue? _boxQueue;
    [Authored] internal HoleQueue? _holeQueue;

    readonly List<EScrewType> _nextScrews = [];
    GameplayContext _context = null!;

    public ScrewLibrary ScrewLibrary => _screwLibrary!;
    public BoxQueue BoxQueue => _boxQueue!;
    public HoleQueue HoleQueue => _holeQueue!;

    /// <summary>Puts the table under this point of the level screen.</summary>
    public void SetLocation(Transform? point)
    {
        if (point == null)
            return;
        Transform.CustomSetParent(point);
        // The camera that shows the point shows the table, too.
        Object.SetLayers(point.Object.Layer);
    }

    /// <summary>Prepares the table for a level that begins.</summary>
    /// <param name="rvBoxCount">Boxes that open for a video.</param>
    public void Show(LevelArea area, int rvBoxCount, TableServices services)
    {
        var ownedBoxCount = BoxQueue.AreAllBoxesOwned ? rvBoxCount : 0;
        Show(new TableSetup
        {
            Boxes = area.BoxInfos,
            FirstBoxes = area.GetCustomBoxQueue(),
            HardBoxes = area.BoxLimitInfos,
            OpenBoxCount = area.OpenBoxCount + ownedBoxCount,
            OwnedBoxCount = ownedBoxCount,
            VideoBoxCount = rvBoxCount - ownedBoxCount,
            LockCounts = area.GetBoxUnlockScrewCounts(),
            OpenHoleCount = services.Context.LevelConfig.InitHoleCount,
            HoleLock = area.HoleLock,
        }, services);
    }

    /// <summary>The boxes come first: waiting holes ask them where their screws can go.</summary>
    public void Show(TableSetup setup, TableServices services)
    {
        _context = services.Context;
        Object.SetActive(true);
        BoxQueue.Init(setup, services);
        HoleQueue.Init(setup.OpenHoleCount, setup.HoleLock, services);
    }

    public void Clear()
    {
        BoxQueue.Clear();
        HoleQueue.Clear();
    }

    /// <summary>Gives screws to holes whose plates were just unlocked.</summary>
    /// <param name="random">Colours come from anywhere in the order of boxes, not from its start.</param>
    /// <param name="holes">Plate by plate, each plate closed by a null.</param>
    public void PopNextScrews(bool random, IReadOnlyList<Hole?> holes)
    {
        _nextScrews.Clear();
        if (random)
            PopPlateByPlate(holes);
        else
            PopTogether(holes);
        var next = 0;
        foreach (var hole in holes)
        {
            if (hole == null || next >= _nextScrews.Count)
                continue;
            hole.Construct(_context);
            hole.CreateScrew(_nextScrews[next++]);
        }
    }

    /// <summary>Where a screw of this colour can go now; null when nowhere.</summary>
    public Hole? FindPutHole(EScrewType screwType, bool includeHoleQueue) =>
        BoxQueue.FindPutHole(screwType, includeMovingBox: false) ?? (includeHoleQueue ? HoleQueue.FindPutHole() : null);

    public void OnAreaScrewRemoved() => BoxQueue.OnAreaScrewRemoved();

    public bool IsHoleQueueFullFilling() => HoleQueue.IsFullFilling();

    protected override void OnQuitting() => RecordPlayDataMgr.Instance.Flush();

    // A plate shows as many colours as it can.
    void PopPlateByPlate(IReadOnlyList<Hole?> holes)
    {
        var count = 0;
        foreach (var hole in holes)
        {
            if (hole != null)
            {
                count++;
                continue;
            }
            BoxQueue.PopNextScrews(count, random: true, _nextScrews);
            count = 0;
        }
    }

    void PopTogether(IReadOnlyList<Hole?> holes)
    {
        BoxQueue.PopNextScrews(holes.Count(static hole => hole != null), random: false, _nextScrews);
        GameUtil.Shuffle(_nextScrews);
    }
}
