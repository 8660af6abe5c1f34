using Runtime;

namespace Game;

/// <summary>The play table: the strip with the row of screw boxes and the row of waiting holes.</summary>
public sealed class Desktop : SingletonSceneBehavior<Desktop>
{
    [Authored] internal ScrewLibrary? _screwLibrary;
    [Authored] internal BoxQueue? _boxQueue;
    [Authored] internal HoleQueue? _holeQueue;

    public ScrewLibrary ScrewLibrary => _screwLibrary!;
    public BoxQueue BoxQueue => _boxQueue!;
    public HoleQueue HoleQueue => _holeQueue!;

    /// <summary>Puts the table under this point of the level screen.</summary>
    public void SetLocation(Transform? point) { }

    /// <summary>Prepares the table for a level that begins.</summary>
    /// <param name="rvBoxCount">Boxes that open for a video.</param>
    public void Show(LevelArea area, int rvBoxCount, GameplayContext context, ILevelManager levelManager, StampManager? stampManager, GameplayAnalyticsBlackboard blackboard) { }

    public void Clear(bool clearLibrary) { }

    /// <summary>Gives screws to holes whose plates were just unlocked.</summary>
    /// <param name="random">Colours come from anywhere in the order of boxes, not from its start.</param>
    /// <param name="holes">Plate by plate, each plate closed by a null.</param>
    public void PopNextScrews(bool random, IReadOnlyList<Hole?> holes) { }

    /// <summary>Where a screw of this colour can go now; null when nowhere.</summary>
    public Hole? FindPutHole(EScrewType screwType, bool includeHoleQueue) => null;

    public void OnAreaScrewRemoved() { }
    public bool IsHoleQueueFullFilling() => false;
}
