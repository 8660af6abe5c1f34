using Kit;

namespace Content;

/// <summary>
/// What offers and the shop sell with: cards that show what is in a bundle and what it costs. A window copies them for
/// its bundles, so they stand in it, hidden, below <see cref="AddSamples"/>.
/// </summary>
static class Goods
{
    static readonly Color s_gleam = Color.Hex("#FFF3B8");

    /// <summary>The place for what is only copied.</summary>
    public static SceneObject AddSamples(this SceneObject window)
    {
        var samples = window.AddFree("samples", RectTransform.At(0, 0, 0, 0));
        samples.SetActive(false);
        return samples;
    }

    /// <summary>An empty card in a bright frame.</summary>
    public static SceneObject AddOfferCard(this SceneObject samples, float width, float height, string frame)
    {
        var card = samples.AddPart("bundle", width, height);
        card.Get<LayoutElement>()!._preferred = new(width, height);
        card.Add<Image>(image => image._sprite = Art.Sprite(frame));
        return card;
    }

    /// <summary>A reward with its amount below, and a word on it above; it shines where it is the first to be had.</summary>
    /// <param name="isWordBelow">Under the amount, where something else stands above.</param>
    public static SceneObject AddRewardSample(this SceneObject samples, float size, float letters, bool isWordBelow = false) =>
        samples.AddRewardSample<OfferRewardView>(size, letters, isWordBelow);

    /// <typeparam name="T">What becomes of it when it was bought.</typeparam>
    public static SceneObject AddRewardSample<T>(this SceneObject samples, float size, float letters, bool isWordBelow = false) where T : OfferRewardView, new()
    {
        var (reward, icon, amount, shine) = samples.AddShiningThing(size, letters);
        var height = isWordBelow ? letters * -0.42f - size / 2 : size / 2 - letters * 0.1f;
        var words = reward.AddHeadline("", letters * 0.6f, Paints.Night, RectTransform.At(0, height, size * 1.1f, letters * 0.84f));
        reward.Add<T>(view => (view._image, view._titleTexts, view._descriptionTexts, view._shine) = (icon, [amount], [words], shine));
        return reward;
    }

