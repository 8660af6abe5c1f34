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
        popup.AddRays(1500);
        popup.AddConfetti();
        var stage = popup.AddStage();
        stage.AddRibbon("Congratulations!", Paint.Gold);
        AddRewards(package, "CoreGameplay/reward_screen", popup, stage, RewardWidgets.Shining, "Claim");

        popup = WindowFrame.Popup("shop_reward_screen");
        popup.AddConfetti();
        stage = popup.AddPanel(picture: "panel-purple");
        stage.AddCrest("chest-gold-open");
        stage.AddRibbon("Thank you!", Paint.Purple);
        stage.AddText("All this is yours now:");
        AddRewards(package, "CoreGameplay/shop_reward_screen", popup, stage, RewardWidgets.Cards, "Great!");
    }

    static void AddRewards(Package package, string address, SceneObject popup, SceneObject stage, string look, string answer)
    {
        stage.Add<CanvasGroup>();
        var rewards = stage.AddRewardsHolder();
        var claim = stage.AddButton(answer, width: 300, height: 116).Invite();
        package.AddPopup<RewardsPopup>(address, popup, view =>
        {
            (view._rewardsHolder, view._rewardViewVariant, view._closeButton) = (rewards, look, claim);
            (view._disappearTriggerSimple, view._disappearTriggerA2b) = (Leave, Leave);
        });
        popup.Get<Animator>()!._controller!.On(Leave, new AnimationClip(Leave).Fade(WindowFrame.Panel, new(0, 1), new(0.25f, 0)).KeepRest());
    }
}
