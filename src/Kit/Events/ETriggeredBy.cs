/*
 * Tells apart what opened a window; only Custom keeps a caller's text.
 */
namespace Kit;

/// <summary>What opened a window.</summary>
public enum ETriggeredBy
{
    Empty,
    Trigger,
    WidgetClick,
    DeveloperApi,
    DirectWidget,
    LevelWon,
    Manual,
    Autospawn,
    AppOpened,
    Custom,
}
