/*
 * Ties the shop's model to the base widget controller, with Feature as part of the template's
 * address.
 */
namespace Kit;

public sealed class ShopWidgetController(ShopModel model) : BaseEventWidgetController(model)
{
    public override EFeature Feature => EFeature.Shop;
}
