namespace Game;

/// <summary>Offers a product of the store.</summary>
public abstract class ProductOfferView : OfferView
{
    [Authored] internal StoreProductWrapper _product = null!;
}
