using System.Runtime.InteropServices;
using Runtime;
using BoxData = Game.BoxQueue.BoxData;

namespace Game;

/// <summary>
/// Decides which box comes next and, from the order of the boxes, which colours the screws of the board get.
/// Colours of three screws follow each other there as their boxes do, so that the board can be solved.
/// </summary>
public sealed class BoxOrder(int screwsPerBox, Random random)
{
    // With this many colours open the player has a choice; with fewer, the next box brings another one.
    const int FewColors = 2;

    readonly List<BoxData> _boxes = [];
    readonly List<LimitInfo> _limits = [];
    readonly List<EScrewType> _screws = [];

    /// <summary>The boxes to come, the next one first.</summary>
    public IReadOnlyList<BoxData> Boxes => _boxes;

    /// <summary>The rules for hard boxes, the one that begins first in front.</summary>
    public IReadOnlyList<LimitInfo> Limits => _limits;

    /// <summary>Colours that no hole of the board has received yet.</summary>
    public IReadOnlyList<EScrewType> Screws => _screws;

    /// <param name="firstColors">The boxes that open the level, if their order is fixed.</param>
    public void Begin(IReadOnlyList<BoxInfo> infos, IReadOnlyList<EScrewType>? firstColors, IReadOnlyList<LimitInfo> limits)
    {
        Clear();
        foreach (var info in infos)
            for (var i = 0; i < info.boxCount; i++)
                _boxes.Add(new() { screwType = info.screwType });
        random.Shuffle(CollectionsMarshal.AsSpan(_boxes));
        PutFirst(firstColors ?? []);
        foreach (var box in _boxes)
            for (var i = 0; i < screwsPerBox; i++)
                _screws.Add(box.screwType);
        _limits.AddRange(limits.OrderBy(limit => limit.limitProgress).Select(limit => new LimitInfo
        {
            limitProgress = limit.limitProgress,
            boxCount = limit.boxCount,
            probabilityToGetHardBox = limit.probabilityToGetHardBox,
        }));
    }

    /// <summary>Goes on with what was saved. The board has its colours already.</summary>
    public void Resume(IReadOnlyList<BoxData> boxes, IReadOnlyList<LimitInfo> limits)
    {
        Clear();
        _boxes.AddRange(boxes);
        _limits.AddRange(limits);
    }

    public void Clear()
    {
        _boxes.Clear();
        _limits.Clear();
        _screws.Clear();
    }

    /// <summary>Takes the next box of this colour or, when there is none, the next one that suits the open boxes.</summary>
    /// <param name="waiting">Screws of the colour that wait for it. What the basket holds beyond the room they leave goes to other boxes.</param>
    public BoxData? PopNext(EScrewType wanted, int waiting, IReadOnlyList<EScrewType> open)
    {
        var index = wanted == EScrewType.kNone ? -1 : _boxes.FindIndex(box => box.screwType == wanted);
        if (index < 0)
            return Take(FirstThatSuits(open));
        var box = Take(index)!;
        var excess = box.screwCount - Math.Max(0, screwsPerBox - waiting);
        if (excess > 0)
            box.screwCount -= excess - PutAside(wanted, excess);
        return box;
    }

    /// <summary>Asks the rule for this share of the board whether the next box is a hard one; each time costs it one of its boxes.</summary>
    /// <param name="chance">The chance with which it was drawn; none without a rule.</param>
    public bool DrawHardBox(float progress, out float? chance)
    {
        _limits.RemoveAll(static limit => limit.boxCount <= 0);
        chance = null;
        if (_limits.Count == 0 || progress < _limits[0].limitProgress)
            return false;
        _limits[0].boxCount--;
        chance = _limits[0].probabilityToGetHardBox;
        return chance > random.NextSingle();
    }

    /// <summary>Takes the box whose colour is hardest to reach.</summary>
    /// <param name="reachable">The screws within reach of each colour, the rarest first.</param>
    public BoxData? PopHard(IReadOnlyList<(EScrewType Type, int Count)> reachable, IReadOnlyList<EScrewType> open)
    {
        foreach (var (type, _) in reachable)
            if (_boxes.FindIndex(box => box.screwType == type && Suits(box, open)) is >= 0 and var index)
                return Take(index);
        return Take(FirstThatSuits(open));
    }

    /// <summary>Hands out colours for holes of the board, fewer when no more are left.</summary>
    /// <param name="anywhere">From anywhere in the order, as different ones as there are, instead of the next ones.</param>
    public void PopScrews(int count, bool anywhere, List<EScrewType> colors)
    {
        count = Math.Min(count, _screws.Count);
        if (count < 1)
            return;
        if (anywhere)
        {
            PopMixed(count, colors);
            return;
        }
        colors.AddRange(_screws.GetRange(0, count));
        _screws.RemoveRange(0, count);
    }

    /// <summary>Keeps one screw for the next box of its colour that has room.</summary>
    public bool PutAside(EScrewType type) => PutAside(type, 1) == 0;

    public bool HasAside => _boxes.Exists(static box => box.screwCount > 0);

    /// <summary>Gives up to this many screws to boxes to come; says how many found no room.</summary>
    int PutAside(EScrewType type, int count)
    {
        foreach (var box in _boxes)
        {
            if (box.screwType != type || count <= 0)
                continue;
            var taken = Math.Clamp(screwsPerBox - box.screwCount, 0, count);
            box.screwCount += taken;
            count -= taken;
        }
        return count;
    }

    void PutFirst(IReadOnlyList<EScrewType> colors)
    {
        var placed = 0;
        foreach (var color in colors)
        {
            var index = _boxes.FindIndex(placed, box => box.screwType == color);
            if (index < 0)
            {
                Log.Error($"自定义盒子顺手配置错误！{color}");
                continue;
            }
            var box = _boxes[index];
            _boxes.RemoveAt(index);
            _boxes.Insert(placed++, box);
        }
    }

    BoxData? Take(int index)
    {
        if (index < 0 || index >= _boxes.Count)
            return null;
        var box = _boxes[index];
        box.popIndex = index;
        _boxes.RemoveAt(index);
        return box;
    }

    int FirstThatSuits(IReadOnlyList<EScrewType> open) => Math.Max(0, _boxes.FindIndex(box => Suits(box, open)));

    static bool Suits(BoxData box, IReadOnlyList<EScrewType> open) => open.Count > FewColors || !open.Contains(box.screwType);

    void PopMixed(int count, List<EScrewType> colors)
    {
        var order = Enumerable.Range(0, _screws.Count).ToArray();
        random.Shuffle(order);
        var picked = new List<int>(count);
        foreach (var index in order)
            if (picked.Count < count && !picked.Exists(other => _screws[other] == _screws[index]))
                picked.Add(index);
        foreach (var index in order)
            if (picked.Count < count && !picked.Contains(index))
                picked.Add(index);
        colors.AddRange(picked.Select(index => _screws[index]));
        foreach (var index in picked.OrderDescending())
            _screws.RemoveAt(index);
    }
}
