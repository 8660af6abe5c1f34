using Kit;
using Runtime;

namespace Game;

/// <summary>Buttons for testers, which say in a toast what they have done.</summary>
static class TesterLines
{
    public const string Done = "Success";

    /// <param name="use">Gives what there is to say; null for nothing.</param>
    public static void Add(this IDebugPanel panel, string label, Func<string?> use) => panel.CreateDebugButton(label, () => Tell(use()));

    /// <param name="usual">The number that it takes until the tester writes another one.</param>
    /// <inheritdoc cref="Add(IDebugPanel, string, Func{string})"/>
    public static void Add(this IDebugPanel panel, string label, Func<int> usual, Func<int, string> use) =>
        panel.CreateNumberButton(label, usual, number => Tell(use(number)));

    /// <summary>A button for a live event, which isn't there before the game has begun.</summary>
    public static void AddFor<T>(this IDebugPanel panel, string label, Action<T> use) where T : class =>
        panel.Add(label, () => In<T>(feature =>
        {
            use(feature);
            return Done;
        }));

    /// <inheritdoc cref="AddFor{T}(IDebugPanel, string, Action{T})"/>
    public static void AddFor<T>(this IDebugPanel panel, string label, Func<int> usual, Func<T, int, string> use) where T : class =>
        panel.Add(label, usual, number => In<T>(feature => use(feature, number)));

    /// <summary>Closes the panel, and the settings from which it may have been opened.</summary>
    public static void ShowGame()
    {
        if (ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME, out var popups) && popups.IsPopupOpen(SettingsPopup.Address))
            popups.ClosePopupByType(SettingsPopup.Address);
        UIManager.Instance.CloseUI(BaseSettingMediator.s_view);
        DebugPanel.Instance?.CloseDebugWindow();
    }

    static string In<T>(Func<T, string> use) where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(EngagementFeaturesInstaller.SCOPE_NAME, out var feature) ? use(feature) : "Failed";

    static void Tell(string? text) => UIUtility.ShowToast(text);
}
