namespace Game;

/// <summary>A level that was left in the middle: what lies in every hole and box, and what is still to come.</summary>
public sealed class GamePlayData
{
    public const int Version = 4;

    /// <summary>The key of the level it belongs to; empty when there is nothing to continue.</summary>
    public string guid = "";
    public SceneHolePlayData? sceneHolePlayData;
    public HoleQueuePlayData? holeQueuePlayData;
    public BoxQueuePlayData? boxQueuePlayData;
    public List<BoxQueue.BoxData> boxQueueDataList = [];
    public List<LimitInfo> boxQueueLimitInfoList = [];

    /// <summary>Screws taken, and screws of the level.</summary>
    public int curScrewCount;
    public int sumScrewCount;

    public int camScaleIndex = -1;
    public AreaDiffData? areaDiffData;

    /// <summary>Which of the board's colours its layers have. Older records don't say.</summary>
    public int[]? layerColors;

    public int limitedBoxUsed;
    public int ownedBoxes;
    public int flag;

    /// <summary>
    /// Whether the level can be finished from here: it has all its parts, boxes are left, and for each colour there are as
    /// many screws as they still need.
    /// </summary>
    public bool CanBeContinued() => flag >= Version && HasAllParts() && !IsOver() && IsBalanced();

    bool HasAllParts() => sceneHolePlayData?.screwTypeArray != null && holeQueuePlayData?.holeQueueDataArray != null
        && boxQueuePlayData?.boxQueueDataArray != null && boxQueueDataList != null && boxQueueLimitInfoList != null;

    /// <summary>
    /// No box is open and none is to come, so that nothing could ever happen in it. An empty board isn't the end yet: the
    /// last boxes still have to close.
    /// </summary>
    public bool IsOver() => boxQueueDataList.Count == 0 && !Array.Exists(boxQueuePlayData!.boxQueueDataArray,
        static slot => slot.boxState == EBoxState.kNormal && slot.boxData.screwType != EScrewType.kNone);

    bool IsBalanced()
    {
        var needs = new Dictionary<EScrewType, int>();
        foreach (var slot in boxQueuePlayData!.boxQueueDataArray)
        {
            if (slot.boxState != EBoxState.kNormal || slot.boxData.screwType == EScrewType.kNone)
                continue;
            if (slot.isExtraBox && !AddBoxManager.Instance.IsEnabled)
                return false;
            Need(slot.boxData);
        }
        boxQueueDataList.ForEach(Need);
        return Array.TrueForAll(holeQueuePlayData!.holeQueueDataArray, hole => !hole.isUnlock || Serve(hole.screwType))
            && Array.TrueForAll(sceneHolePlayData!.screwTypeArray, Serve)
            && needs.Values.All(static need => need == 0);

        void Need(BoxQueue.BoxData box) =>
            needs[box.screwType] = needs.GetValueOrDefault(box.screwType) + Math.Max(0, BoxInfo.ScrewsPerBox - box.screwCount);

        bool Serve(EScrewType screw) => screw == EScrewType.kNone || (needs.ContainsKey(screw) && --needs[screw] >= 0);
    }
}
