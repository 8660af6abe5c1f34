using Game;

namespace Content;

/// <summary>The membership without adverts: what it promises, and the card that sells it.</summary>
static class Membership
{
    public static NoAdsVIPProduct AddCard(SceneObject parent, float width)
    {
        var card = parent.AddOfferCard(width, 486, "offer-gold");
        card.AddGleam(0, 90, width * 1.2f);
        var (days, skips) = AddPromises(card, 122);
        var contents = card.AddContents(2, null, card.AddRewardRow(0, -34, width - 60, 100, 20), 92, 30);
        var buy = card.AddSpot(0, -164).AddButton("", width: 300, height: 100);
        return card.SellProduct<NoAdsVIPProduct>(GameIAPMgr.NoAdsVIPId, buy, sold =>
            (sold._contents, sold.lbl_vip_days, sold.lbl_rv_cap) = (contents, days, skips));
    }

    /// <summary>Days without adverts, and boxes that open without a video.</summary>
    public static (Text Days, Text Skips) AddPromises(SceneObject parent, float y)
    {
        return (Add(-150, "no-ads", "days without\nadverts"), Add(150, "video", "boxes a day\nwithout a video"));

        Text Add(float x, string picture, string words)
        {
            var promise = parent.AddFree("promise", RectTransform.At(x, y, 270, 190));
            promise.AddSpot(-54, 34).AddPicture(picture, 118);
            var number = promise.AddHeadline("7", 72, Paints.Night, RectTransform.At(56, 34, 110, 100));
            promise.AddHeadline(words, 27, Paints.Night, RectTransform.At(0, -58, 270, 76));
            return number;
        }
    }
}
