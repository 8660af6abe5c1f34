using Runtime;

namespace Game;

/// <summary>The screws within the player's reach: how many of each colour there are, and what boosters do to them.</summary>
public sealed partial class LevelArea
{
    const int FewestOpenScrews = 5;

    readonly Dictionary<EScrewType, int> _counts = [];
    readonly List<Hole> _screwHoles = [];

    /// <summary>The colour that most screws within reach have. Of equals, the one that the level names first.</summary>
    public EScrewType FindTheMostScrew()
    {
        var (most, best) = (EScrewType.kNone, 0);
        foreach (var (type, count) in CountScrews())
            if (count > best)
                (most, best) = (type, count);
        return most;
    }

    /// <summary>Fills the list with the screws within reach of each colour of the level, the rarest first.</summary>
    public void FindTheLimitScrews(List<(EScrewType Type, int Count)> screws)
    {
        screws.Clear();
        foreach (var (type, count) in CountScrews())
            screws.Add((type, count));
        screws.Sort(static (one, other) => one.Count.CompareTo(other.Count));
    }

    public void FindUnlockScrews(Dictionary<EScrewType, int> counts)
    {
        counts.Clear();
        foreach (var info in _boxInfos)
            counts.TryAdd(info.screwType, 0);
        foreach (var layer in _areaLayers)
            layer.FindUnlockScrews(counts);
    }

    /// <summary>Whether changing places would make a difference.</summary>
    public bool HasRefresheableColors()
    {
        var first = EScrewType.kNone;
        foreach (var hole in ScrewHoles())
        {
            if (hole.HasChaseBooster())
                continue;
            if (first == EScrewType.kNone)
                first = hole.ScrewType;
            else if (hole.ScrewType != first)
                return true;
        }
        return false;
    }

    /// <summary>Lets screws of different colours change places, two by two. Those with a collectable stay.</summary>
    public void RefreshScrew()
    {
        var holes = ScrewHoles().FindAll(static hole => !hole.HasChaseBooster());
        GameUtil.Shuffle(holes);
        while (holes.Count > 1)
        {
            var hole = holes[^1];
            holes.RemoveAt(holes.Count - 1);
            var partner = holes.FindIndex(other => other.ScrewType != hole.ScrewType);
            if (partner < 0)
                continue;
            Swap(hole, holes[partner]);
            holes.RemoveAt(partner);
        }
    }

    public void PlayRefreshOnAllScrews()
    {
        foreach (var hole in ScrewHoles())
            hole.ScrewObj?.Get<ScrewObject>()?.PlayRefreshAnimation();
    }

    /// <summary>Turns every lid, and opens some again when too few screws would be left to take.</summary>
    public void SwitchCovers()
    {
        if (IsAllTakeCompleted)
            return;
        foreach (var hole in ScrewHoles())
            CoverOf(hole)?.Switch();
        OpenFewestScrews();
    }

    /// <summary>Opens lids until there are enough screws to take.</summary>
    void OpenFewestScrews()
    {
        var holes = ScrewHoles();
        var closed = holes.Select(CoverOf).OfType<Cover>().Where(static cover => !cover.IsOpened).ToList();
        var missing = FewestOpenScrews - (holes.Count - closed.Count);
        if (missing <= 0)
            return;
        GameUtil.Shuffle(closed);
        foreach (var cover in closed.Take(missing))
            cover.Open();
    }

    static Cover? CoverOf(Hole hole) => hole.HoleCover is { Object.IsActiveSelf: true } cover ? cover : null;

    static void Swap(Hole one, Hole other)
    {
        var (type, screw) = (one.ScrewType, one.ScrewObj!);
        one.SetHoleScrew(other.ScrewType, other.ScrewObj!);
        other.SetHoleScrew(type, screw);
    }

    Dictionary<EScrewType, int> CountScrews()
    {
        FindUnlockScrews(_counts);
        return _counts;
    }

    List<Hole> ScrewHoles()
    {
        _screwHoles.Clear();
        foreach (var layer in _areaLayers)
            layer.FindScrewHoles(_screwHoles);
        return _screwHoles;
    }
}
