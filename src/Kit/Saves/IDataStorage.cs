using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>Keeps values of any kind by name.</summary>
public interface IDataStorage
{
    void Save<T>(string key, T value);

    [return: NotNullIfNotNull(nameof(defaultValue))]
    T? Load<T>(string key, T? defaultValue = default);

    bool HasKey(string key);
    void Delete(string key);
}
