/*
 * Asks a public server for its date and makes it the reference of VireoTime, or takes the device's
 * clock when that fails. Both ways end in ApplyReferenceTime, so the lead of an earlier sync
 * doesn't stay. AskDate gives null for a failure that it has logged itself, which is why only
 * other unusable answers are logged by the caller.
 */
using System.Globalization;
using Services;

namespace Kit;

/// <summary>Sets the kit's clock by a public server, so that a wrong device clock moves no event.</summary>
public static class ServerTimeFetcher
{
    /// <summary>False when the device's own time has to do.</summary>
    public static async Task<bool> TrySyncServerTime()
    {
        var date = await AskDate();
        // The styles make the result UTC, which ApplyReferenceTime needs, as it subtracts the
        // device's UTC time from it.
        if (date != null && DateTime.TryParseExact(date, "R", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time))
        {
            VireoTime.ApplyReferenceTime(time);
            VireoLogger.Log(Text($"[ServerTimeFetcher] Server time synced (UTC): {VireoTime.Now:yyyy-MM-dd HH:mm:ss} UTC"));
            VireoLogger.Log(Text($"[ServerTimeFetcher] Local time at sync: {App.Current.Clock.ToLocal(new(VireoTime.Now)):yyyy-MM-dd HH:mm:ss zzz}"));
            return true;
        }
        if (date != null)
            VireoLogger.LogWarning(date == ""
                ? "[ServerTimeFetcher] Missing 'Date' header in server response"
                : $"[ServerTimeFetcher] Failed to parse server time: {date}");
        // This brings the lead back to about zero; the testers' offset is still added by
        // VireoTime.Now.
        VireoTime.ApplyReferenceTime(App.Current.Clock.UtcNow.UtcDateTime);
        return false;
    }

    static async Task<string?> AskDate()
    {
        try
        {
            return await Publisher.ServerClock.AskDate();
        }
        catch (ServiceException exception)
        {
            VireoLogger.LogWarning($"[ServerTimeFetcher] Failed to get time from server: {exception.Message}");
            return null;
        }
    }

    static string Text(FormattableString text) => FormattableString.Invariant(text);
}
