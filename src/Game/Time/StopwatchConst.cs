namespace Game;

/// <summary>The names of the stopwatches that time the start of the game.</summary>
public static class StopwatchConst
{
    public const string TOTAL_STARTUP = "total_startup";
    public const string AUTH_DURATION = "auth_duration";
    public const string VSQ_ANALYTICS_MANAGER = "vsq_analytics";
    public const string TOTAL_SYSTEM_BEGIN = "systems_begin";
    public const string FETCH_INITIAL_LEVEL_CONTENT = "level_content_initial";
}
