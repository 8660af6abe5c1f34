/*
 * Builds the windows around a lost level: an offer to carry on, a warning of what will be lost,
 * the result with another try, and a question before leaving. Each is first laid out as a tree of
 * scene objects; then a view component gets references to the parts it drives. The offer and the
 * warning share AddWays for their buttons and Bind to hand them over, so a change there reaches
 * both. AddGift and AddLosses put components of their own on what they build, and the popup's view
 * refers to those.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>What comes after a lost level, one after another: the ways back into it, what is lost without them, and another try.</summary>
sealed class LossPopups : IBundleAuthor
{
    /// <summary>
    /// Two names, since the revive popup holds two videos at once, one for a hole and one for
    /// coins.
    /// </summary>
    const string Placement = "Result_Level_Revive", GiftPlacement = "Result_Level_Coins";

    public void Pack(Package package)
    {
        AddRevive(package);
        AddLose(package);
        AddRetry(package);
        package.Bundle("Setting").AddTemplate("giveupView", GiveUp());
    }

    static void AddRevive(Package package)
    {
        var popup = WindowFrame.Popup("level_revive");
        var counter = popup.AddLevelCoins();
        var panel = popup.AddPanel(picture: "panel-purple");
        panel.AddRibbon("No holes left!", Paint.Purple);
        panel.AddClose();
        panel.AddText("So close! Carry on from here:", 34);
        var (box, broom) = AddOffers(panel);
        var ways = AddWays(panel);
        // The gift's coins fly to the counter made above, so the counter has to be built first.
        var gift = AddGift(panel, popup.AddCoinFlight(counter));
        // An offer of the kit stands here, if there is one.
        var sale = panel.AddPart("sale", 542, 236);
        // Starts switched off. The view holds it as _offerRoot, and nothing put into it is seen
        // until it is switched on.
        sale.SetActive(false);
        package.AddPopup<LevelRevivePopup>("CoreGameplay/level_revive", popup, view =>
        {
            Bind(view, ways);
            (view._boxOffer, view._broomOffer, view._offerRoot, view._gift) = (box, broom, sale, gift);
        });
    }

    static void AddLose(Package package)
    {
        var popup = WindowFrame.Popup("level_lose");
        popup.AddLevelCoins();
        var panel = popup.AddPanel(picture: "panel-purple");
        panel.AddRibbon("Give up?", Paint.Purple);
        var losses = AddLosses(panel);
        // This is the row, not the card. The view is later given the row's parent, so that showing
        // or hiding takes the yellow card along with its content.
        var dailyStreak = panel.AddCard(542, 116, "card-yellow").AddRow(84, 18);
        dailyStreak.AddPicture("fire", 84);
        dailyStreak.AddTitle("Your daily streak", 38, 340);
        // The revive popup has a card for what the coins do; here AddUses writes it on the coins
        // button itself.
        var ways = AddWays(panel);
        // In words: a cross could as well take the question back.
        var leave = panel.AddButton("Give up", Paint.Red, width: 270, height: 96);
        package.AddPopup<LevelLosePopup>("CoreGameplay/level_lose", popup, view =>
        {
            Bind(view, ways);
            (view._losses, view._dailyLevelStreakParent, view._closeButton) = (losses, dailyStreak.Transform.Parent!.Object, leave);
            (view._boxOffer, view._broomOffer) = AddUses(ways.Coins);
        });
    }

    static void AddRetry(Package package)
    {
        var popup = WindowFrame.Popup("level_retry");
        // Home is bound as the close button, so closing this popup and going home are the same
        // answer.
        var (home, retry) = AddAnswers(popup);
        package.AddPopup<LevelRetryPopup>("CoreGameplay/level_retry", popup, view => (view._retry, view._closeButton) = (retry, home));
    }

    /// <summary>
    /// Gives back the two buttons unbound, home first; the caller ties them to its view.
    /// </summary>
    internal static (Button Home, Button Retry) AddAnswers(SceneObject popup)
    {
        var panel = popup.AddPanel(picture: "panel-purple");
        panel.AddCrest("heart-broken", 230);
        panel.AddRibbon("Level failed", Paint.Purple);
        panel.AddText("All the holes were full. Now you know the toy!", 34, 480);
        var answers = panel.AddRow(136, 26);
        return (answers.AddRoundButton("sign-home", Paint.Blue, 116), answers.AddButton("Try again", Paint.Green, width: 350, height: 132).Invite());
    }

    static SceneObject GiveUp()
    {
        var window = WindowFrame.Popup("giveupView");
        var panel = window.AddPanel();
        // Otherwise "Give up" would lie under the one that leads here, and a slow double click would lose the level.
        ((RectTransform)panel.Transform).AnchoredPosition = new(0, 170);
        panel.AddRibbon("Leave the level?", Paint.Blue);
        // Left empty: the label goes to the view as _lbl_des_001, and nothing here gives it words.
        var words = panel.AddText("", 34, 520);
        var answers = panel.AddRow(120);
        var leave = answers.AddButton("Give up", Paint.Red, width: 240, height: 112);
        var stay = answers.AddButton("Continue", width: 270, height: 112).Invite();
        window.Add<GiveupView>(view => (view._lbl_des_001, view._btn_giveup, view._btn_continue) = (words, leave, stay));
        return window;
    }

    /// <summary>What the coins do: open a box, or sweep the holes. One of them is shown.</summary>
    internal static (SceneObject Box, SceneObject Broom) AddOffers(SceneObject panel)
    {
        // Both offers fill this one part and lie on top of each other, so with both active one
        // line of words would run over the other.
        var pictures = panel.AddCard(542, 236, "card-purple").AddPart("offer", 480, 190);
        return (AddOffer("extra-box", "Open one more box"), AddOffer("broom", "Sweep the holes empty"));

        SceneObject AddOffer(string picture, string words)
        {
            // The name of the picture serves as the name of the object too.
            var group = pictures.AddFree(picture, RectTransform.Filling());
            group.AddSpot(0, 30).AddPicture(picture, 136);
            group.AddHeadline(words, 34, Paints.Night, RectTransform.At(0, -66, 480, 48));
            return group;
        }
    }

    /// <summary>
    /// The component sits on the card and holds its own button, amount and flight, so a popup needs
    /// just this one reference. The flight comes from the caller, because it aims at the coin
    /// counter of that popup.
    /// </summary>
    internal static ReviveGift AddGift(SceneObject panel, UICurrencyCollect flight)
    {
        var card = panel.AddCard(542, 128, "card-yellow");
        var row = card.AddRow(96, 18);
        row.AddPicture("coin-pile", 88);
        var amount = row.AddTitle("+75", 44, 140);
        var video = row.AddVideoButton("Get", GiftPlacement, 200, 88);
        return card.Add<ReviveGift>(gift => (gift._button, gift._amount, gift._flight) = (video, amount, flight));
    }

    /// <summary>
    /// Coins and tokens are handed over as whole rewards, the picked things as object and count
    /// apart. The streak and the milestone are handed over by their cards, so that each can go
    /// together with its background.
    /// </summary>
    internal static LevelLosses AddLosses(SceneObject panel)
    {
        panel.AddText("You will lose:", 34);
        var goods = panel.AddRow(196, 24);
        var coins = goods.AddReward(card: "card-yellow");
        var picked = goods.AddReward(Chase.ChaseThemes.Candy.Collect, card: "card-blue");
        // The candy picture is only what the icon starts with; this component ties it to the
        // Collect picture of a chase theme.
        picked.Icon!.Object.Add<ChaseThemeImage>(image => image._spriteType = ChaseThemeSettings.ESpriteType.Collect);
        var tokens = goods.AddReward("flower-token", card: "card-green");
        var streak = panel.AddCard(542, 130, "card-purple");
        var bar = WinStreakBar.AddBar(streak, 2, 400);
        var milestone = panel.AddCard(542, 130, "card-blue");
        var progress = milestone.AddLevelBar(500);
        return panel.Add<LevelLosses>(lost =>
        {
            (lost._goldReward, lost._chaseParent, lost._chaseCount, lost._tokens) = (coins, picked.Object, picked._amount!, tokens);
            (lost._progressParent, lost._levelProgressBar) = (milestone, progress);
            // The animation is added to the card itself, so one reference serves both to play the
            // loss and to reach the card.
            lost._winStreakParent = streak.Add<WinStreakLoseAnimation>(run => (run._bar, run._duration) = (bar, 1.2f));
        });
    }

    /// <summary>Coins, and a video for one more hole.</summary>
    static (Button Coins, IAPRVButton Video) AddWays(SceneObject panel)
    {
        var ways = panel.AddRow(132, 22);
        var coins = ways.AddButton("250", icon: "coin", width: 270, height: 124).Invite();
        // Bind looks this up on the button and takes for granted that it is there, so it must be
        // added before a view is bound.
        coins.Object.Add<VsqPurchaseInfo>();
        var video = ways.AddVideoButton("+1 hole", Placement, 270, 124);
        return (coins, video);
    }

    /// <summary>What the coins do, below the price.</summary>
    static (SceneObject Box, SceneObject Broom) AddUses(Button coins)
    {
        ((RectTransform)coins.Object.Find("face")!.Transform)._anchoredPosition.Y += 13;
        // Both lines take the same place under the price, which was moved up by 13 to make room,
        // so only one of them can be read at a time.
        return (AddUse("+1 box"), AddUse("Empty holes"));

        SceneObject AddUse(string words) => coins.Object.AddHeadline(words, 27, Paint.Green.Edge(), RectTransform.At(0, -30, 236, 36)).Object;
    }

    /// <summary>
    /// Serves both popups, whose views are kinds of ReviveOfferPopup. Label and purchase info are
    /// taken from the coins button, so another button put in its place needs both.
    /// </summary>
    static void Bind(ReviveOfferPopup view, (Button Coins, IAPRVButton Video) ways)
    {
        (view._reviveUsingBox, view._reviveBoxLabel, view._boxRevivePurchaseInfo) = (ways.Coins, ways.Coins.Label(), ways.Coins.Object.Get<VsqPurchaseInfo>()!);
        view._addHoleRvButton = ways.Video;
    }
}
