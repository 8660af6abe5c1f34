using Newtonsoft.Json;
using Runtime;

namespace Toolbox;

/// <summary>Everything that is saved. The times are seconds since the start of the program.</summary>
public sealed class GlobalSave
{
    float _lastFlushTime;

    /// <summary>The version of the program that wrote it.</summary>
    public string BuildId { get; set; } = "";
    public int LevelId { get; set; }
    public List<SavedDataContainer> SaveObjects { get; set; } = [];

    /// <summary>How many seconds were played, up to the last flush.</summary>
    public float GameTime { get; set; }
    public DateTimeOffset LastExitTime { get; set; }

    /// <summary>Playing counts from now on.</summary>
    public void Init(float time) => _lastFlushTime = time;

    public float GameTimeAt(float time) => GameTime + time - _lastFlushTime;

    /// <summary>Takes over the live values of every object.</summary>
    public void Flush(float time)
    {
        (GameTime, _lastFlushTime) = (GameTimeAt(time), time);
        (BuildId, LastExitTime) = (App.Current.Options.Version, App.Current.Clock.UtcNow);
        foreach (var stored in SaveObjects)
            stored.Flush();
    }

    /// <summary>The one object of this hash, made at the first request; null when it was asked for as another kind before.</summary>
    /// <exception cref="JsonException">What is stored under the hash is no such object; the next request makes a new one.</exception>
    public T? GetSaveObject<T>(int hash) where T : class, ISaveObject, new()
    {
        var stored = SaveObjects.Find(item => item.Hash == hash);
        if (stored == null)
            SaveObjects.Add(stored = new() { Hash = hash });
        if (!stored.Restored)
            stored.Restore<T>();
        if (stored.SaveObject is not T)
            Log.Error($"[Save Controller]: {stored.SaveObject} is saved where {typeof(T)} is looked for.");
        return stored.SaveObject as T;
    }
}
