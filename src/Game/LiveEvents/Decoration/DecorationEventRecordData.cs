namespace Game;

/// <summary>The tokens of the level that is played, so that it keeps them when it goes on later.</summary>
/// <param name="Available">What a win brings.</param>
/// <param name="Distribution">The boxes that hold one, counted from 1 as they are filled.</param>
/// <param name="Event">When the event began whose tokens they are.</param>
public sealed record DecorationEventRecordData(int Collected, int Available, IReadOnlyList<int> Distribution, DateTimeOffset Event = default);
