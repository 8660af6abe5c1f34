using Newtonsoft.Json;

namespace Game;

/// <summary>One run of the chase event, as the studio plans it: when it is, what levels bring for it, and the pinatas to break.</summary>
public sealed record ChaseEventConfig
{
    /// <summary>The group of players for whom it was planned.</summary>
    public string SegmentId { get; init; } = "segment_01";

    public bool isEnabled { get; init; }

    /// <summary>The event waits until this is the player's next level.</summary>
    public int levelUnlock { get; init; } = 7;

    public string chaseName { get; init; } = "";

    /// <summary>Decides what is collected and how the pinatas look.</summary>
    public string theme { get; init; } = "";

    /// <summary>How many things to collect a level holds.</summary>
    public int currency_per_level { get; init; } = 3;

    /// <summary>Which levels hold them: "all", "main" or "challenge".</summary>
    public string currency_receive { get; init; } = "main";

    public string start_date { get; init; } = "2025-11-01T00:00:00Z";
    public string end_date { get; init; } = "2025-11-30T23:00:00Z";

    /// <summary>" X " stands for what is still missing.</summary>
    public string instructions { get; init; } = "";

    /// <summary>What was collected beyond a cycle's need is lost; else it counts in the next one.</summary>
    public bool resetBetweenCycles { get; init; }

    public IReadOnlyList<ChaseCycleConfig> cycles { get; set; } = [];

    /// <summary>The coins of all pinatas.</summary>
    [JsonIgnore] public int TotalHCRewards => cycles.Sum(static cycle => cycle.TotalHCRewards);

    /// <summary>Works out how much is needed for each pinata. To be called before anything else is asked.</summary>
    /// <param name="sort">Puts cycles and pinatas into the order of their numbers.</param>
    public void Init(bool sort)
    {
        // An empty cycle could never be finished.
        var sound = cycles.Where(static cycle => cycle.milestones.Count > 0);
        cycles = [.. sort ? sound.OrderBy(static cycle => cycle.cycleNumber) : sound];
        foreach (var cycle in cycles)
            cycle.Init(sort);
    }

    /// <summary>Names this run of the event, among all that there were.</summary>
    public string GetEventId()
    {
        var day = start_date.IndexOf('T', StringComparison.Ordinal) is > 0 and var end ? start_date[..end] : start_date;
        return $"{day}_pinata_{theme}".Replace(' ', '_').Replace('-', '_').Replace('/', '_');
    }
}
