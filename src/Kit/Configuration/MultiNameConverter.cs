/*
 * Maps the annotated properties of a record to JSON through one table of properties and names that
 * reading and writing share. ReadJson loads the whole value as a tree before Read fills a new
 * record, because a value may stand under either name. Properties without the attribute are
 * neither read nor written.
 */
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kit;

/// <summary>Reads records whose values were renamed, by <see cref="JsonAliasesAttribute"/>, and writes the new names.</summary>
public sealed class MultiNameConverter<T> : JsonConverter<T> where T : class, new()
{
    /// <summary>
    /// Being static in a generic type, the table is built by reflection once for each T.
    /// </summary>
    static readonly (PropertyInfo Property, JsonAliasesAttribute Names)[] s_values =
    [
        .. typeof(T).GetProperties()
            .Select(property => (property, property.GetCustomAttribute<JsonAliasesAttribute>()!))
            .Where(value => value.Item2 != null),
    ];

    public override T? ReadJson(JsonReader reader, Type objectType, T? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Taken before the load, which moves the reader to the end of the value.
        var path = reader.Path;
        var token = JToken.Load(reader);
        if (token.Type == JTokenType.Null)
            return null;
        if (token is not JObject source)
            throw new JsonSerializationException($"{objectType.Name} can't be read from {token.Type}.", path, 0, 0, null);
        try
        {
            return Read(source, serializer);
        }
        catch (JsonException exception)
        {
            // The reader of the whole looks there for what to leave out.
            throw new JsonSerializationException(exception.Message, path, 0, 0, exception);
        }
    }

    public override void WriteJson(JsonWriter writer, T? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        foreach (var (property, names) in s_values)
        {
            writer.WritePropertyName(names.NewName);
            serializer.Serialize(writer, property.GetValue(value));
        }
        writer.WriteEndObject();
    }

    static T Read(JObject source, JsonSerializer serializer)
    {
        var record = new T();
        // The new name wins if both are there. An explicit JSON null counts as found and hides the
        // old name, while a value under neither name keeps what the constructor gave it.
        foreach (var (property, names) in s_values)
            if ((Find(source, names.NewName) ?? Find(source, names.OldName)) is { } value)
                property.SetValue(record, value.ToObject(property.PropertyType, serializer));
        return record;
    }

    static JToken? Find(JObject source, string name) => source.GetValue(name, StringComparison.OrdinalIgnoreCase);
}
