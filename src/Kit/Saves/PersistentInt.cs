/*
 * Keeps an integer directly in the preferences, handing the default along with each read instead
 * of storing it.
 */
namespace Kit;

public sealed class PersistentInt(string key, int defaultValue = 0) : PersistentProperty<int>(key, defaultValue)
{
    protected override int OnRetrieveValue() => Preferences.Current.GetInt(Key, DefaultValue);

    protected override void OnSaveValue(int value) => Preferences.Current.SetInt(Key, value);
}
