/*
 * Keeps text in the preferences as it is, whereas LocalKvStorage turns even a string into JSON
 * first.
 */
namespace Kit;

public sealed class PersistentString(string key, string defaultValue = "") : PersistentProperty<string>(key, defaultValue)
{
    protected override string OnRetrieveValue() => Preferences.Current.GetText(Key, DefaultValue);

    protected override void OnSaveValue(string value) => Preferences.Current.SetText(Key, value);
}
