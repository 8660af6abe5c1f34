/*
 * Adjusts a board to its entry in the level list. Init has to run first, since it stores the board
 * and looks the entry up; Process then checks the entry and applies hard boxes, colours and box
 * count in that order, changing the board's own box infos and holes in place. The screw total is
 * set last, from what is left.
 */
using Runtime;

namespace Game;

/// <summary>
/// Fits a fresh board to what the level list says of it: other hard boxes, other colours, fewer boxes. So a level can be
/// made harder or easier without a new board. What the list says badly is logged, and the board stays as it is.
/// </summary>
public sealed class DynamicRulesProcessor(GameplayContext context, LevelListService levels)
{
    const int FewestColors = 2;

    LevelArea _area = null!;
    LevelListEntry? _entry;

    public void Init(LevelArea area)
    {
        _area = area;
        _entry = levels.GetLevelEntry(context.AreaId, context.GameMode);
    }

    public void Process()
    {
        if (_entry != null)
            Process(_entry);
    }

    internal void Process(LevelListEntry entry)
    {
        if (!IsValid(entry))
            return;
        SetHardBoxes(entry.DynamicRules);
        // Colours go before boxes, because SetBoxCount compares its count with the number of
        // colours.
        if (entry.Colors is { } colors)
            SetColorCount(colors);
        if (entry.StartBoxCount is { } boxes and > 0)
            SetBoxCount(boxes);
        _area.UpdateSumScrewCount(_area.GetLeftScrewCount());
        Log.Info($"[DynamicRulesProcessor] {entry.AssetAddress}: {_area.BoxCount} boxes in {_area.ColorCount} colours for {_area.SumScrewCount} screws.");
    }

    /// <summary>
    /// A null count passes, since comparing it gives false. The division drops the remainder: 10
    /// plates let 3 boxes through here, and SetBoxCount then refuses them, as 3 boxes hold only 9
    /// screws.
    /// </summary>
    bool IsValid(LevelListEntry entry)
    {
        if (entry.Colors < FewestColors)
            Log.Error($"Colors must be greater than or equal to {FewestColors}");
        else if (entry.StartBoxCount < _area.PianCount / BoxInfo.ScrewsPerBox)
            Log.Error($"{entry.StartBoxCount} boxes are too few for {_area.PianCount} plates.");
        else
            return true;
        return false;
    }

    void SetHardBoxes(List<DynamicRuleConfig>? rules)
    {
        if (rules is not { Count: > 0 })
            return;
        var limits = new List<LimitInfo>();
        // Each chance becomes a limit of its own: 0.2 and 0.5 from a share of 0.4 on give two
        // limits at 0.4. A null rule adds none.
        foreach (var rule in rules)
            foreach (var probability in rule?.ProbabilityToGetHardBox ?? [])
                limits.Add(new() { limitProgress = rule!.ProgressionPercentage, boxCount = rule.BoxCount, probabilityToGetHardBox = probability });
        _area.OverrideBoxLimitInfos(limits);
    }

    void SetColorCount(int count)
    {
        var current = _area._boxInfos.DistinctBy(static info => info.screwType).Count();
        var change = count < current ? EColorModifierType.RemoveColor : EColorModifierType.AddColor;
        // One modifier for each step: going from 3 colours to 5 takes two AddColor, and an equal
        // count takes none.
        new ColorDifficultyModifier([.. Enumerable.Repeat(change, Math.Abs(count - current))], _area._boxInfos).Apply();
    }

    void SetBoxCount(int count)
    {
        if (count >= _area.BoxCount || count < _area.ColorCount)
        {
            Log.Warn($"The level can't have {count} boxes: it was made with {_area.BoxCount} in {_area.ColorCount} colours.");
            return;
        }
        if (count * BoxInfo.ScrewsPerBox < _area.PianCount)
        {
            Log.Error($"{count} boxes can't hold a screw of each of the {_area.PianCount} plates.");
            return;
        }
        RemoveHoles((_area.BoxCount - count) * BoxInfo.ScrewsPerBox);
        // Worked out from the screws left: cutting 10 boxes with 30 screws to 8 takes 6 holes and
        // 2 boxes, but if just 3 holes could go, 27 screws keep 9 boxes.
        RemoveBoxes(_area.BoxCount - _area.GetLeftScrewCount() / BoxInfo.ScrewsPerBox);
    }

    // In turn, one from each plate that has more than one.
    void RemoveHoles(int count)
    {
        // The extra one admits the first round; a round that removes nothing leaves count equal to
        // before and ends the loop.
        for (var before = count + 1; count > 0 && count < before;)
        {
            before = count;
            foreach (var plate in _area.Pians)
            {
                if (count == 0)
                    return;
                if (plate.RemoveLastHole() is not { } hole)
                    continue;
                _area.RemoveHole(hole);
                count--;
            }
        }
    }

    // In turn, one from each colour that has more than one.
    void RemoveBoxes(int count)
    {
        for (var before = count + 1; count > 0 && count < before;)
        {
            before = count;
            foreach (var info in _area._boxInfos)
            {
                if (count == 0)
                    return;
                if (info.boxCount < 2)
                    continue;
                info.boxCount--;
                count--;
            }
        }
    }
}
