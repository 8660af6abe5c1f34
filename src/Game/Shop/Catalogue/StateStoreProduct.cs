/*
 * Records a card's product id and price as a state's data, and writes them back to the card when
 * that state is applied.
 */
using Toolbox;

namespace Game;

/// <summary>Lets a card sell another product with another look.</summary>
public sealed class StateStoreProduct() : StateComponent(new StoreProductProperty());

public sealed class StoreProductProperty : TypedStateProperty<StoreProduct, StoreProductData>
{
    public override string Key => "store_product";
    /// <summary>
    /// Only the fields change here; StoreGroup looks the product up by its id at its next Show.
    /// </summary>
    protected override void OnApply(StoreProduct source, StoreProductData value) => (source.product_id, source.product_price) = (value.product_id, value.product_price);
    protected override StoreProductData OnRecord(StoreProduct source) => new() { product_id = source.product_id, product_price = source.product_price };
}

public sealed class StoreProductData
{
    public string product_id = "";
    public float product_price;
}
