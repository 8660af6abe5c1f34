/*
 * Fills the A/B test component with a parameter set, the sets of groups B and C, and the groups
 * named for each option; StartScenes passes Describe as the setup callback of GameABTestMgr.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>Which players get which variant of the game.</summary>
static class GameVariants
{
    public static void Describe(GameABTestMgr test)
    {
        test._parameters = new() { ["game_variant"] = "a" };
        test._groups = new()
        {
            [EABGroup.B] = new() { ["game_variant"] = "b" },
            [EABGroup.C] = new() { ["game_variant"] = "c" },
        };
        // Groups combine as flags: kFailConfirm names A and B, leaving out C.
        test._options = new()
        {
            [EGameOption.kEnableWinRewards] = EABGroup.Everythings,
            [EGameOption.kEnablePinchScale] = EABGroup.Everythings,
            [EGameOption.kDailyUI] = EABGroup.Everythings,
            [EGameOption.kFixLevelArea] = EABGroup.Everythings,
            [EGameOption.kFailConfirm] = EABGroup.A | EABGroup.B,
            [EGameOption.kShowBannerAd] = EABGroup.B,
            [EGameOption.kReplaceLevel2] = EABGroup.C,
        };
    }
}
