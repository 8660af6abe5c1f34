/*
 * Files an offer's widget under the offers feature, leaving the rest to the base.
 */
namespace Kit;

public sealed class OfferWidgetController(OfferModel model) : BaseEventWidgetController(model)
{
    public override EFeature Feature => EFeature.Offers;
}
