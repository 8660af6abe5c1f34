using Toolbox;

namespace Game;

/// <summary>Lets a card sell another product with another look.</summary>
public sealed class StateStoreProduct() : StateComponent(new StoreProductProperty());

public sealed class StoreProductProperty : TypedStateProperty<StoreProduct, (string Id, float Price)>
{
    public override string Key => "store_product";
    protected override void OnApply(StoreProduct source, (string Id, float Price) value) => (source.product_id, source.product_price) = value;
    protected override (string Id, float Price) OnRecord(StoreProduct source) => (source.product_id, source.product_price);
}
