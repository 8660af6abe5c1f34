/*
 * Keeps an object through SavedRecord, whose fallback function returns the one default instance
 * each time, not a new copy.
 */
using Runtime;

namespace Kit;

public sealed class PersistentObject<T>(string key, T defaultValue) : PersistentProperty<T>(key, defaultValue) where T : class
{
    protected override T OnRetrieveValue() => SavedRecord.Load(Key, () => DefaultValue);

    protected override void OnSaveValue(T value) => SavedRecord.Save(Key, value);
}
