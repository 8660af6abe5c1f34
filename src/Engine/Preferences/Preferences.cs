namespace Engine;

/// <summary>
/// Small values that outlive the program: switches, counters, saved records. Every change is on its way to the disk
/// when the call returns, so that a program killed at any moment loses nothing, and a power cut a second at most.
/// </summary>
public sealed class Preferences : IDisposable
{
    readonly Lock _lock = new();
    readonly Dictionary<string, PreferenceValue> _values = [];
    readonly List<(string Key, PreferenceValue Before)> _changes = [];
    readonly PreferenceFile _file;
    int _together;

    public Preferences() => _file = new(App.Current, _values);

    public static Preferences Current => App.Current.State<Preferences>();

    /// <summary>Why nothing of this run will be there at the next start, because a second copy of the program has the file or the disk is full; null otherwise.</summary>
    public string? Obstacle => _file.Obstacle;

    /// <summary>Why the latest changes aren't stored yet, the disk being full say; null when they are. Each change tries again, as does <see cref="CatchUp"/>.</summary>
    public string? Delay
    {
        get
        {
            lock (_lock)
                return _file.Delay;
        }
    }

    /// <summary>From now on there is a <see cref="Delay"/>. It's told on the thread that made the change.</summary>
    public event Action? Delayed;

    /// <summary>How often changes were taken back by <see cref="Together"/>. Whoever keeps a copy of a value reads it again then.</summary>
    public int Failures { get; private set; }

    public int GetInt(string key, int fallback = 0) =>
        Find(key) is { Kind: PreferenceKind.Whole } value ? value.Bits : fallback;

    public float GetFloat(string key, float fallback = 0f) =>
        Find(key) is { Kind: PreferenceKind.Real } value ? value.Real : fallback;

    public string GetText(string key, string fallback = "") =>
        Find(key) is { Kind: PreferenceKind.Text } value ? value.Text : fallback;

    public bool Has(string key) => Find(key).Kind != PreferenceKind.None;

    public void SetInt(string key, int value) => Change(key, PreferenceValue.Of(value));
    public void SetFloat(string key, float value) => Change(key, PreferenceValue.Of(value));

    public void SetText(string key, string value)
    {
        // It would stay among the changes that wait, and no other could be stored.
        ArgumentNullException.ThrowIfNull(value);
        Change(key, PreferenceValue.Of(value));
    }

    public void Delete(string key) => Change(key, default);

    public void DeleteAll() => Together(() =>
    {
        foreach (var key in _values.Keys.ToArray())
            Delete(key);
    });

    /// <summary>Stores all changes that the action makes as one: after a crash either all of them are there or none. If it throws, none is made.</summary>
    public void Together(Action action)
    {
        lock (_lock)
        {
            _together++;
            var kept = _changes.Count;
            try
            {
                action();
            }
            catch
            {
                Undo(kept);
                Failures++;
                throw;
            }
            finally
            {
                _together--;
                Store();
            }
        }
    }

    /// <summary>
    /// Brings all changes to the disk at once, so that a power cut loses none of them either; false when that fails. Who
    /// gives something for them elsewhere does this first.
    /// </summary>
    public bool Flush()
    {
        lock (_lock)
            return _file.IsComplete && _file.Flush();
    }

    /// <summary>Tries again to store what is missing; false when it still can't be.</summary>
    public bool CatchUp()
    {
        lock (_lock)
        {
            _file.CatchUp();
            return _file.Delay == null;
        }
    }

    public void Dispose()
    {
        lock (_lock)
            _file.Dispose();
    }

    PreferenceValue Find(string key)
    {
        lock (_lock)
            return _values.GetValueOrDefault(key);
    }

    void Change(string key, PreferenceValue value)
    {
        lock (_lock)
        {
            var before = _values.GetValueOrDefault(key);
            if (before == value)
                return;
            _changes.Add((key, before));
            Put(key, value);
            Store();
        }
    }

    void Put(string key, PreferenceValue value)
    {
        if (value.Kind == PreferenceKind.None)
            _values.Remove(key);
        else
            _values[key] = value;
    }

    void Undo(int kept)
    {
        for (var i = _changes.Count - 1; i >= kept; i--)
            Put(_changes[i].Key, _changes[i].Before);
        _changes.RemoveRange(kept, _changes.Count - kept);
    }

    void Store()
    {
        if (_together > 0 || _changes.Count == 0)
            return;
        var wasDelayed = _file.Delay != null;
        _file.Append(_changes);
        _changes.Clear();
        if (!wasDelayed && _file.Delay != null)
            Delayed?.Invoke();
    }
}
