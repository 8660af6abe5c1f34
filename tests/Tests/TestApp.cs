using Services;

namespace Tests;

/// <summary>A fresh application without a window, stepped by hand, whose log a test can look into.</summary>
static class TestApp
{
    public static readonly DateTimeOffset Start = new(2030, 1, 7, 9, 0, 0, TimeSpan.Zero);

    public static App New(out List<JournalEntry> log, DateTimeOffset? start = null) => New(start, Into(out log));

    public static App New(DateTimeOffset? start = null, Action<JournalEntry>? log = null)
    {
        var folder = Path.Combine(Path.GetTempPath(), "player-" + Guid.NewGuid());
        var app = New(new AppOptions { DataFolder = folder, Log = log }, start);
        app.SetState(new PlayerFolder(folder));
        return app;
    }

    /// <summary>With a data folder that outlives it.</summary>
    public static App New(out List<JournalEntry> log, AppOptions options) =>
        New(options with { Log = Into(out log) }, null);

    static App New(AppOptions options, DateTimeOffset? start)
    {
        var app = new App(options with
        {
            TimeProvider = new ManualTime(start ?? Start),
            Seed = options.Seed ?? 1,
            Language = options.Language ?? "en",
            Network = options.Network ?? NetworkReach.Local,
            Browser = options.Browser ?? (static _ => { }),
        });
        // Only the remote settings that a test makes itself.
        app.SetState(new LocalConfig(folder: ""));
        return app;
    }

    /// <summary>Runs frames until a task is done, and gives its result.</summary>
    public static T Await<T>(this App app, Task<T> task)
    {
        Assert.True(app.RunUntil(() => task.IsCompleted));
        return task.GetAwaiter().GetResult();
    }

    static Action<JournalEntry> Into(out List<JournalEntry> log)
    {
        var entries = log = [];
        return entry =>
        {
            lock (entries)
                entries.Add(entry);
        };
    }

    /// <summary>Goes with its application.</summary>
    sealed class PlayerFolder(string path) : IDisposable
    {
        public void Dispose()
        {
            foreach (var folder in new[] { path, path + "-online" })
                if (Directory.Exists(folder))
                    Directory.Delete(folder, recursive: true);
        }
    }
}
