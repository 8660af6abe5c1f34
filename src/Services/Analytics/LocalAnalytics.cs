/*
 * Turns events into lines of JSON and appends them to a file in the background. RecordCustomEvent
 * serialises on the caller's thread and puts the text into _unwritten, from which Write takes it
 * on a worker thread; _file lets one writer at a time at the file. Start only leads to IsReady and
 * BecameReady after Delay, and events are recorded before that too. Dispose writes what is left
 * before it returns.
 */
using System.Collections.Concurrent;
using Newtonsoft.Json;

namespace Services;

/// <summary>Writes the events into a file in the data folder, one JSON record a line. Nothing leaves the device.</summary>
public sealed class LocalAnalytics : IAnalytics, IDisposable
{
    const long LargestFile = 4 << 20;

    readonly Dictionary<string, object> _predefined = [];
    readonly ConcurrentQueue<string> _unwritten = new();
    readonly App _app = App.Current;
    readonly Lock _file = new();
    bool _isStarted;

    public static LocalAnalytics Current => App.Current.State<LocalAnalytics>();

    /// <summary>A second one, with ".old" at its end, holds what was before when it grew too large.</summary>
    public string EventFile => Path.Combine(_app.Options.DataFolder, "events.log");

    /// <summary>Seconds until it's ready and until a report has arrived, with a network or without; infinite for never.</summary>
    public float Delay { get; set; } = 0.2f;

    public event Action? BecameReady;
    public event Action? Recording;
    public event Action<string, IReadOnlyDictionary<string, object?>>? Recorded;

    public bool IsReady { get; private set; }
    public string UserId => Device.Current.Id;

    public IReadOnlyDictionary<string, object> PredefinedParams => _predefined;

    public void Start()
    {
        if (_isStarted)
            return;
        _isStarted = true;
        Later(() =>
        {
            IsReady = true;
            BecameReady?.Invoke();
        }).Forget();
    }

    public void SetPredefinedParam(string name, object value) => _predefined[name] = value;

    public void SetResourceData(GameResource resource, int amount) => _predefined[resource.ToString()] = amount;

    public void RecordCustomEvent(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        // Listeners run first, so that the values they set with SetPredefinedParam still go into
        // this record.
        Recording?.Invoke();
        // Serialised at once, so later changes to _predefined or parameters leave the record as it
        // was.
        _unwritten.Enqueue(JsonConvert.SerializeObject(new { time = _app.Clock.LocalNow, name, parameters, predefined = _predefined }));
        Recorded?.Invoke(name, parameters);
        // Only a record alone in the queue starts a writer; its loop also takes those that join
        // meanwhile, so a burst can share one opening of the file.
        if (_unwritten.Count == 1)
            Task.Run(Write);
    }

    public void ReportLevel(LevelMilestone milestone, int level, Action? received = null, string text = "")
    {
        // Completed becomes level_completed; the invariant form keeps the name the same whatever
        // the system's language.
        RecordCustomEvent($"level_{milestone.ToString().ToLowerInvariant()}", new Dictionary<string, object?> { ["level"] = level, ["text"] = text });
        if (received != null)
            Later(received).Forget();
    }

    public void Dispose() => Write();

    async Task Later(Action action)
    {
        await Frames.RealSeconds(Delay);
        action();
    }

    void Write()
    {
        lock (_file)
        {
            if (_unwritten.IsEmpty)
                return;
            try
            {
                var file = new FileInfo(EventFile);
                file.Directory!.Create();
                // The size is checked only before opening, so one batch may carry the file past
                // 4,194,304 bytes; the next writer then moves it away.
                if (file is { Exists: true, Length: > LargestFile })
                    file.MoveTo(file.FullName + ".old", overwrite: true);
                using var writer = new StreamWriter(EventFile, append: true);
                while (_unwritten.TryDequeue(out var record))
                    writer.WriteLine(record);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Records left here would keep the count above one for later events, and none of
                // those would start a writer again.
                _unwritten.Clear();
                _app.Journal.Write(JournalLevel.Warning, $"Events are lost: {exception.Message}");
            }
        }
    }
}
