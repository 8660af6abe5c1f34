using Content.ConfigTables;
using Game;
using Runtime;

namespace Tests;

/// <summary>Somebody who plays the game as it ships, closes it and comes back later.</summary>
sealed class TestPlayer : IDisposable
{
    static readonly Lazy<byte[]> s_config = new(ConfigDatabase.Write);

    readonly string _folder;
    DateTimeOffset _now = TestApp.Start;
    App _app;

    public TestPlayer() : this(Directory.CreateTempSubdirectory("player-").FullName) { }

    /// <summary>Goes on with what lies in a folder, and takes the folder along at the end.</summary>
    public TestPlayer(string folder)
    {
        _folder = folder;
        _app = Start();
    }

    public static GameData Data => GameData.Instance;

    public List<JournalEntry> Log { get; private set; } = [];

    public IEnumerable<string> Errors => Log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text);

    /// <summary>Writes the game's configuration and opens it.</summary>
    public static string OpenConfig(string folder)
    {
        var path = Path.Combine(folder, "config.db");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, s_config.Value);
        DataSqlite.Init(path);
        return path;
    }

    public void Wait(TimeSpan time) => ((ManualTime)_app.Options.TimeProvider).Set(_now += time);

    public void Run(float seconds) => _app.Run(seconds);

    public void ComeBack(TimeSpan after = default)
    {
        _app.Dispose();
        _now += after;
        _app = Start();
    }

    public void Dispose()
    {
        _app.Dispose();
        Directory.Delete(_folder, recursive: true);
        if (Directory.Exists(_folder + "-online"))
            Directory.Delete(_folder + "-online", recursive: true);
    }

    App Start()
    {
        var app = TestApp.New(out var log, new AppOptions { DataFolder = _folder });
        Log = log;
        ((ManualTime)app.Options.TimeProvider).Set(_now);
        OpenConfig(_folder);
        return app;
    }
}
