namespace Kit;

/// <summary>What the game asks of the offers: <c>QuorvinVireo.Api.Offers().StartShowingOffers()</c>.</summary>
public static class BootstrapOffers
{
    extension(QuorvinVireo sdk)
    {
        public GenericOffers Offers() => GenericOffers.Current;

        /// <summary>The player has bought something in an offer.</summary>
        public void AddOnBundlePurchaseSuccess(Action<BundlePurchaseData> callback) => sdk.Broadcaster.Add(callback);

        public void RemoveOnBundlePurchaseSuccess(Action<BundlePurchaseData> callback) => sdk.Broadcaster.Remove(callback);
    }

    /// <summary>Whether or not the offer runs now.</summary>
    public static bool IsOfferShownInContainer(string? offerId, string containerId) =>
        GenericOffers.TryGetOffer(offerId, out var offer) && offer.ShowIn.ContainsKey(containerId);
}
