/*
 * Keeps a bool as an integer in the preferences: true is stored as 1, and any number but 0 reads
 * as true.
 */
namespace Kit;

public sealed class PersistentBool(string key, bool defaultValue = false) : PersistentProperty<bool>(key, defaultValue)
{
    protected override bool OnRetrieveValue() => Preferences.Current.GetInt(Key, DefaultValue ? 1 : 0) != 0;

    protected override void OnSaveValue(bool value) => Preferences.Current.SetInt(Key, value ? 1 : 0);
}
