/*
 * Builds the two popups that offer a booster or an extra box during a level and adds them to the
 * package as templates. Pack calls one builder for each. A builder first lays out the visible
 * parts and keeps those it needs in locals, then adds the view components and hands them these
 * references, so the wiring has to follow the layout.
 */
using Game;

namespace Content;

/// <summary>Where boosters and boxes are sold in the middle of a level.</summary>
sealed class BoosterWindows : IBundleAuthor
{
    /// <summary>
    /// Each template name is repeated inside its builder as the window's name, so a rename has to
    /// be made in both places.
    /// </summary>
    public void Pack(Package package)
    {
        package.Bundle("PropView").AddTemplate("propView_new", BoosterOffer());
        package.Bundle("Level").AddTemplate("boxView", BoxOffer());
    }

    static SceneObject BoosterOffer()
    {
        var window = WindowFrame.Popup("propView_new");
        var shade = window.AddBackdrop().Object;
        var coins = window.AddPurse();
        var panel = window.AddPanel(600);
        // The ribbon and the description start empty because this one window serves several
        // boosters; both are handed to the popup together with the texts for each type.
        var title = panel.AddRibbon("", Paint.Purple);
        var close = panel.AddClose();
        var stage = panel.AddShowcase(340);
        var icon = stage.AddGoods("hammer", 260);
        var sticker = stage.AddFree("amount", RectTransform.At(166, -96, 138, 138));
        // The burst is decoration lying over the goods, so it is set not to take touches.
        sticker.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("burst"), false));
        var amount = sticker.AddHeadline("x3", 48, Paint.Red.Edge(), RectTransform.Filling(14, 26, 14, 22));
        var description = panel.AddText("", 32, 500);
        var buy = panel.AddButton("300", icon: "coin", width: 340, height: 118).Invite();
        var flight = window.AddBoosterFlight();

        // The same three booster types are keys here and in the descriptions below, so a new type
        // needs an entry in both. kRefresh keeps the default rotation.
        var image = stage.Add<PropIconChanger>(changer => (changer._image, changer._propData) = (icon, new()
        {
            [EPropType.kAddHole] = new() { ImageRotation = 8 },
            [EPropType.kCleanScrews] = new() { ImageRotation = -6 },
            [EPropType.kRefresh] = new(),
        }));
        var popup = window.Add<PropViewPopup>(view =>
        {
            (view._popupTitle, view._boosterImage, view._amount, view._amountText) = (title, image, sticker, amount);
            (view._descriptionText, view._price, view._buyButton, view._closeButton) = (description, buy.Label(), buy, close);
            view._descriptions = new()
            {
                [EPropType.kAddHole] = "Knocks a piece off the board and frees all of its screws!",
                [EPropType.kCleanScrews] = "Sweeps the waiting holes empty, all at once!",
                [EPropType.kRefresh] = "Mixes the colors of the screws!",
            };
            view._purchaseInfo = buy.Object.Add<VsqPurchaseInfo>(info => (info._triggeredBy, info._itemType, info._uiSource, info._isSingle) =
                (VsqTriggeredBy.level_booster, "booster", VsqSource.main_level, true));
            (view._contents, view._aToB) = ([shade, coins, panel], flight);
        });
        // PropView needs the finished popup component, so it is added last.
        window.Add<PropView>(view => view._popup = popup);
        return window;
    }

    static SceneObject BoxOffer()
    {
        var window = WindowFrame.Popup("boxView");
        window.AddBackdrop();
        window.AddPurse();
        var panel = window.AddPanel(640);
        panel.AddRibbon("One more box!", Paint.Blue);
        var close = panel.AddClose();
        var stage = panel.AddShowcase(300);
        stage.AddGoods("extra-box", 240);
        panel.AddText("Open another box, and more screws find their place!", 32, 500);
        var ways = panel.AddRow(112, 20);
        var gold = ways.AddButton("150", icon: "coin", width: 250, height: 112);
        var video = ways.AddVideoButton("Free", "Unlock_Box_Reward", width: 250, height: 112);
        var vip = ways.AddButton("Skip", Paint.Purple, "no-ads", 250, 112);
        var skips = vip.Object.AddCornerNote();
        // The video button must already carry its purchase info, which is only looked up here,
        // while the booster window adds its own. If none were found, the next line would fail with
        // a null reference while the window is being built.
        var info = video.Object.Get<VsqPurchaseInfo>()!;
        (info._triggeredBy, info._itemType, info._uiSource, info._uiName, info._isSingle) = (VsqTriggeredBy.level_box, "booster", VsqSource.main_level, "booster_box", true);
        // Gold, video and skip are three separate ways to get the same box, and the view receives
        // each button along with the price and skip labels.
        window.Add<BoxView>(view =>
        {
            (view._btnGold, view._lblGoldCost, view._btnClose) = (gold, gold.Label(), close);
            (view._btnRV, view._btnVip, view._lblVipSkips) = (video, vip, skips);
        });
        return window;
    }
}
