/*
 * Stores a set in JSON as an array by way of a list, so duplicates in the text collapse on reading
 * and a null set is written as null.
 */
using Newtonsoft.Json;

namespace Kit;

/// <summary>A set as a list; null is an empty one.</summary>
public sealed class HashSetConverter<T> : JsonConverter<HashSet<T>>
{
    public override HashSet<T> ReadJson(
        JsonReader reader, Type objectType, HashSet<T>? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        [.. serializer.Deserialize<List<T>>(reader) ?? []];

    public override void WriteJson(JsonWriter writer, HashSet<T>? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value?.ToArray());
}
