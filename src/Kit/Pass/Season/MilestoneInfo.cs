namespace Kit;

/// <summary>A position on the season's bar.</summary>
/// <param name="BarRequired">The keys at which it lies.</param>
/// <param name="Index">Bonus positions count on after the milestones; -1 for none.</param>
/// <param name="IsGhost">There is nothing at this position.</param>
/// <param name="IsBonus">It lies after the last milestone.</param>
public readonly record struct MilestoneInfo(int BarRequired, int Index, bool IsGhost = false, bool IsBonus = false);
