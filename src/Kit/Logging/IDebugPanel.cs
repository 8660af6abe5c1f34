namespace Kit;

/// <summary>The testers' panel, as the kit sees it. Most builds have none.</summary>
public interface IDebugPanel
{
    /// <summary>Begins a section, or goes on with it: what is added next belongs there.</summary>
    void CreateSection(string title);

    /// <summary>Adds a line that always shows the current value.</summary>
    void CreateStatus(string prefix, Func<object?> value);

    void CreateDebugButton(string label, Action action);

    /// <summary>Adds a button with a field for a whole number.</summary>
    /// <param name="usual">What it takes while the field is empty.</param>
    void CreateNumberButton(string label, Func<int> usual, Action<int> action);

    void CreateConsoleMessage(object message, MessageType type);

    /// <summary>Tells the game's developers, at a glance, that they use the kit wrongly.</summary>
    void ShowBadIntegrationIndicator();

    /// <summary>Shows a feature's own window over the panel: the same one each time.</summary>
    void OpenCustomWindow(Template window);

    void OpenDebugWindow();
    void CloseDebugWindow();
}
