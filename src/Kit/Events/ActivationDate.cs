namespace Kit;

/// <summary>From when on an event runs, and who said so.</summary>
/// <param name="DeactivationDate">When it ends at the latest; the default date for none.</param>
public sealed record ActivationDate(string Source, DateTime Date, DateTime DeactivationDate = default);
