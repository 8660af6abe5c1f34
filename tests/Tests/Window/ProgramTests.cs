/*
 * Runs the built program as a process of its own and judges it by its log, its picture on the
 * screen and its exit code. Start gives it an empty temporary folder as home, so each test meets
 * it as a new player would, and RealPlayer does the clicking and looking. Nothing tells the tests
 * when the program is ready, so they poll and click again until it answers or patience runs out.
 */
using System.Diagnostics;

namespace Tests;

/// <summary>The program as the player starts it, seen and touched from outside.</summary>
[Collection("One window at a time")]
public sealed class ProgramTests : IDisposable
{
    /// <summary>
    /// The limit for a whole wait, whereas s_answerTime is how long a single click may take to show
    /// before the next is tried.
    /// </summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(60);
    static readonly TimeSpan s_answerTime = TimeSpan.FromSeconds(15);

    readonly string _home = Directory.CreateTempSubdirectory("home-").FullName;

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Fact]
    public void A_new_player_brings_a_screw_into_its_box_with_a_click()
    {
        Assert.SkipWhen(Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 }, "There is no display.");
        using var program = Start();
        try
        {
            using var player = new RealPlayer();
            Assert.True(SpinWait.SpinUntil(() => HasLogged("Level Ready"), s_patience));
            // The box is watched and the screw clicked elsewhere, so a change in this area means
            // that something arrived there.
            var box = InWindow(player, 0.31f, 0.745f, 0.16f, 0.08f);
            player.MoveTo(InWindow(player, 0.5f, 0.312f, 0, 0).Min);

            // The board takes no clicks until it stands, which a slow machine takes its time for.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                // Taken anew for each try, once the box is still, so that movement from before the
                // click doesn't pass for an answer.
                var empty = StillPicture(player, box);
                player.Press();
                player.Release();
                return SpinWait.SpinUntil(() => !player.Look(box).SequenceEqual(empty), s_answerTime);
            }, s_patience));
        }
        finally
        {
            // The process must be gone before Dispose deletes the home that it writes to.
            program.Kill();
            program.WaitForExit();
        }
    }

    [Fact]
    public void A_copy_beside_an_open_game_says_so_and_ends()
    {
        Assert.SkipWhen(Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 }, "There is no display.");
        var player = Directory.CreateDirectory(Path.Combine(_home, "Toys and Screws"));
        // Plays the part of the open game: the file is held without sharing for as long as the
        // test runs, so the program can't open it as well.
        using var open = File.Open(Path.Combine(player.FullName, "preferences"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        using var program = Start();
        using var hand = new RealPlayer();
        hand.MoveTo(InWindow(hand, 0.5f, 0.924f, 0, 0).Min);

        Assert.True(SpinWait.SpinUntil(() =>
        {
            // The button is held for a moment and the program then gets half a second to end.
            // Until the window is up clicks go nowhere, hence the repeats.
            hand.Press();
            Thread.Sleep(100);
            hand.Release();
            return program.WaitForExit(500);
        }, s_patience));
        Assert.Equal(1, program.ExitCode);
    }

    Process Start()
    {
        // Both variables point to the temporary home, which keeps the program away from the real
        // user's data and lets HasLogged find its logs.
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Desktop"));
        (start.Environment["HOME"], start.Environment["XDG_DATA_HOME"]) = (_home, _home);
        return Process.Start(start)!;
    }

    bool HasLogged(string text)
    {
        // Slows the polling, as SpinUntil would otherwise read all the logs again without a pause.
        Thread.Sleep(100);
        return Directory.EnumerateFiles(_home, "*.log", SearchOption.AllDirectories).Any(path =>
        {
            // The program goes on writing there.
            using var file = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return file.ReadToEnd().Contains(text);
        });
    }

    /// <summary>What the player sees once nothing has moved there for a while.</summary>
    static nuint[] StillPicture(RealPlayer player, Rect area)
    {
        // Returns after about two seconds without a change: ten looks, 200 milliseconds apart. Any
        // difference starts the count again from the new picture.
        var seen = player.Look(area);
        for (var stillFor = 0; stillFor < 10; stillFor++)
        {
            Thread.Sleep(200);
            var now = player.Look(area);
            if (!now.SequenceEqual(seen))
                (seen, stillFor) = (now, 0);
        }
        return seen;
    }

    // A part of the window, in shares of it from the upper left. It opens in the middle of the screen.
    static Rect InWindow(RealPlayer player, float x, float y, float width, float height)
    {
        var size = new Vector2(540, 960);
        // On a screen of 1920 by 1080 the window starts at (690, 60), so the shares (0.5, 0.312)
        // give about (960, 359.5).
        var corner = (player.ScreenSize - size) / 2 + size * new Vector2(x, y);
        return new(corner.X, corner.Y, size.X * width, size.Y * height);
    }
}
