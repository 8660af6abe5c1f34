/*
 * Shows the time left as text, driven by a shared event that comes with each second. Refresh asks
 * the model for the time, cuts it to whole minutes or seconds, and writes the label only if the
 * result differs from the last one.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Counts down what is left of an event.</summary>
public sealed class BadgeTimerComponent : BadgeComponentView<BadgeTimerComponentModel>
{
    [Authored] internal SceneObject? _timerGO;
    [Authored] internal Text? _timerText;

    /// <summary>
    /// Null until the first Refresh, so that even a time of zero gets written.
    /// </summary>
    TimeSpan? _shown;

    /// <summary>The two largest units: "1d:05h", "2h:07m", "4m:09s".</summary>
    public static string Format(TimeSpan left) => left switch
    {
        _ when left <= TimeSpan.Zero => "0s",
        { Days: >= 1 } => string.Create(CultureInfo.InvariantCulture, $"{left.Days}d:{left.Hours:00}h"),
        { Hours: >= 1 } => string.Create(CultureInfo.InvariantCulture, $"{left.Hours}h:{left.Minutes:00}m"),
        _ => string.Create(CultureInfo.InvariantCulture, $"{left.Minutes}m:{left.Seconds:00}s"),
    };

    protected override void Follow(BadgeTimerComponentModel model)
    {
        _timerGO?.SetActive(true);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);
        Refresh();
    }

    /// <summary>
    /// The event doesn't belong to the badge, and would go on calling this part after its end.
    /// </summary>
    protected override void Leave(BadgeTimerComponentModel model) => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);

    void Refresh()
    {
        var left = _data!.GetTime();
        // For hours the same words come back each second.
        var unit = left >= TimeSpan.FromHours(1) ? TimeSpan.TicksPerMinute : TimeSpan.TicksPerSecond;
        // Whole-number division drops the rest: 2h 7m 45s becomes 2h 7m, and 4m 9.6s becomes 4m
        // 9s.
        var shown = new TimeSpan(left.Ticks / unit * unit);
        if (shown == _shown)
            return;
        _shown = shown;
        _timerText?.Value = Format(shown);
    }
}
