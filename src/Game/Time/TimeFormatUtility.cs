namespace Game;

public static class TimeFormatUtility
{
    /// <summary>The time left of an offer, in its largest units.</summary>
    public static string FormatLimitedTimeSeconds(long seconds) => seconds switch
    {
        < 1 => "0s",
        < 60 => $"{seconds}s",
        < 3_600 => $"{seconds / 60}m",
        < 86_400 => $"{seconds / 3_600}h {seconds % 3_600 / 60}m",
        _ => $"{seconds / 86_400}d {seconds % 86_400 / 3_600}h",
    };
}
