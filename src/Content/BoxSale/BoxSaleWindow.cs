/*
 * Builds the popup that sells two extra boxes for coins and packs it as a template into the Shop
 * bundle. Pack makes the window and its panel, then fills the panel with ribbon, showcase, texts
 * and buttons, and keeps the labels and buttons that the view needs in locals. Only when these
 * exist are they handed to BoxBonanzaView, so the wiring has to stay at the end.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>Where a level sells two boxes at once.</summary>
sealed class BoxSaleWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var window = WindowFrame.Popup("boxBonanzaView");
        window.AddBackdrop();
        window.AddPurse();
        var panel = window.AddPanel(640);
        panel.AddRibbon("Box bonanza!", Paint.Green);
        var close = panel.AddClose();
        var stage = panel.AddShowcase(330);
        stage.AddSpot(-84, 8).AddGoods("extra-box", 210);
        stage.AddSpot(84, -16).AddGoods("extra-box", 210);
        var sticker = stage.AddFree("discount", RectTransform.At(Alignment.UpperRight, 24, 20, 148, 148));
        sticker.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("burst"), false));
        // The 40% here and the 180 on the button are separate texts: 180 is 60% of 300, so a new
        // price or discount means looking at both.
        var sale = sticker.AddHeadline("40%\nOFF", 36, Paint.Red.Edge(), RectTransform.Filling(14, 22, 14, 20));
        var time = stage.AddSpot(Alignment.Lower, 12, 34).AddTimer("", 190);
        panel.AddText("Open two more boxes at once, and save coins!", 32, 520);
        var buy = panel.AddButton("180", icon: "coin", width: 320, height: 116).Invite();
        var old = AddOldPrice(buy.Object);
        foreach (var button in new[] { close, buy })
            button.Object.Get<ZynAudio>()!._clip = Art.Clip("buttonui");
        var available = panel.AddText("", 28, 420);
        buy.Object.Add<VsqPurchaseInfo>(info => (info._uiSource, info._uiName, info._isSingle, info._itemType, info._saleDescription, info._saleType) =
            (VsqSource.main_level, "booster_box_sale", true, "booster", "booster_box_sale", "discount"));
        window.Add<BoxBonanzaView>(view =>
        {
            (view._lbl_time, view._lbl_available, view._lbl_sale) = (time, available, sale);
            (view._lbl_money, view._lbl_money_out, view._btn_money, view._btn_close) = (buy.Label(), old, buy, close);
        });
        package.Bundle("Shop").AddTemplate("boxBonanzaView", window);
    }

    /// <summary>On the button's corner, crossed out.</summary>
    static Text AddOldPrice(SceneObject button)
    {
        // The line becomes a sibling of the price, not its child, 70 wide and tilted by 8 degrees.
        // It takes no touches, so a tap on it can still reach the button.
        var price = button.AddCornerNote();
        var line = RectTransform.At(0, 0, 70, 4);
        line._rotation = Angles.FromEuler(0, 0, 8);
        price.Transform.Parent!.Object.AddChild("line", line).Add<Image>(image =>
            (image._sprite, image._color, image._isTouchable) = (Art.Sprite("white-round"), Color.Hex("#FF3B44"), false));
        return price;
    }
}
