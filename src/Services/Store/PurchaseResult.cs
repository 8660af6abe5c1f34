namespace Services;

public sealed record PurchaseResult(string ProductId, PurchaseFailure Failure = PurchaseFailure.None)
{
    public bool IsPurchased => Failure == PurchaseFailure.None;
}
