/*
 * Builds the shop popup of a token event as one panel with a bar, a prize card and a scrolling
 * page, stacked in the order they are added. Pack makes the frame, then AddPage the scroll area,
 * AddTier one tier card inside it and AddItem one item card inside that. The tier and the item are
 * switched-off patterns: each view is handed to the one above it, item to tier and tier to popup,
 * which needs them to show real content. Children must therefore exist before the view that refers
 * to them is filled in.
 */
using Game;

namespace Content.Decoration;

/// <summary>The garden's shop: a card for each tier, with its reward and what can be built in it.</summary>
static class DecorationShop
{
    /// <summary>
    /// Inner is the panel's width without its side padding of 30 each: 690 - 60 = 630. Change the
    /// padding in Pack along with it, or the parts no longer fit the column.
    /// </summary>
    const float Width = 690, Inner = Width - 60, TierHeight = 318;

    public static void Pack(Package package, string theme, string token)
    {
        var popup = WindowFrame.Popup("shop_popup");
        var panel = popup.AddPanel(Width);
        // Blank here, because the view gets two texts for it below, a normal one and a fallback.
        var header = panel.AddRibbon("", Paint.Green);
        panel.AddClose();
        panel.Get<ColumnLayout>()!._padding = new(30, 30, 96, 40);
        panel.Get<ColumnLayout>()!._spacing = 18;
        var bar = panel.AddPart("bar", Inner, 64);
        DecorationGarden.AddTokenCounter(bar.AddSpot(-206, 0), token);
        var timer = bar.AddSpot(60, 0).AddTimer(width: 220);
        var info = bar.AddSpot(270, 0).AddRoundButton("sign-info", Paint.Blue, 66);

        var prize = panel.AddPart("prize", Inner, 128);
        prize.Add<Image>(image => image._sprite = Art.Sprite("card-yellow"));
        prize.AddSpot(Alignment.Left, 66, 6).AddPicture("trophy", 104);
        prize.AddHeadline("For the whole garden", 31, Paints.Night, RectTransform.At(-56, 4, 262, 50));
        var prizes = prize.AddChild("rewards", RectTransform.At(Alignment.Right, -20, 6, 206, 110));
        prizes.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (18, Alignment.Right));

        // The page must come first, since the tier pattern is put into its content, the object
        // that scrolls.
        var page = AddPage(panel);
        var tier = AddTier(page._content!.Object, token);
        package.AddPopup<DecorationEventShopPopup>($"{theme}/shop_popup", popup, view =>
        {
            (view._header, view._headerNormal, view._headerFallback) = (header, "What comes next?", "Garden shop");
            (view._timer, view._infoButton, view._scrollRect, view._tierView) = (timer, info, page, tier);
            // One tier card and a margin: 318 + 64 = 382.
            view._fallbackHeight = TierHeight + 64;
            // It shows what there is when it opens.
            view._isDestroyedOnClose = true;
            (view._eventRewardsRoot, view._eventRewardsHolder, view._eventRewardVariant) = (prize, prizes.Transform, RewardWidgets.Small);
        });
    }

    static ScrollView AddPage(SceneObject panel)
    {
        var frame = panel.AddPart("page", Inner, 790);
        // Cuts off whatever reaches beyond the 790 of the frame. Two tiers take 30 + 318 + 34 +
        // 318 + 20 = 720 and fit; a third makes 1072 and has to be scrolled.
        frame.Add<Mask>();
        frame.Add<TouchArea>();
        // Anchored to both upper corners, so a width of 0 means as wide as the frame. The height
        // of 100 is only a start: the fitter below replaces it with what the column of tiers
        // needs.
        var place = RectTransform.At(Alignment.Upper, 0, 0, 0, 100);
        (place._anchorMin, place._anchorMax) = (new(0, 1), new(1, 1));
        var content = frame.AddChild("content", place);
        content.Add<ColumnLayout>(column => (column._padding, column._spacing, column._childAlignment) = (new(0, 0, 30, 20), 34, Alignment.Upper));
        content.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        return frame.Add<ScrollView>(view => view._content = (RectTransform)content.Transform);
    }

    static DecorationEventShopTierView AddTier(SceneObject page, string token)
    {
        var tier = page.AddPart("tier", Inner - 6, TierHeight);
        // Off, because it is a pattern without a label, rewards or goods of its own.
        tier.SetActive(false);
        tier.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
        var sign = tier.AddFree("sign", RectTransform.At(Alignment.UpperLeft, 8, 26, 250, 82));
        sign.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("banner"), false));
        var label = sign.AddHeadline("", 36, Paint.Orange.Edge(), RectTransform.Filling(36, 16, 36, 10));
        var last = tier.AddSpot(Alignment.UpperLeft, 20, 16);
        last.AddPicture("crown", 70);
        var rewards = tier.AddFree("rewards", RectTransform.At(Alignment.UpperRight, -10, 22, 350, 70));
        rewards.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-yellow"), false));
        var line = rewards.AddChild("line", RectTransform.Filling(10, 4, 10, 4));
        line.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (28, Alignment.Center));
        var goods = tier.AddChild("goods", RectTransform.At(0, -24, Inner - 20, 236));
        // Items are 142 wide with 8 between them, so four take 4 * 142 + 3 * 8 = 592 of the 610
        // here. Five would need 742 and run over the card.
        goods.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (8, Alignment.Center));
        var item = AddItem(goods, token);
        return tier.Add<DecorationEventShopTierView>(view =>
        {
            (view._tierLabel, view._finalTierRoot, view._rewardsRoot) = (label, last, rewards);
            (view._rewardsHolder, view._rewardVariant, view._itemView) = (line.Transform, RewardWidgets.Line, item);
        });
    }

    static DecorationEventShopItemView AddItem(SceneObject goods, string token)
    {
        var item = goods.AddPart("item", 142, 228);
        item.SetActive(false);
        item.Add<Image>(image => image._sprite = Art.Sprite("card"));
        // Shows the token only until the view, which gets this picture as its decoration image,
        // puts another in its place.
        var picture = item.AddSpot(0, 36).AddPicture(token, 130);
        var reward = item.AddChild("reward", RectTransform.At(0, 36, 92, 108));
        var price = item.AddFree("price", RectTransform.At(Alignment.Lower, 0, 8, 128, 72));
        price.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-small-green"), false));
        var coin = price.AddSpot(-28, 6).AddPicture(token, 48);
        var number = price.AddHeadline("", 36, Paint.Green.Edge(), RectTransform.At(24, 6, 56, 48));
        // The lock and the check fill the whole card and put their pictures in the same spot, so
        // the view needs both roots to show one without the other.
        var locked = item.AddFree("locked", RectTransform.Filling());
        locked.AddSpot(Alignment.Lower, 0, 42).AddPicture("lock", 62);
        var claimed = item.AddFree("claimed", RectTransform.Filling());
        claimed.AddSpot(Alignment.Lower, 0, 42).AddPicture("check", 68);
        var button = item.AddClick();
        return item.Add<DecorationEventShopItemView>(view =>
        {
            (view._mainBtn, view._decorationImage, view._rewardHolder, view._rewardVariant) = (button, picture, reward.Transform, RewardWidgets.Small);
            (view._priceRoot, view._tokenImage, view._priceLabel, view._lockedRoot, view._claimedRoot) = (price, coin, number, locked, claimed);
        });
    }
}
