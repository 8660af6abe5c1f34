/*
 * Builds the popup for gifts from the support and files it under its own theme. The panel carries
 * a bundle view that gets the holder and the template for rewards, and the window's view gets that
 * bundle view together with the texts and buttons.
 */
using Game;
using Kit;

namespace Content;

/// <summary>Hands over what the support has given a player.</summary>
sealed class SupportGiftWindow : IBundleAuthor
{
    public void Pack(Package package) => OfferWindows.Add(package, "customersupport-default", "window", Window());

    static SceneObject Window()
    {
        var window = WindowFrame.Popup("support gift");
        // The backdrop becomes a second way out beside the close button, and the view is given
        // both.
        var exit = window.AddBackdrop().MakeExit();
        window.AddConfetti();
        var panel = window.AddPanel(picture: "panel-gold");
        panel.AddCrest("gift");
        var title = panel.AddRibbon("");
        var words = panel.AddText("", 34, 540);
        var rewards = panel.AddRewardsHolder();
        var claim = panel.AddButton("Claim", width: 300, height: 116).Invite();
        var close = panel.AddClose();
        // While the server is asked they only take no clicks.
        claim._greysOut = close._greysOut = false;
        // Must come before the window's view, which takes the result. The variants have to contain
        // Cards, as the result is used without a check for null.
        var bundle = panel.Add<TandrelCustomerSupportBundleView>(view =>
            (view._rewardsParent, view._baseRewardViewTemplate) = (rewards, RewardWidgets.Variants().GetRewardViewPrefab(RewardWidgets.Cards)!));
        window.Add<CustomerSupportWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._closeButton, view._backgroundClose) = ([title], [words], close, exit);
            (view._bundleView, view._claimButton) = (bundle, claim);
        });
        return window;
    }
}
