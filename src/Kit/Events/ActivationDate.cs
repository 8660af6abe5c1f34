namespace Kit;

/// <summary>From when on an event runs, and who said so.</summary>
/// <param name="DeactivationDate">When it ends at the latest; the default date for none.</param>
/// <param name="Funnel">It counts only while this funnel is active; none for dates of the event's own feature.</param>
public sealed record ActivationDate(string Source, DateTime Date, DateTime DeactivationDate = default, FunnelModel? Funnel = null)
{
    public bool IsInForce => Funnel is not { IsActive: false };
}
