using Kit;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

/// <summary>The live-operations kit, started from remote settings, at a time that a test sets and moves.</summary>
sealed class TestKit : IDisposable
{
    /// <param name="settings">A JSON map of the remote settings.</param>
    /// <param name="prepare">Registers features, rewards and prices before the start.</param>
    public TestKit(string settings = "{}", Action<QuorvinVireo>? prepare = null, DateTimeOffset? start = null)
    {
        App = TestApp.New(out var log, start);
        Log = log;
        foreach (var (key, value) in JObject.Parse(settings))
            LocalConfig.Current.Set(key, value is JValue plain ? plain.ToString() : value!.ToString(Formatting.None));
        prepare?.Invoke(Api);
        var starting = Api.Initialize();
        Assert.True(App.RunUntil(() => starting.IsCompleted));
        Assert.True(starting.IsCompletedSuccessfully, starting.Exception?.ToString());
    }

    public App App { get; }
    public QuorvinVireo Api => QuorvinVireo.Api;
    public List<JournalEntry> Log { get; }
    public IEnumerable<string> Errors => Log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text);

    /// <summary>Lets this time pass, with a tick of the kit at its end.</summary>
    public void Pass(TimeSpan time)
    {
        ((ManualTime)App.Options.TimeProvider).Advance(time);
        App.Step(1f);
    }

    public void Dispose() => App.Dispose();
}
