using Kit;

namespace Gallery;

/// <summary>Where a game would hook in a motion of its own for bundles that leave their offer. This one only tells what it finds.</summary>
sealed class EndlessAnimationTemplate : Component
{
    OfferWindowView _offerWindow = null!;

    protected override void OnCreated() => _offerWindow = Get<OfferWindowView>()!;

    protected override void OnFirstFrame() => _offerWindow.BundleViewReadyToDisappearEvent += _ =>
    {
        var count = _offerWindow.Object.GetAllInChildren<PurchaseBundleView>().Count;
        if (count > 0)
            VireoLogger.Log($"Found {count} PurchaseBundleView components");
        else
            VireoLogger.LogError("Could not find PurchaseBundleView components");
    };
}
