using Content;
using Game;
using Runtime;

namespace Gallery;

/// <summary>A chest that comes in, and again after it has been opened.</summary>
static class BoxPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Page("box");
        window.AddBackdrop();
        window.AddOpeningBox();
        var box = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer)).GetInChildren<UIOpenBox>(includeInactive: true)!;
        Show();

        void Show() => box.Show(true, [new(ERewardType.kGold, 250), new(ERewardType.kPropAddHole, 2), new(ERewardType.kPropCleanScrews, 1)], () => Motion.After(0.4f, Show));
    });
}
