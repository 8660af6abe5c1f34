using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Kit;

/// <summary>Keeps them on this device. A text that can't be read fails its reader.</summary>
public sealed class LocalKvStorage : IDataStorage
{
    public void Save<T>(string key, T value) => Preferences.Current.SetText(key, JsonConvert.SerializeObject(value));

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public T? Load<T>(string key, T? defaultValue = default) =>
        HasKey(key) ? JsonConvert.DeserializeObject<T>(Preferences.Current.GetText(key))! : defaultValue;

    public bool HasKey(string key) => Preferences.Current.Has(key);

    public void Delete(string key) => Preferences.Current.Delete(key);
}
