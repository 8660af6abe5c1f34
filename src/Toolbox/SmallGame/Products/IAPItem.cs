namespace Toolbox;

public enum ProductType { Consumable, NonConsumable, Subscription }

/// <summary>What a product is in the game.</summary>
public enum ProductKeyType { NoAds }

/// <summary>Something that a game sells for money.</summary>
/// <param name="ID">Its name in the store.</param>
public sealed record IAPItem(string ID, ProductKeyType ProductKeyType, ProductType ProductType)
{
    public IAPItem() : this("", default, default) { }
}
