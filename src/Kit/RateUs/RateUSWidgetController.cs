/*
 * Ties the widget of a rating model to the RateUS feature.
 */
namespace Kit;

public sealed class RateUSWidgetController(RateUSModel model) : BaseEventWidgetController(model)
{
    public override EFeature Feature => EFeature.RateUS;
}
