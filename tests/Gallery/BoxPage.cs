using Game;

namespace Gallery;

/// <summary>The prize of a race, then the chests of a week.</summary>
static class BoxPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        OpenBoxMediator.Show(2, [new(ERewardType.kGold, 250), new(ERewardType.kPropAddHole, 2), new(ERewardType.kPropCleanScrews, 1), new(ERewardType.kPropRefreshScrews, 1)], rank: 1);
        OpenBoxMediator.Show(1, [new(ERewardType.kGold, 150)]);
        OpenBoxMediator.Show(3, [new(ERewardType.kGold, 600), new(ERewardType.kPropAddHole, 2)]);
    });
}
