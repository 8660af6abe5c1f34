namespace Runtime;

/// <summary>
/// A feature's record under one key of the preferences. It never runs ahead of what is stored: it's read again when that has
/// changed, and when changes were taken back because one of them has failed.
/// </summary>
/// <param name="fallback">Makes the first one.</param>
/// <param name="prepare">Completes each record that was read or made.</param>
public sealed class StoredRecord<T>(string key, Func<T> fallback, Func<T, T>? prepare = null) where T : class
{
    string? _text;
    int _failures;
    T? _value;

    /// <summary>Whoever changes it in place calls <see cref="Save"/> before anybody else gets to act.</summary>
    public T Value
    {
        get
        {
            if (_value != null && ReferenceEquals(_text, Text) && _failures == Preferences.Current.Failures)
                return _value;
            var value = SavedRecord.Load(key, fallback);
            return Remember(prepare == null ? value : prepare(value));
        }
        set
        {
            SavedRecord.Save(key, value);
            Remember(value);
        }
    }

    public bool IsStored => Text != "";

    public void Save() => Value = Value;

    public void Delete() => Preferences.Current.Delete(key);

    string Text => Preferences.Current.GetText(key);

    T Remember(T value)
    {
        (_text, _failures, _value) = (Text, Preferences.Current.Failures, value);
        return value;
    }
}
