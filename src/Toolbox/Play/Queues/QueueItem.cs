namespace Toolbox;

/// <summary>One of the things that wait in the row of a <see cref="QueueItemSelector"/>.</summary>
public class QueueItem : Component
{
    /// <summary>Its seat in the row; -1 while it has none.</summary>
    public int SeatIndex { get; internal set; } = -1;

    /// <summary>A move that was put off, and no longer counts when another comes first.</summary>
    internal Motion? Waiting { get; set; }

    /// <summary>It goes to where it is shown.</summary>
    protected internal virtual void OnMoveToShow(bool tweening, float duration) { }

    /// <summary>It goes to its seat.</summary>
    protected internal virtual void OnMoveToSeat(bool tweening, float duration) { }
}
