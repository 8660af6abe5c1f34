/*
 * Packs the popups that show rewards and let the player take them: a plain one, one for each of
 * four chest colors, and those for the shop, for members and for a player who returns. Each is
 * built on a stage or a panel, and AddRewards then completes it with the holder, the button, the
 * view and the motion for leaving. What stands above the rewards must therefore be added before
 * that call.
 */
using Game;

namespace Content;

/// <summary>The popups that hand over rewards.</summary>
sealed class RewardPopups : IBundleAuthor
{
    /// <summary>The frame goes, and the rewards stay until each has gone its own way.</summary>
    const string Leave = "Leave";

    public void Pack(Package package)
    {
        var popup = WindowFrame.Popup("reward_screen");
        popup.AddRays(1300, Color.Hex("#FFDF8C").WithAlpha(0.75f));
        popup.AddConfetti();
        var stage = popup.AddStage(spacing: 64);
        stage.AddRibbon("Congratulations!", Paint.Gold);
        AddRewards<RewardsPopup>(package, "CoreGameplay/reward_screen", popup, stage, RewardWidgets.Shining, "Claim");

        // The color becomes part of the picture's name and of the address, so "red" needs the
        // sprite "chest-red-open" and gives "CoreGameplay/reward_screen_chest_red".
        foreach (var color in new[] { "green", "red", "blue", "purple" })
            AddChest(package, color);

        popup = WindowFrame.Popup("shop_reward_screen");
        popup.AddConfetti();
        stage = popup.AddPanel(picture: "panel-purple");
        stage.AddCrest("chest-gold-open");
        stage.AddRibbon("Thank you!", Paint.Purple);
        stage.AddText("All this is yours now:");
        AddRewards<RewardsPopup>(package, "CoreGameplay/shop_reward_screen", popup, stage, RewardWidgets.Cards, "Great!");

        popup = WindowFrame.Popup("vip_reward_screen");
        popup.AddConfetti();
        stage = popup.AddPanel(picture: "panel-purple");
        stage.AddCrest("crown", 230);
        stage.AddRibbon("Welcome, member!", Paint.Purple);
        var card = stage.AddPart("promises", 580, 236);
        card.Add<Image>(image => image._sprite = Art.Sprite("offer-gold"));
        card.Add<ColumnLayout>(column => column._childAlignment = Alignment.Center);
        var (promises, days, skips) = Membership.AddPromises(card);
        // The card is the frame of the promises, which were laid out inside it.
        promises._frame = card;
        stage.AddText("And all this is yours now:");
        AddRewards<MemberRewardsPopup>(package, "CoreGameplay/vip_reward_screen", popup, stage, RewardWidgets.Cards, "Great!", view => (view._promises, view._days, view._skips) = (promises, days, skips));

        popup = WindowFrame.Popup("WelcomeBackGiftPopup");
        popup.AddConfetti();
        stage = popup.AddPanel(picture: "panel-gold");
        stage.AddCrest("gift");
        stage.AddRibbon("Welcome back!");
        stage.AddText("We missed you! Here is a little something for the next levels.");
        AddRewards<WelcomeBackPopup>(package, "CoreGameplay/WelcomeBackGiftPopup", popup, stage, RewardWidgets.Cards, "Take it");
    }

    /// <summary>The rewards fly out of an open chest.</summary>
    static void AddChest(Package package, string color)
    {
        var popup = WindowFrame.Popup($"reward_screen_chest_{color}");
        popup.AddConfetti();
        var stage = popup.AddStage(spacing: 40);
        stage.AddRibbon("A chest for you!", Paint.Gold);
        var chest = stage.AddPrize($"chest-{color}-open", 320);
        // The chest's transform is the place from which the rewards appear; the other popups leave
        // it unset.
        AddRewards<RewardsPopup>(package, $"CoreGameplay/reward_screen_chest_{color}", popup, stage, RewardWidgets.Shining, "Claim", view => view._appearTransform = chest.Transform);
    }

    /// <summary>Makes a popup of what is built on the stage so far, with the rewards and a button that takes them.</summary>
    internal static void AddRewards<TView>(Package package, string address, SceneObject popup, SceneObject stage, string look, string answer, Action<TView>? more = null)
        where TView : RewardsPopup, new()
    {
        // Nothing below can be touched while the rewards are on their way.
        popup.Add<TouchArea>();
        // The fade of the panel in the Leave clip needs this group to act on.
        stage.Add<CanvasGroup>();
        // The shining look gets a holder with measures of its own, and the other looks get the
        // default one.
        var rewards = look == RewardWidgets.Shining ? stage.AddRewardsHolder(650, 200, 230) : stage.AddRewardsHolder();
        var claim = stage.AddButton(answer, width: 300, height: 116).Invite();
        package.AddPopup<TView>(address, popup, view =>
        {
            (view._rewardsHolder, view._rewardViewVariant, view._closeButton) = (rewards, look, claim);
            (view._disappearTriggerSimple, view._disappearTriggerA2b) = (Leave, Leave);
            // This runs last, so a caller's setup can replace what is set above.
            more?.Invoke(view);
        });
        // Only the panel fades, within a quarter of a second. The rewards can outlast it only if
        // they are no longer shown under the panel by then.
        var leave = new AnimationClip(Leave).Fade(WindowFrame.Panel, new(0, 1), new(0.25f, 0)).KeepRest();
        // Popups without rays have no such child, and a track for it would have no target.
        if (popup.Find(Festivity.Light) != null)
            leave.Fade(Festivity.Light, new(0, 1), new(0.25f, 0));
        // This must follow AddPopup, which exchanges the controller shared by popups for one made
        // for this popup. Added earlier, the trigger would land on the shared controller and be
        // missing here.
        popup.Get<Animator>()!._controller!.On(Leave, leave);
    }
}
