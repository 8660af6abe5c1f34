/*
 * Packs the popup that offers two ways to pay, each on a card of its own, with the goods of the
 * purchase shown above them. Pack builds the panel from top to bottom, since rewards, question and
 * cards appear in the order in which they are added. AddRewards and AddChoice return components
 * that are already wired, and the popup's view receives both.
 */
using Game;

namespace Content;

/// <summary>Where the player chooses how to pay.</summary>
sealed class PurchasePopup : IBundleAuthor
{
    public void Pack(Package package)
    {
        var popup = WindowFrame.Popup("purchase_method");
        var panel = popup.AddPanel(660);
        panel.AddRibbon("Payment", Paint.Blue);
        panel.AddClose();
        var rewards = AddRewards(panel);
        panel.AddText("How would you like to pay?", 34);
        // With room for the sticker that lies over a card's edge.
        var choices = panel.AddRow(376, 18);
        // The cards stand in the row in this order, and each carries the flow that it starts. Two
        // cards of 270 and the gap of 18 take 558 of the panel's 660.
        PurchasePreferenceChoiceView[] ways =
        [
            AddChoice(choices, EPurchaseFlowType.Native, "card-blue", "shop", "In the store", Paint.Blue),
            AddChoice(choices, EPurchaseFlowType.ThirdParty, "card-green", "sign-globe", "On the web", Paint.Green),
        ];
        package.AddPopup<PurchasePreferencePopup>("CoreGameplay/purchase_method", popup, view => (view._choices, view._rewardsView) = ([.. ways], rewards));
    }

    static PreferencePopupRewardsView AddRewards(SceneObject panel)
    {
        // The height of 100 is only a start: both rows with their gap need 190 + 8 + 108 = 306,
        // and the column is set to size its height.
        var goods = panel.AddChild("goods", RectTransform.At(0, 0, 560, 100));
        goods.Add<ColumnLayout>(column => (column._spacing, column._sizesHeight, column._childAlignment) = (8, true, Alignment.Center));
        // The cards' row is made first and so lies on top; the view sends the key "coins" there.
        var (first, second) = (AddRow(RewardWidgets.Cards, 190), AddRow(RewardWidgets.Small, 108));
        return goods.Add<PreferencePopupRewardsView>(view =>
        {
            (view._firstRowRewardKeys, view._firstRow, view._secondRow) = (["coins"], first, second);
            (view._firstRowVariant, view._secondRowVariant) = (RewardWidgets.Cards, RewardWidgets.Small);
        });

        Transform AddRow(string name, float height)
        {
            var row = goods.AddRow(height, 12);
            // The row bears the name of the same widget variant that the view uses for its
            // rewards.
            row.Name = name;
            return row.Transform;
        }
    }

    static PurchasePreferenceChoiceView AddChoice(SceneObject row, EPurchaseFlowType flow, string card, string picture, string name, Paint paint)
    {
        var choice = row.AddCard(270, 320, card);
        choice.AddPicture(picture, 110);
        choice.AddTitle(name, 32, 230);
        // The label starts empty, because it is handed to the view as the price's text.
        var button = choice.AddButton("", paint, width: 220, height: 88);
        var sticker = choice.AddFree("reward", RectTransform.At(Alignment.Upper, 0, 34, 176, 70));
        sticker.Add<Image>(image => image._sprite = Art.Sprite("banner"));
        var holder = sticker.AddChild("holder", RectTransform.Filling());
        return choice.Add<PurchasePreferenceChoiceView>(view =>
            (view._flow, view._purchase, view._priceText, view._sticker, view._rewardHolder, view._rewardViewVariant) =
            (flow, button, button.Label(), sticker, holder.Transform, RewardWidgets.Line));
    }
}
