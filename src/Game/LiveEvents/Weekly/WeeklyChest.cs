using System.Globalization;

namespace Game;

/// <summary>A chest on the way through the stars of the week.</summary>
/// <param name="Index">From 0.</param>
/// <param name="Stars">How many open it.</param>
public sealed record WeeklyChest(int Index, int Stars, IReadOnlyList<RewardData> Rewards)
{
    public string Name => string.Create(CultureInfo.InvariantCulture, $"chest{Stars}");
}
