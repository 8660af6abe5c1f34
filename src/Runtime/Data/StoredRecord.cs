using Runtime;

namespace Game;

/// <summary>A record of the player's under one key of the preferences, read again only when what is stored has changed.</summary>
sealed class StoredRecord<T>(string key, Func<T> fallback) where T : class
{
    string? _text;
    T? _value;

    /// <summary>Set anew, never changed in place: a change counts once it's stored.</summary>
    public T Value
    {
        get
        {
            if (_value == null || !ReferenceEquals(_text, Text))
                (_text, _value) = (Text, SavedRecord.Load(key, fallback));
            return _value;
        }
        set
        {
            SavedRecord.Save(key, value);
            (_text, _value) = (Text, value);
        }
    }

    public bool IsStored => Text != "";

    string Text => Preferences.Current.GetText(key);
}
