namespace Tests;

/// <summary>A fresh application without a window, stepped by hand, whose log a test can look into.</summary>
static class TestApp
{
    public static readonly DateTimeOffset Start = new(2030, 1, 7, 9, 0, 0, TimeSpan.Zero);

    public static App New(out List<JournalEntry> log, DateTimeOffset? start = null)
    {
        var app = New(start);
        var entries = log = [];
        app.Journal.Written += entry =>
        {
            lock (entries)
                entries.Add(entry);
        };
        return app;
    }

    public static App New(DateTimeOffset? start = null)
    {
        var folder = Path.Combine(Path.GetTempPath(), "player-" + Guid.NewGuid());
        var app = new App(new() { TimeProvider = new ManualTime(start ?? Start), Seed = 1, DataFolder = folder });
        app.SetState(new PlayerFolder(folder));
        return app;
    }

    /// <summary>Goes with its application.</summary>
    sealed class PlayerFolder(string path) : IDisposable
    {
        public void Dispose()
        {
            if (Directory.Exists(path))
                Directory.Delete(path, recursive: true);
        }
    }
}
