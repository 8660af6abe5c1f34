/*
 * Keeps a float directly in the preferences, handing the default along with each read instead of
 * storing it.
 */
namespace Kit;

public sealed class PersistentFloat(string key, float defaultValue = 0f) : PersistentProperty<float>(key, defaultValue)
{
    protected override float OnRetrieveValue() => Preferences.Current.GetFloat(Key, DefaultValue);

    protected override void OnSaveValue(float value) => Preferences.Current.SetFloat(Key, value);
}
