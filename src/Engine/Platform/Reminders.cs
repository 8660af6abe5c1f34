using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// The schedule of local notifications. A desktop has no service that keeps them for a closed program, so this one
/// keeps them with the player's data and shows them while the program runs. Whoever starts it needs none that came before.
/// </summary>
public sealed partial class Reminders
{
    const string Key = "engine.reminders";

    readonly App _app = App.Current;
    readonly List<Reminder> _scheduled;
    readonly List<Reminder> _shown = [];
    int _lastId;

    public Reminders()
    {
        _scheduled = Read();
        _lastId = _scheduled.Count == 0 ? 0 : _scheduled.Max(reminder => reminder.Id);
        _scheduled.RemoveAll(reminder => reminder.Due <= _app.Clock.UtcNow);
        _app.Loop.Add(Phase.Begin, ShowDue);
    }

    public static Reminders Current => App.Current.State<Reminders>();

    /// <summary>Does what takes long at the first one that is stored; for a worker.</summary>
    public static void Prepare() => _ = JsonSerializer.Serialize([new("", "", default)], StoredForm.Default.ListReminder);

    /// <summary>One is due now: whoever draws the system's banner shows it.</summary>
    public event Action<Reminder>? Showing;

    /// <summary>The player came into the program through one.</summary>
    public event Action<Reminder>? Opened;

    /// <summary>Whether the player allows them. A desktop doesn't ask; until it is allowed none is shown.</summary>
    public ReminderPermission Permission { get; set; } = ReminderPermission.Allowed;

    public IReadOnlyList<Reminder> Scheduled => _scheduled;

    /// <summary>Those that still lie in the system's list of notifications.</summary>
    public IReadOnlyList<Reminder> Shown => _shown;

    /// <summary>The one through which the player last came into the program.</summary>
    public Reminder? LastOpened { get; private set; }

    /// <summary>Schedules it and gives back its id.</summary>
    public int Schedule(Reminder reminder)
    {
        _scheduled.Add(reminder with { Id = ++_lastId });
        Store();
        return _lastId;
    }

    /// <summary>Takes it off the schedule, and out of the list if it was shown.</summary>
    public void Cancel(int id)
    {
        _shown.RemoveAll(reminder => reminder.Id == id);
        if (_scheduled.RemoveAll(reminder => reminder.Id == id) > 0)
            Store();
    }

    public void CancelScheduled()
    {
        _scheduled.Clear();
        Store();
    }

    public void ClearShown() => _shown.Clear();

    /// <summary>The player touched a shown one.</summary>
    public void Open(Reminder reminder)
    {
        LastOpened = reminder;
        _shown.Remove(reminder);
        Opened?.Invoke(reminder);
    }

    static List<Reminder> Read()
    {
        try
        {
            return [.. (JsonSerializer.Deserialize(Preferences.Current.GetText(Key, "[]"), StoredForm.Default.ListReminder) ?? []).OfType<Reminder>()];
        }
        catch (JsonException exception)
        {
            Journal.Warn($"The scheduled notifications can't be read and are dropped: {exception.Message}");
            return [];
        }
    }

    void Store() => Preferences.Current.SetText(Key, JsonSerializer.Serialize(_scheduled, StoredForm.Default.ListReminder));

    void ShowDue()
    {
        if (_scheduled.Count == 0 || Permission == ReminderPermission.Pending)
            return;
        var now = _app.Clock.UtcNow;
        for (var i = 0; i < _scheduled.Count; i++)
        {
            var reminder = _scheduled[i];
            if (reminder.Due > now)
                continue;
            _scheduled.RemoveAt(i--);
            Store();
            if (Permission == ReminderPermission.Denied || reminder.Until <= now)
                continue;
            _shown.Add(reminder);
            Showing?.Invoke(reminder);
        }
    }

    /// <summary>Written by the compiler: every start stores one, and to look through its class first would hold that up.</summary>
    [JsonSerializable(typeof(List<Reminder>))]
    sealed partial class StoredForm : JsonSerializerContext;
}
