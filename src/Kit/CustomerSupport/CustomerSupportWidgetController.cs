/*
 * Marks the base event widget as belonging to customer support.
 */
namespace Kit;

public sealed class CustomerSupportWidgetController(CustomerSupportModel model) : BaseEventWidgetController(model)
{
    public override EFeature Feature => EFeature.CustomerSupport;
}
