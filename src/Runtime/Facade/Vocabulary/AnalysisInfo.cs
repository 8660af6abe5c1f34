namespace Runtime;

/// <summary>The events of a level that are reported, and the channel they are reported for.</summary>
public static class AnalysisInfo
{
    public const string EVT_START_LV = "event_start_level";
    public const string EVT_PASS_LV = "event_pass_level";
    public const string EVT_FAILED_LV = "event_failed_level";
    public const string CHANNEL = "1";
}
