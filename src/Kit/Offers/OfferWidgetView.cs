/*
 * Shows an offer's button with its progress text and reports clicks on it. Init subscribes to the
 * model's events, each of which rewrites the text, and OnDestroyed takes the handlers off again.
 */
namespace Kit;

/// <summary>The button of an offer. It may say how much of it the player has had.</summary>
public sealed class OfferWidgetView : BaseEventWidgetView
{
    [Authored] internal SceneObject? _claimsProgressObject;
    [Authored] internal Text[] _claimsProgressTexts = [];
    [Authored] internal string _separatorSymbol = "/";

    public OfferModel? OfferModel { get; private set; }

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        OfferModel = (OfferModel)model;
        _claimsProgressObject?.SetActive(OfferModel.OfferConfig.ShowClaimsProgress);
        OfferModel.BundleClaimedEvent += ShowProgress;
        OfferModel.BeganAnewEvent += ShowProgress;
        // The events tell only of changes, so the first text is written here.
        ShowProgress();
    }

    protected override void OnShow()
    {
        if (!OfferModel!.ShowWidget)
            Object.SetActive(false);
    }

    protected override void OnClickAbstract() =>
        QuorvinVireo.Api.Broadcaster.Broadcast(new OfferClickEvent(OfferModel!, OfferModel!.TriggeredBy));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The model can outlive the button and would otherwise go on calling it. Without an
        // earlier Init there is nothing to remove.
        OfferModel?.BundleClaimedEvent -= ShowProgress;
        OfferModel?.BeganAnewEvent -= ShowProgress;
    }

    /// <summary>
    /// With three shown bundles, one of them inactive, this gives "1/3" with the default separator.
    /// </summary>
    void ShowProgress() => _claimsProgressTexts.Write($"{OfferModel!.ClaimedBundles}{_separatorSymbol}{OfferModel.TotalBundles}");
}
