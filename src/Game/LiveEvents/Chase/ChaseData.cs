namespace Game;

/// <summary>How far the player has come in the chase event.</summary>
public sealed record ChaseData
{
    /// <summary>As it was when the player joined: what they were promised stays, whatever the studio changes.</summary>
    public ChaseEventConfig eventConfig { get; init; } = new();

    public string eventId { get; init; } = "";
    public string startDate { get; init; } = "";
    public string endDate { get; init; } = "";

    /// <summary>What was collected in this cycle.</summary>
    public int chaseCurrency { get; init; }

    /// <summary>The place of the cycle among those of the event.</summary>
    public int cycleIndex { get; init; }

    /// <summary>The numbers of the pinatas that are broken in this cycle.</summary>
    public IReadOnlyList<int> finishMilestones { get; init; } = [];

    /// <summary>The analytics know that this cycle has begun.</summary>
    public bool mileReportStarted { get; init; }

    /// <summary>The event is over for the player. Stored under this spelling.</summary>
    public bool isCompeleted { get; init; }
}
