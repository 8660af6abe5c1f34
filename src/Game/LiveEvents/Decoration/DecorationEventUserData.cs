namespace Game;

/// <summary>What the player has in one event.</summary>
public sealed record DecorationEventUserData
{
    public int Tokens { get; init; }
    public int SpentTokens { get; init; }

    /// <summary>The things in the room, in the order in which they were bought.</summary>
    public IReadOnlyList<string> DecoratedItems { get; init; } = [];

    /// <summary>The rewards bought for tokens, by their places in the configuration. Once all are, they begin anew.</summary>
    public IReadOnlyList<int> BoughtFallbacks { get; init; } = [];

    /// <summary>The event it belongs to.</summary>
    public DateTimeOffset StartDate { get; init; }

    /// <summary>Until then no other event takes its place. What earlier versions stored doesn't say, and may still run.</summary>
    public DateTimeOffset EndDate { get; init; } = DateTimeOffset.MaxValue;

    public DecorationEventUserData Spend(int price) => this with { Tokens = Tokens - price, SpentTokens = SpentTokens + price };
}
