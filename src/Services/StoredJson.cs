using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Services;

/// <summary>
/// Reads stored JSON into records. A null where their types promise something is left out, so that nobody who uses a
/// record has to expect one.
/// </summary>
public static class StoredJson
{
    // What looks like a date stays the text that it is.
    static readonly JsonSerializerSettings s_reading = new() { DateParseHandling = DateParseHandling.None };

    /// <param name="gaps">Where such nulls were, like "tasks[2]"; empty when there were none.</param>
    /// <exception cref="JsonException">The text is none of this kind.</exception>
    public static T? Read<T>(string text, out string gaps) where T : class?
    {
        gaps = "";
        if (!text.Contains("null", StringComparison.Ordinal) || JsonConvert.DeserializeObject<JToken>(text, s_reading) is not { } stored)
            return JsonConvert.DeserializeObject<T>(text, s_reading);
        var serializer = JsonSerializer.Create(s_reading);
        var found = new List<JToken>();
        Search(stored, typeof(T), serializer.ContractResolver, found);
        gaps = string.Join(", ", found.Select(static gap => gap.Path));
        foreach (var gap in found)
            (gap.Parent is JProperty field ? field : gap).Remove();
        return stored.ToObject<T>(serializer);
    }

    static void Search(JToken stored, Type type, IContractResolver types, List<JToken> found)
    {
        switch (stored, types.ResolveContract(type))
        {
            case (JObject record, JsonObjectContract { Properties: var members }):
                foreach (var field in record.Properties())
                    if (members.GetClosestMatchProperty(field.Name) is { PropertyType: { } kind } member)
                        Visit(field.Value, kind, MayBeNull(member));
                break;
            case (JObject map, JsonDictionaryContract { DictionaryValueType: { } kind }):
                foreach (var entry in map.Properties())
                    Visit(entry.Value, kind, IsAnything(kind));
                break;
            case (JArray list, JsonArrayContract { CollectionItemType: { } kind }):
                // Numbers mean something by their place: a list that lacks one can't be read.
                foreach (var item in list)
                    Visit(item, kind, kind.IsValueType || IsAnything(kind));
                break;
        }

        void Visit(JToken value, Type kind, bool mayBeNull)
        {
            if (value.Type != JTokenType.Null)
                Search(value, kind, types, found);
            else if (!mayBeNull)
                found.Add(value);
        }
    }

    static bool IsAnything(Type type) => type == typeof(object) || type.IsAssignableTo(typeof(JToken));

    static bool MayBeNull(JsonProperty member) =>
        member.DeclaringType!.GetMember(member.UnderlyingName!, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) switch
        {
            [PropertyInfo property] => new NullabilityInfoContext().Create(property).ReadState != NullabilityState.NotNull,
            [FieldInfo field] => new NullabilityInfoContext().Create(field).ReadState != NullabilityState.NotNull,
            _ => true,
        };
}
