using Kit;
using Runtime;

namespace Game;

/// <summary>Lets testers open the windows to which nothing in the game leads.</summary>
static class UnusedWindows
{
    [StartHook]
    internal static void AddLines() => DebugPanel.AddLines("Windows", static panel =>
    {
        foreach (var window in new[] { ShopMediator.s_view, CoffeeMediator.s_view, NoadsMediator.s_view })
            panel.CreateDebugButton("Open " + window.AssetName, () => UIManager.Instance.ShowUI(window));
    });
}
