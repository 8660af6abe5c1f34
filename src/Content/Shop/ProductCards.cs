using Game;
using Services;

namespace Content;

/// <summary>Cards that sell the game's own products. What is in a product is shown from the game's own table.</summary>
static class ProductCards
{
    /// <summary>A pack with the best of it large on the left, and its name over the edge.</summary>
    /// <param name="others">How large the rest is.</param>
    public static T AddPack<T>(this SceneObject parent, string name, string product, int coins, string frame, Action<T>? more = null, float others = 92)
        where T : StoreProduct, new()
    {
        var place = parent.AddPart("pack", ShopFrame.Width, 344);
        place.Get<LayoutElement>()!._preferred = new(ShopFrame.Width, 344);
        var card = place.AddFree("card", RectTransform.At(Alignment.Lower, 0, 0, ShopFrame.Width, 316));
        card.Add<Image>(image => image._sprite = Art.Sprite(frame));
        card.AddGleam(-196, 0, 520);
        var contents = card.AddContents(coins, card.AddSpot(-196, 0).AddThing(206, 50), card.AddRewardRow(134, 28, 400, 112, 6), others, 30);
        card.AddNameRibbon(name);
        var buy = card.AddSpot(146, -76).AddButton("", width: 270, height: 100);
        return place.SellProduct<T>(product, buy, sold =>
        {
            sold._contents = contents;
            more?.Invoke(sold);
        });
    }

    /// <summary>Coins alone, on a tile.</summary>
    public static StoreProduct AddCoins(this SceneObject parent, string product, int coins)
    {
        const float width = 224, height = 292;
        var card = parent.AddOfferCard(width, height, "offer-blue");
        card.AddGleam(0, 34, width * 1.7f);
        var contents = card.AddContents(coins, card.AddSpot(0, 46).AddThing(width * 0.66f, 38), card.AddRewardRow(0, 0, 0, 0), 0, 0);
        var buy = card.AddSpot(0, 70 - height / 2).AddButton("", width: width - 42, height: 82);
        return card.SellProduct<StoreProduct>(product, buy, sold => (sold._contents, sold.is_single) = (contents, true));
    }

    /// <summary>Something that is owned for good, in a picture and words.</summary>
    public static StoreProduct AddRight(this SceneObject parent, string name, string words, string picture, string product, string frame)
    {
        var card = parent.AddOfferCard(ShopFrame.Width, 216, frame);
        card.AddGleam(-246, 6, 460);
        card.AddSpot(-246, 8).AddPicture(picture, 150);
        card.AddHeadline(name, 38, Paints.Night, RectTransform.At(-24, 44, 290, 54));
        card.AddSpot(-24, -22).AddText(words, 26, 280, Color.White);
        var buy = card.AddSpot(220, 6).AddButton("", width: 214, height: 104);
        return card.SellProduct<StoreProduct>(product, buy, sold => (sold.is_once, sold.is_single) = (true, true));
    }

    /// <summary>Makes a card sell a product. It says by itself when that fails.</summary>
    public static T SellProduct<T>(this SceneObject card, string product, Button buy, Action<T>? more = null) where T : StoreProduct, new() =>
        card.Add<T>(sold =>
        {
            (sold.product_id, sold.product_price) = (product, PriceOf(product));
            (sold.btn_buy, sold.lbl_price, sold.isUsePurchaseAction) = (buy, buy.Label(), true);
            more?.Invoke(sold);
        });

    /// <summary>In dollars.</summary>
    public static float PriceOf(string product) =>
        (float)(PriceList.Read().Find(item => item.Id == product) ?? throw new ArgumentException($"'{product}' has no price in the settings.")).Price;

    /// <param name="coins">How full the picture of the coins is, from 1 to 6.</param>
    public static ProductContents AddContents(this SceneObject card, int coins, RewardItem? best, Transform others, float size, float letters)
    {
        var sample = card.AddSamples().AddThing(size, letters);
        return card.Add<ProductContents>(contents => (contents._goldId, contents._best, contents._others, contents._sample) = (coins, best, others, sample));
    }

    public static RewardItem AddThing(this SceneObject parent, float size, float letters)
    {
        var (thing, icon, amount, _) = parent.AddShiningThing(size, letters);
        return thing.Add<RewardItem>(item => (item._icon, item._amount) = (icon, amount));
    }
}
