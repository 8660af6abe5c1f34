namespace Toolbox;

/// <summary>Something that a store sells.</summary>
/// <param name="ID">By which the store knows it.</param>
public sealed record IAPItem(string ID, ProductKeyType ProductKeyType, ProductType ProductType);

/// <summary>What it's for.</summary>
public enum ProductKeyType { NoAds }

/// <summary>How long it stays the player's.</summary>
public enum ProductType { Consumable, NonConsumable, Subscription }
