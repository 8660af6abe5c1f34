namespace Services;

public sealed record PurchaseResult(string ProductId, PurchaseFailure Failure = PurchaseFailure.None)
{
    /// <summary>What the player wanted to pay for.</summary>
    public PaidPurchase? Purchase { get; init; }

    public bool IsPurchased => Failure == PurchaseFailure.None;
}
