using Content;
using Game;

namespace Gallery;

/// <summary>Popups, shown by the system that shows them in the game.</summary>
static class PopupsPage
{
    /// <summary>Two over each other; the lower one is darkened until the upper one is closed.</summary>
    public static void Stacked(Stage stage) => Open(stage, popups =>
    {
        popups.ShowPopup(new("Gallery/lower")).Forget();
        popups.ShowPopup(new("Gallery/upper")).Forget();
    });

    public static void Open(Stage stage, Action<IPopupSystem> show) => WindowsPage.Open(stage, () =>
    {
        new Template("popups", PopupCanvas.Make()).Copy();
        ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME, out var popups);
        show(popups!);
    });
}
