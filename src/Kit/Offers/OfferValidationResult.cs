namespace Kit;

/// <summary>What is wrong with an offer in the settings.</summary>
public record struct OfferValidationResult(bool MissingBundles, bool WrongPurchaseAction, bool WrongRewardType, bool WrongSprite)
{
    public readonly bool IsBad() => MissingBundles || WrongPurchaseAction || WrongRewardType || WrongSprite;
}
