namespace Kit;

/// <summary>The testers' panel, as the kit sees it. Most builds have none.</summary>
public interface IDebugPanel
{
    /// <summary>Adds a line that always shows the current value.</summary>
    void CreateStatus(string prefix, Func<object?> value);

    void CreateDebugButton(string label, Action action);

    void CreateConsoleMessage(object message, MessageType type);

    /// <summary>Tells the game's developers, at a glance, that they use the kit wrongly.</summary>
    void ShowBadIntegrationIndicator();
}
