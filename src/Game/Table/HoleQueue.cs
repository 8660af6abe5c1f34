namespace Game;

/// <summary>The row of holes in which screws wait for a box of their colour.</summary>
public sealed class HoleQueue : LayoutQueue
{
    public IReadOnlyList<Hole> HoleList { get; } = [];
    public int ConfiguredHoleCount => 0;

    /// <summary>Open holes that are empty, or whose screw is still moving.</summary>
    public int FindEmptyCount() => 1;

    public int FindUnlockCount() => 0;
    public Hole? FindPutHole() => null;
    public Hole? FindScrewHole(EScrewType screwType) => null;
    public EScrewType FindTheMostScrew(out int screwCount)
    {
        screwCount = 0;
        return EScrewType.kNone;
    }

    public bool IsFullFilling() => false;
    public int FullHoleNum() => 0;
    public int GetPutableHoleCount() => 0;
    public bool IsMaxed() => false;
    public bool HasRvReviveHole() => false;
    public bool HasCurLevelUnlockHole() => false;
    public bool IsLimitedHoleUnlock() => false;
    public bool HasCleaneableHoles() => false;
    public bool IsCleanableHole(Hole? hole) => false;
    public Hole? GetHoleAt(int childIndex) => null;

    public bool AddHole() => false;
    public bool AddRvReviveHole() => false;
    public void AddLimitedHole() { }
    public Transform? ShowLimitedHolePoint() => null;
    public void RemoveLimitedHole() { }
    public void SetExtraHoleActive(bool active) { }
    public void SetWaitingHole(bool show, bool tween) { }
    public void CheckHoleTip() { }
    public void CleanScrews(float delay) { }
    public void ClearLastOccupiedHole() { }

    /// <summary>Fills a few holes with screws on which the player may try the broom.</summary>
    public void FillCleanScrews() { }
}
