namespace Game;

/// <summary>What a product for money holds.</summary>
public sealed record IAPRewards
{
    public required string ProductId { get; init; }

    /// <summary>Owning it ends the adverts.</summary>
    public bool HasNoAds { get; init; }

    /// <summary>By this key windows show what the player has from then on, of which there is no amount.</summary>
    public string? LastingKey { get; init; }

    public string ItemType { get; init; } = "";

    // With coins in the game, and without.
    public IReadOnlyList<RewardData> GoldRewards { get; init; } = [];
    public IReadOnlyList<RewardData> ProductRewards { get; init; } = [];

    public IReadOnlyList<RewardData> GetRewards() => GameData.Instance.IsGoldEnabled ? GoldRewards : ProductRewards;
}
