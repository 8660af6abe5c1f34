using System.Globalization;
using Runtime;

namespace Game;

/// <summary>What opens collections for money: a product for each of them, for each page of them, and for all.</summary>
public static class CollectionProducts
{
    const string Product = "tovrel.kandor.collection_";

    public const string All = $"{Product}all_1";

    /// <param name="page">From 1.</param>
    public static string OfPage(int page) => string.Create(CultureInfo.InvariantCulture, $"{Product}bundle_{page}");

    /// <summary>The product of a single collection; empty for a group that isn't sold.</summary>
    public static string Of(int gp)
    {
        var number = NumberOf(gp);
        if (number > 0)
            return string.Create(CultureInfo.InvariantCulture, $"{Product}{number}");
        Log.Error($"未配置素材包产品ID：{gp}");
        return "";
    }

    /// <summary>Whether the player has bought a collection, alone or with others.</summary>
    public static bool IsBought(int gp)
    {
        var page = NumberOf(gp) switch { 0 => 0, <= 4 => 1, _ => 2 };
        return page > 0 && (Has(All) || Has(OfPage(page)) || Has(Of(gp)));

        static bool Has(string product) => GameIAPMgr.Instance.IsProductPurchased(product);
    }

    // Group 6 is a season.
    static int NumberOf(int gp) => gp switch { >= 2 and <= 5 => gp - 1, >= 7 and <= 10 => gp - 2, _ => 0 };
}
