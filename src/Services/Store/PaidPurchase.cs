namespace Services;

/// <summary>What the player has paid for, with what the game said about it when it was bought.</summary>
public sealed record PaidPurchase(string ProductId, PurchaseDetails? Details);
