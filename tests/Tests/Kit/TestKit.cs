using System.Diagnostics;
using Content;
using Kit;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

/// <summary>The live-operations kit, started from remote settings, at a time that a test sets and moves.</summary>
sealed class TestKit : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kit-");
    readonly List<DirectoryInfo> _rests = [];
    string _settings;
    readonly Action<QuorvinVireo>? _prepare;

    /// <param name="settings">A JSON map of the remote settings.</param>
    /// <param name="prepare">Registers features, rewards and prices before the start.</param>
    /// <param name="pack">Makes the templates that the kit is to find.</param>
    public TestKit(string settings = "{}", Action<QuorvinVireo>? prepare = null, DateTimeOffset? start = null, Action<Package>? pack = null)
    {
        (_settings, _prepare) = (settings, prepare);
        if (pack != null)
            Pack(pack);
        (App, Log) = Begin(start ?? TestApp.Start);
    }

    public App App { get; private set; }
    public QuorvinVireo Api => QuorvinVireo.Api;
    public List<JournalEntry> Log { get; private set; }
    public IEnumerable<string> Errors => Log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text);

    ManualTime Time => (ManualTime)App.Options.TimeProvider;

    /// <summary>Lets this time pass, with a tick of the kit at its end.</summary>
    public void Pass(TimeSpan time)
    {
        Time.Advance(time);
        App.Step(1.1f);
    }

    /// <summary>Ends the program and starts it again at once, with what it has stored.</summary>
    /// <param name="settings">Other remote settings than before.</param>
    /// <param name="rest">Of an earlier moment, by <see cref="TakeRest"/>.</param>
    public void Restart(string? settings = null, DirectoryInfo? rest = null)
    {
        _settings = settings ?? _settings;
        var now = Time.GetUtcNow();
        App.Dispose();
        if (rest != null)
        {
            _folder.Delete(recursive: true);
            _folder.Create();
            Copy(rest, _folder);
        }
        (App, Log) = Begin(now);
    }

    /// <summary>What the program would leave behind if it died now.</summary>
    public DirectoryInfo TakeRest()
    {
        var rest = Directory.CreateTempSubdirectory("kit-rest-");
        _rests.Add(rest);
        Copy(_folder, rest);
        return rest;
    }

    public void Dispose()
    {
        App.Dispose();
        foreach (var folder in _rests.Append(_folder))
            folder.Delete(recursive: true);
    }

    // .NET doesn't read what the program still holds.
    static void Copy(DirectoryInfo from, DirectoryInfo to)
    {
        using var copying = Process.Start("cp", ["-r", from.FullName + "/.", to.FullName]);
        copying.WaitForExit();
        Assert.Equal(0, copying.ExitCode);
    }

    void Pack(Action<Package> pack)
    {
        using var app = TestApp.New();
        var package = new Package();
        pack(package);
        package.Write(_folder.FullName, _folder.FullName);
    }

    (App, List<JournalEntry>) Begin(DateTimeOffset start)
    {
        var folder = _folder.FullName;
        var app = TestApp.New(out var log, new AppOptions { DataFolder = Path.Combine(folder, "player"), ContentFolder = folder, ContentServer = folder });
        ((ManualTime)app.Options.TimeProvider).Advance(start - TestApp.Start);
        // A test that wants them says so.
        foreach (var feature in new[] { EFeature.Shop, EFeature.Pass, EFeature.RateUS })
            LocalConfig.Current.Set(feature.ToToggleKey(), "false");
        foreach (var (key, value) in JObject.Parse(_settings))
            LocalConfig.Current.Set(key, value is JValue plain ? plain.ToString() : value!.ToString(Formatting.None));
        _prepare?.Invoke(Api);
        var starting = Api.Initialize();
        Assert.True(app.RunUntil(() => starting.IsCompleted));
        Assert.True(starting.IsCompletedSuccessfully, starting.Exception?.ToString());
        return (app, log);
    }
}
