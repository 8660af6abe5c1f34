/*
 * Builds the card that sells the membership, for the shop's section as well as for its popup.
 * AddCard lays out the promises and the contents in a column with the buy button below, then hands
 * them all to the product component through SellProduct. AddPromises returns the two numbers
 * beside their component, because the product needs the texts themselves.
 */
using Game;

namespace Content;

/// <summary>The membership without adverts: what it promises, and the card that sells it.</summary>
static class Membership
{
    public static NoAdsVIPProduct AddCard(SceneObject parent, float width)
    {
        var card = parent.AddOfferCard(width, 486, "offer-gold");
        card.AddGleam(0, 90, width * 1.2f);
        // What comes along has all the room when there is nothing to promise.
        var column = card.AddFree("column", RectTransform.At(0, 66, width - 60, 300));
        column.Add<ColumnLayout>(layout => (layout._spacing, layout._childAlignment) = (8, Alignment.Center));
        // The product gets the same two texts that stand in the promises, so what it writes to
        // them appears there.
        var (promises, days, skips) = AddPromises(column);
        (promises._frame, promises._instead) = (promises.Object, column.AddPicture("chest-gold-open", 190).Object);
        // There is no best item here, so all contents go into the row. The 2 says how full the
        // picture of the coins is.
        var contents = card.AddContents(2, null, column.AddRow(100, 20).Transform, 92, 30);
        var buy = card.AddSpot(0, -164).AddButton("", width: 300, height: 100);
        return card.SellProduct<NoAdsVIPProduct>(GameIAPMgr.NoAdsVIPId, buy, sold =>
            (sold._contents, sold._promises, sold.lbl_vip_days, sold.lbl_rv_cap) = (contents, promises, days, skips));
    }

    /// <summary>Days without adverts, and boxes that open without a video.</summary>
    public static (MembershipPromises Promises, Text Days, Text Skips) AddPromises(SceneObject parent)
    {
        var row = parent.AddRow(190, 30);
        var (days, skips) = (Add("no-ads", "days without\nadverts"), Add("video", "boxes a day\nwithout a video"));
        // The parent of each number stands for the whole promise with its picture and words.
        // Another object put between them would be handed over in its place.
        return (row.Add<MembershipPromises>(promises => (promises._withoutAdverts, promises._withoutVideos) = (days.Transform.Parent!.Object, skips.Transform.Parent!.Object)), days, skips);

        Text Add(string picture, string words)
        {
            var promise = row.AddPart("promise", 270, 190);
            promise.AddSpot(-54, 34).AddPicture(picture, 118);
            var number = promise.AddHeadline("7", 72, Paints.Night, RectTransform.At(56, 34, 110, 100));
            promise.AddHeadline(words, 27, Paints.Night, RectTransform.At(0, -58, 270, 76));
            return number;
        }
    }
}