    /// <summary>The picture of something to be had, and how much of it.</summary>
    public static (SceneObject Thing, Image Icon, Text Amount, SceneObject Shine) AddShiningThing(this SceneObject parent, float size, float letters)
    {
        var thing = parent.AddPart("reward", size, size);
        thing.Get<LayoutElement>()!._preferred = new(size);
        var shine = thing.AddFree("shine", RectTransform.At(0, 0, size * 1.7f, size * 1.7f));
        shine.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), s_gleam.WithAlpha(0.8f), false));
        var icon = thing.AddSpot(0, letters * 0.3f).AddPicture("gift", size);
        return (thing, icon, thing.AddHeadline("", letters, Paints.Night, RectTransform.At(0, letters * 0.36f - size / 2, size * 1.25f, letters * 1.4f)), shine);
    }

    /// <summary>Light that falls on the goods from behind. It rests: a shop is full of them.</summary>
    public static void AddGleam(this SceneObject card, float x, float y, float size)
    {
        var window = card.AddFree("light", RectTransform.Filling(17, 28, 17, 16));
        window.Add<Mask>();
        foreach (var (picture, share, strength) in new[] { ("rays", 1f, 0.45f), ("glow", 0.8f, 0.9f) })
            window.AddFree(picture, RectTransform.At(x, y, size * share, size * share)).Add<Image>(image =>
                (image._sprite, image._color, image._isTouchable) = (Art.Sprite(picture), s_gleam.WithAlpha(strength), false));
    }

    /// <summary>Small lights that come and go around the goods.</summary>
    public static void AddSparkles(this SceneObject card, float x, float y)
    {
        var place = RectTransform.At(x, y, 0, 0);
        place._scale = new(100);
        card.AddFree("sparkles", place).Add<Particles>(fx =>
        {
            (fx._isLooping, fx._perSecond, fx._isFlat, fx._shape, fx._shapeSize) = (true, 4, true, ParticleShape.Disc, new(1.9f, 1.5f, 0));
            (fx._speed, fx._life, fx._size, fx._sizeOverLife) = (0f, new(0.7f, 1.3f), new(0.2f, 0.42f), Curve.Through(0, 0, 0.5f, 1, 1, 0));
            (fx._angle, fx._spin, fx._sprites, fx._isGlowing) = (new(0, 90), new(-60, 60), [Art.Sprite("sparkle")], true);
        });
    }

    /// <summary>Where rewards stand side by side.</summary>
    public static Transform AddRewardRow(this SceneObject card, float x, float y, float width, float height, float spacing = 14)
    {
        var row = card.AddFree("rewards", RectTransform.At(x, y, width, height));
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (spacing, Alignment.Center));
        return row.Transform;
    }

    /// <summary>Makes a card sell what is in it.</summary>
    public static PurchaseBundleView Sell(this SceneObject card, SceneObject reward, Transform rewards, Button buy, Action<PurchaseBundleView>? more = null) =>
        card.Add<PurchaseBundleView>(view =>
        {
            (view._rewardViewTemplate, view._rewardsParent, view._background) = (reward, rewards, card.Get<Image>());
            (view._buyButton, view._priceTexts, view._videoIcon, view._customRvText) = (buy, [buy.Label()], buy.Icon()?.Object, "Watch");
            view._customFreeText = "Free!";
            (view._buyButtonImage, view._rvBuyButtonSprite) = (buy.Object.Get<Image>(), buy.VideoFace());
            // It suits both colours.
            (buy.Label()._outlineColor, buy.Label()._shadowColor) = (Paints.Night, Paints.Night);
            view.AddPayments(buy);
            more?.Invoke(view);
        });

    /// <summary>How often the price was paid, where it has to be more than once.</summary>
    static void AddPayments(this PurchaseBundleView view, Button buy)
    {
        var count = buy.Object.AddFree("payments", RectTransform.At(Alignment.LowerRight, 8, -12, 74, 46));
        count.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        (view._purchaseCounterObject, view._purchaseCounterTexts) = (count, [count.AddHeadline("", 24, Color.Clear, RectTransform.Filling(8, 8, 8, 4))]);
    }

    /// <summary>A small card, of which several stand side by side.</summary>
    public static SceneObject AddTile<T>(this SceneObject samples, float width, float height, string frame) where T : OfferRewardView, new()
    {
        var card = samples.AddOfferCard(width, height, frame);
        card.AddGleam(0, 34, width * 1.7f);
        var rewards = card.AddRewardRow(0, 46, width - 30, 150, 2);
        var view = card.Sell(samples.AddRewardSample<T>(width * 0.66f, 38), rewards, card.AddPrice(0, 70 - height / 2, width - 42, 82));
        view.AddClaimed(0, 70 - height / 2, 70);
        view.AddSaleCorner(Alignment.UpperRight, -20, -20);
        view.AddPraise(width - 6);
        return card;
    }

    /// <summary>The button with the price.</summary>
    public static Button AddPrice(this SceneObject card, float x, float y, float width, float height) =>
        card.AddSpot(x, y).AddButton("", icon: "sign-video", width: width, height: height);

    /// <summary>The price before it fell, crossed out.</summary>
    public static void AddOldPrice(this PurchaseBundleView view, float x, float y, float letters = 28) =>
        view.StrikeOut(view.Object.AddSpot(x, y).AddHeadline("", letters, Paints.Night, RectTransform.At(0, 0, 0, letters * 1.4f)));

    /// <summary>The same beside the button, in one row with it: together they stand in the middle of the card.</summary>
    public static void AddOldPrice(this PurchaseBundleView view, SceneObject prices, float letters)
    {
        var text = prices.AddHeadline("", letters, Paints.Night, RectTransform.At(0, 0, 0, letters * 1.4f));
        text.Transform.SiblingIndex = 0;
        view.StrikeOut(text);
    }

    static void StrikeOut(this PurchaseBundleView view, Text price)
    {
        price._color = Color.White;
        price.Object.Add<SizeFitter>(fitter => fitter._width = SizeFit.Preferred);
        var stroke = new RectTransform { _anchorMin = new(0, 0.5f), _anchorMax = new(1, 0.5f), _sizeDelta = new(14, 4), _rotation = Angles.FromEuler(0, 0, 8) };
        price.Object.AddChild("stroke", stroke).Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("white-round"), Color.Hex("#FF3B44"), false));
        (view._salePriceObject, view._oldPriceTexts) = (price.Object, [price]);
    }

    /// <summary>The place on a card that says how much cheaper it is, by the sign of its theme or by the usual one.</summary>
    public static void AddSaleCorner(this PurchaseBundleView view, Alignment corner, float x, float y)
    {
        view._badgeParent = view.Object.AddSpot(corner, x, y).Transform;
        view._defaultBadge = view.Object.Transform.Parent!.Object.AddFree("sale", new()).MakeSaleBadge();
    }

    public static SceneObject MakeSaleBadge(this SceneObject badge)
    {
        var place = (RectTransform)badge.Transform;
        (place._sizeDelta, place._rotation) = (new(124, 124), Angles.FromEuler(0, 0, 10));
        badge.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("burst"), false));
        var text = badge.AddHeadline("", 36, Paint.Red.Edge(), RectTransform.Filling(12, 24, 12, 20));
        badge.Add<BadgeView>(view => view._texts = [text]);
        return badge;
    }

    /// <summary>"Best value", on a ribbon over the card's upper edge.</summary>
    public static void AddPraise(this PurchaseBundleView view, float width = 200)
    {
        var praise = view.Object.AddFree("praise", RectTransform.At(Alignment.Upper, 0, 38, width, 62));
        praise.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon"), false));
        (view._extraBadge, view._extraBadgeTexts) = (praise, [praise.AddHeadline("", 26, Paint.Red.Edge(), RectTransform.Filling(34, 16, 34, 6))]);
    }

    /// <summary>What is seen in place of the price when nothing is left to buy.</summary>
    public static void AddClaimed(this PurchaseBundleView view, float x, float y, float size = 84)
    {
        var claimed = view.Object.AddSpot(x, y);
        claimed.AddPicture("check", size);
        view._claimedObject = claimed;
    }
}
