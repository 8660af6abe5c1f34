using Runtime;

namespace Kit;

/// <summary>
/// A model with one saved record. It calls <see cref="Load"/> once, when its id is known, and <see cref="Save"/> after
/// each change that must last.
/// </summary>
public abstract class Saveable<T> : ISaveable where T : class, ISave, new()
{
    StoredRecord<T>? _stored;

    /// <summary>One that was never saved; it goes before what is stored.</summary>
    T? _unsaved;

    public event Action? SaveEvent;

    /// <summary>The name under which the record is stored.</summary>
    public abstract string SaveID { get; }

    public T SaveObject
    {
        get => _unsaved ?? _stored?.Value ?? (_unsaved = new());
        set => _unsaved = value;
    }

    public void Detach() => _unsaved = SaveObject;

    public void Load()
    {
        // Nothing was stored, and nothing is damaged.
        if (Preferences.Current.GetText(SaveID) == "null")
            Preferences.Current.Delete(SaveID);
        (_stored, _unsaved) = (new(SaveID, static () => new()), null);
    }

    /// <param name="sendOnSave">Whether <see cref="SaveEvent"/> tells of it.</param>
    public void Save(bool sendOnSave = true)
    {
        var save = SaveObject;
        (_stored ??= new(SaveID, static () => new())).Value = save;
        _unsaved = null;
        SaveManager.Instance?.AddId(SaveID, this);
        if (sendOnSave)
            App.Current.Journal.Tell(SaveEvent, static listener => listener());
    }
}
