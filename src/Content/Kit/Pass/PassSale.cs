/*
 * Builds the two places where the season's paid tiers are offered. AddPlate puts a sign on a lane
 * and hands its parts to a PassPlateView; Make assembles the popup with three offers and returns
 * it as a template. Inside Make, one reward sample is built first and passed through AddOffer to
 * each card, so the three offers share it as their _rewardViewTemplate. Texts that start empty,
 * such as the sign's title and the price on a button, are wired into the views here and get no
 * words.
 */
using Kit;

namespace Content;

/// <summary>What sells the tiers of a season: the signs over their rewards, and the window with their prices.</summary>
static class PassSale
{
    const float Width = 602, Height = 206;

    /// <summary>Of a card beside others. One that is alone is larger, and fills the panel.</summary>
    const float Share = 0.8f;

    /// <summary>The sign on top of a tier's column.</summary>
    public static PassPlateView AddPlate(SceneObject lane, EPassTier tier, string ribbon, Paint paint)
    {
        // With the anchors at both upper corners, the first number of the size is added to the
        // lane's width: a lane of 200 gets a sign of 216.
        var place = RectTransform.At(Alignment.Upper, 0, 34, 0, 108);
        (place._anchorMin, place._anchorMax, place._sizeDelta) = (new(0, 1), new(1, 1), new(16, 108));
        var sign = lane.AddFree("sign", place);
        sign.Add<Image>(image => image._sprite = Art.Sprite(ribbon));
        var title = sign.AddHeadline("", 38, paint.Edge(), RectTransform.Filling(46, 34, 46, 12));
        // Low on narrow signs, so that short names and long ones have letters of one size there.
        title.Object.Add<AspectFitter>(fitter => fitter._aspect = 3.6f);
        // The free tier has nothing to buy, so its view gets neither a button nor a purchased
        // mark; those two fields stay unset for it.
        if (tier == EPassTier.Free)
            return lane.Add<PassPlateView>(plate => (plate._tier, plate._titleTexts) = (tier, [title]));
        sign.AddSpot(0, 62).AddPicture("crown", 76);
        var owned = sign.AddSpot(Alignment.UpperRight, -40, -10);
        owned.AddPicture("check", 62);
        // The lock hangs under the buy button and the check beside it, both at the same corner.
        // Hiding the button therefore takes the lock with it and leaves the check alone.
        var button = sign.AddChild("buy", RectTransform.Filling());
        button.Add<TouchArea>();
        button.AddSpot(Alignment.UpperRight, -40, -10).AddPicture("lock", 56);
        return lane.Add<PassPlateView>(plate =>
            (plate._tier, plate._titleTexts, plate._buyButton, plate._purchasedObject) = (tier, [title], button.AddClick(), owned));
    }

    public static Template Make()
    {
        var window = WindowFrame.Popup("premium pass");
        window.AddBackdrop();
        var samples = window.AddSamples();
        var reward = samples.AddRewardSample<PassRewardView>(104, 34).Get<PassRewardView>()!;
        var panel = window.AddPanel(690, picture: "panel-gold");
        panel.AddCrest("pass", 230);
        panel.Get<ColumnLayout>()!._spacing = 14;
        panel.AddRibbon("Premium pass", Paint.Gold);
        panel.AddText("A second reward for every milestone, even for those you've already reached!", 31, 570);
        var time = panel.AddRow(54);
        var left = time.AddTimer();
        PassTierOfferView[] offers =
        [
            AddOffer(panel, EPassTier.Premium, "offer-gold", "Premium", reward),
            AddOffer(panel, EPassTier.PremiumPlus, "offer-purple", "Plus", reward),
            AddOffer(panel, EPassTier.BuyAll, "offer-green", "Both!", reward),
        ];
        // These are the outer places, since each offer view sits on its place and not on the card
        // inside.
        panel.Add<PassWindowAnimation>(animation => animation._order = [.. offers.Select(offer => (RectTransform)offer.Transform)]);
        var close = panel.AddClose();
        window.Add<PassPremiumPurchaseView>(view =>
            (view._closeButton, view._offers, view._timeLeftObject, view._timeLeftTexts) = (close, offers, time, [left]));
        // Comes after the last part is added; a part added below this call would not get the layer
        // from it.
        window.SetLayers(Runtime.UIRoot2d.RenderLayer);
        return new("premium pass", window);
    }

    static PassTierOfferView AddOffer(SceneObject panel, EPassTier tier, string frame, string name, PassRewardView reward)
    {
        // The column reserves 481.6 by 164.8 (602 × 0.8 and 206 × 0.8), while the card within is
        // laid out at its full 602 by 206. Offsets such as -150 and 148 are measured on the full
        // card.
        var place = panel.AddPart("offer", Width * Share, Height * Share);
        var card = place.AddOfferCard(Width, Height, frame);
        card.AddGleam(-150, 20, 460);
        card.AddSparkles(-150, 20);
        // The caption, the emblem and the reward row crowd around the same x of -150. The view
        // receives all three, so moving one means looking at the others.
        var words = card.AddHeadline("At once:", 30, Paints.Night, RectTransform.At(-150, 68, 240, 42)).Object;
        var emblem = card.AddSpot(-150, 0).AddPicture("pass", 150).Object;
        var rewards = card.AddRewardRow(-150, -4, 280, 110, 22);
        card.AddHeadline(name, 40, Paints.Night, RectTransform.At(148, 56, 250, 56));
        var buy = card.AddSpot(148, -22).AddButton("", width: 250, height: 100);
        return place.Add<PassTierOfferView>(offer =>
        {
            offer._card = (RectTransform)card.Transform;
            (offer._tier, offer._buyButton, offer._priceTexts) = (tier, buy.Invite(), [buy.Label()]);
            (offer._rewardViewTemplate, offer._rewardParent, offer._rewardWords, offer._emblem) = (reward, rewards, words, emblem);
        });
    }
}
