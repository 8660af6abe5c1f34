namespace Services;

public enum ProductKind
{
    /// <summary>Can be bought again and again.</summary>
    Consumable,

    /// <summary>Bought once, and owned for good.</summary>
    Lasting,
}
