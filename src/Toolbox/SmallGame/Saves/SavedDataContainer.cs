using System.Runtime.Serialization;
using Newtonsoft.Json;
using Services;

namespace Toolbox;

/// <summary>A save object as it is stored, and once somebody has asked for it, the object itself.</summary>
public sealed class SavedDataContainer
{
    public int Hash { get; set; }
    public string Json { get; set; } = "";

    [IgnoreDataMember] public ISaveObject? SaveObject { get; set; }

    public bool Restored => SaveObject != null;

    public void Flush()
    {
        if (SaveObject == null)
            return;
        SaveObject.Flush();
        Json = JsonConvert.SerializeObject(SaveObject);
    }

    /// <exception cref="JsonException">What is stored is no such object. It's forgotten.</exception>
    public void Restore<T>() where T : class, ISaveObject, new()
    {
        var json = Json;
        Json = "";
        SaveObject = (json == "" ? null : StoredJson.Read<T>(json, out _)) ?? new T();
    }
}
