using Content;
using Game;

namespace Gallery;

/// <summary>Popups, shown by the system that shows them in the game.</summary>
static class PopupsPage
{
    static readonly RewardModel[] s_rewards =
    [
        new("coins", 1500), new("booster_hammer", 2), new("booster_limited_hole", 1), new("booster_clean", 1), new("booster_refresh", 3),
    ];

    /// <summary>Two over each other; the lower one is darkened until the upper one is closed.</summary>
    public static void Stacked(Stage stage) => Open(stage, Rewards("CoreGameplay/shop_reward_screen", 3), Rewards("CoreGameplay/WelcomeBackGiftPopup", 2));

    public static Action<Stage> WithRewards(string address, int count) => stage => Open(stage, Rewards(address, count));

    public static void Open(Stage stage, params PopupData[] popups) => WindowsPage.Open(stage, () =>
    {
        new Template("popups", PopupCanvas.Make()).Copy();
        ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME, out var system);
        foreach (var popup in popups)
            system!.ShowPopup(popup).Forget();
    });

    static RewardsPopupData Rewards(string address, int count) =>
        new(address, null, s_rewards[..count], new(RewardWidgets.Variants(), new AddressableRewardIconProvider()), new());
}
