/*
 * Plays the time server without a network: it gives the date that was set or the device's UTC
 * time, written like an HTTP "Date" header.
 */
using System.Globalization;

namespace Services;

/// <summary>Answers with the device's own time, unless a test sets another answer.</summary>
public sealed class LocalServerClock : LocalService, IServerClock
{
    const float LongestWait = 5f;

    public static LocalServerClock Current => App.Current.State<LocalServerClock>();

    public string? Date { get; set; }

    public async Task<string> AskDate()
    {
        // A longer delay ends as a timeout after five seconds, without trying Reach.
        if (Delay > LongestWait)
        {
            await Frames.RealSeconds(LongestWait);
            throw new ServiceException("The server took too long to answer.");
        }
        await Reach();
        // Only null falls back to the clock; an empty Date is given as it is, like an answer
        // without the header.
        return Date ?? App.Current.Clock.UtcNow.ToString("R", CultureInfo.InvariantCulture);
    }
}
