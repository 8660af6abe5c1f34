/*
 * Checks the log in both places where lines arrive, the journal of the test app and a file in the
 * folder given to Log.Init, with lines from parallel workers and with a disk that takes nothing.
 */
using Runtime;

namespace Tests;

public class LogTests
{
    [Fact]
    public void Lines_of_a_day_follow_each_other_in_one_file_also_from_workers()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        for (var run = 0; run < 2; run++)
        {
            using var app = TestApp.New(out var journal);
            Log.Init(folder);
            Log.Info("first", "second");
            Parallel.For(0, 50, i => Log.ErrorFormat("{0}-{1}", run, i));
            Log.Exception("only in the file");
            // One entry stands before the Info line, then come 1 + 50; the Exception line is
            // missing here.
            Assert.Equal(52, journal.Count);
            Assert.Equal("[INFO 09:00:00.000] first   second", journal[1].Text);
        }

        var lines = File.ReadAllLines(Path.Combine(folder, "KEM-2030-01-07.log"));
        Directory.Delete(folder, true);
        // A run adds 1 + 50 + 1 = 52 lines, and the second run appends to the first: 104.
        Assert.Equal(104, lines.Length);
        Assert.All(lines, line => Assert.Matches(@"^\[(INFO|ERROR|Exception) 09:00:00\.000\] \S", line));
    }

    [Fact]
    public void A_full_disk_stops_nobody()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "This system has no disk that is always full.");
        using var app = TestApp.New(out var journal);
        var folder = Directory.CreateDirectory(app.Options.DataFolder).FullName;
        File.CreateSymbolicLink(Path.Combine(folder, "KEM-2030-01-07.log"), "/dev/full");
        Log.Init(folder);
        Log.Info("first");
        Log.Info("second");
        Assert.EndsWith("second", journal[^1].Text);
    }
}
