/*
 * Starts an app whose options carry a marker version, on which the start hook throws, and expects
 * that exception as the single log entry.
 */
namespace Tests;

public class JournalTests
{
    const string Faulty = "a version that can't start";

    [Fact]
    public void What_goes_wrong_before_the_first_scene_is_in_the_log()
    {
        using var app = TestApp.New(out var log, new AppOptions { Version = Faulty });
        Assert.Equal("no start", Assert.Single(log).Exception?.Message);
    }

    [StartHook]
    internal static void FailToStart()
    {
        if (App.Current.Options.Version == Faulty)
            throw new InvalidOperationException("no start");
    }
}
