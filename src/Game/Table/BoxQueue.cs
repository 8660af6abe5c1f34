namespace Game;

/// <summary>The row of boxes, and the boxes still to come.</summary>
public sealed class BoxQueue : LayoutQueue
{
    /// <summary>A box still to come, or what an open one is saved as.</summary>
    public sealed class BoxData
    {
        public EScrewType screwType;

        /// <summary>Screws that it has already; before it arrives they wait in the basket.</summary>
        public int screwCount;

        public int popIndex;
    }

    /// <summary>A box other than the timed one is full.</summary>
    public event Action<ScrewBox>? BoxCollected;

    /// <summary>Where screws are put aside for boxes still to come.</summary>
    public Transform? CleanScrewPoint { get; set; }

    public IReadOnlyList<ScrewBox> ScrewBoxList { get; } = [];
    public IReadOnlyList<BoxData> BoxQueueDataList { get; } = [];
    public IReadOnlyList<LimitInfo> BoxQueueLimitInfoList { get; } = [];
    public int CollectedBoxesCount { get; set; }
    public bool LimitedBoxUsed { get; set; }

    public bool IsAllBoxFinished() => true;
    public bool IsBoxBusy() => false;
    public bool CheckIsUnlockBox() => false;
    public ScrewBox? FindRVLockBox() => null;
    public bool HasOtherRVLockBox(ScrewBox box) => false;
    public int GetBoxCountInQueue() => 0;
    public int BoxFullHoleNum() => 0;
    public Color GetColorByScrewType(EScrewType type) => Color.White;
    public void FindScrewTypesInBoxes(List<EScrewType> types) { }
    public List<EScrewType> FindLeftBoxTypes() => [];

    /// <summary>Slides every visible box in once more, when play starts.</summary>
    public void MoveInAgain() { }

    /// <summary>Opens a locked box.</summary>
    /// <param name="isContinue">After a revive: the colour that waits most, instead of the one most within reach.</param>
    /// <param name="diffColor">Rather a colour that no open box has.</param>
    public void OnBoxUnlocked(ScrewBox? box, bool isContinue, bool showFx, bool diffColor) => BoxCollected?.Invoke(box!);

    public void OnAllBoxUnlocked(bool showFx, bool diffColor, int count, string stampSource) { }
    public void TryShowExtraBox() { }
    public void UnlockLimitedBox() { }
    public Transform? ShowLimitedBoxPoint() => null;
    public bool IsLimitedBoxUnlock() => false;

    /// <summary>Sends the screws of holes to boxes or into the basket without the player's taps.</summary>
    /// <param name="isFromHammer">They leave a plate, which counts as unscrewing them.</param>
    public void OnCleanScrews(IReadOnlyList<Hole> holes, bool isFromHammer, bool isRotTake, bool isWorldToUI, float delay) { }

    public bool CheckHaveCleanScrew() => false;
}
