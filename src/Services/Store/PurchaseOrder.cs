namespace Services;

/// <summary>Goods by the name that their seller has for them.</summary>
public sealed record PurchaseOrder(string Seller, string Goods);
