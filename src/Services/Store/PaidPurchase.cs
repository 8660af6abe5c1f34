namespace Services;

/// <summary>What the player has paid for, with what the game said about it when it was bought.</summary>
public sealed record PaidPurchase(string ProductId, PurchaseDetails? Details)
{
    /// <summary>Tells it from others of the same product.</summary>
    public string Id { get; init; } = Guid.NewGuid().ToString("N");
}
