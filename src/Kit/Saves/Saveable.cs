using Runtime;

namespace Kit;

/// <summary>
/// A model with one saved record. It calls <see cref="Load"/> once, when its id is known, and <see cref="Save"/> after
/// each change that must last.
/// </summary>
public abstract class Saveable<T> where T : class, ISave, new()
{
    public event Action? SaveEvent;

    /// <summary>The name under which the record is stored.</summary>
    public abstract string SaveID { get; }

    public T SaveObject { get; set; } = new();

    public void Load() => SaveObject = SavedRecord.Load(SaveID, () => new T());

    /// <param name="sendOnSave">Whether <see cref="SaveEvent"/> tells of it.</param>
    public void Save(bool sendOnSave = true)
    {
        SavedRecord.Save(SaveID, SaveObject);
        SaveManager.Instance?.AddId(SaveID);
        if (sendOnSave)
            App.Current.Journal.Tell(SaveEvent, static listener => listener());
    }
}
