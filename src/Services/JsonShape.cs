using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Services;

/// <summary>A value of a JSON text, the type that it is read as, and the member that takes it or the list around it.</summary>
readonly record struct JsonPart(JToken Value, Type Kind, JsonProperty? Member = null)
{
    public bool IsEntry => Value.Parent is JArray;

    /// <summary>Nothing stands where the type promises something, or where a comma is too many.</summary>
    public bool IsGap => Value.Type == JTokenType.Undefined || (Value.Type == JTokenType.Null && !MayBeNull);

    bool MayBeNull => Kind == typeof(object) || Kind.IsAssignableTo(typeof(JToken)) || (IsEntry
        // Numbers mean something by their place: a list that lacks one can't be read.
        ? Kind.IsValueType || (Nullability?.ElementType ?? Nullability?.GenericTypeArguments.LastOrDefault())?.ReadState == NullabilityState.Nullable
        : Member != null && Nullability?.ReadState != NullabilityState.NotNull);

    NullabilityInfo? Nullability =>
        Member?.DeclaringType!.GetMember(Member.UnderlyingName!, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) switch
        {
            [PropertyInfo property] => new NullabilityInfoContext().Create(property),
            [FieldInfo variable] => new NullabilityInfoContext().Create(variable),
            _ => null,
        };
}

/// <summary>Finds its way through a JSON text by the type that it is read as.</summary>
static class JsonShape
{
    static readonly IContractResolver s_types = new JsonSerializer().ContractResolver;

    /// <summary>The values right below this one, but for those that nobody reads.</summary>
    public static IEnumerable<JsonPart> PartsOf(JsonPart whole) => (whole.Value, s_types.ResolveContract(whole.Kind)) switch
    {
        (JObject record, JsonObjectContract { Properties: var members }) =>
            from field in record.Properties()
            let member = members.GetClosestMatchProperty(field.Name)
            where member?.PropertyType != null
            select new JsonPart(field.Value, member.PropertyType!, member),
        (JObject map, JsonDictionaryContract { DictionaryValueType: { } kind }) => map.Properties().Select(entry => new JsonPart(entry.Value, kind)),
        (JArray list, JsonArrayContract { CollectionItemType: { } kind }) => list.Select(item => new JsonPart(item, kind, whole.Member)),
        _ => [],
    };

    /// <summary>Of the values right below one of this kind.</summary>
    public static IEnumerable<Type> KindsIn(Type whole) => s_types.ResolveContract(whole) switch
    {
        JsonObjectContract { Properties: var members } => members.Select(static member => member.PropertyType).OfType<Type>(),
        JsonDictionaryContract { DictionaryValueType: { } kind } => [kind],
        JsonArrayContract { CollectionItemType: { } kind } => [kind],
        _ => [],
    };

    /// <summary>Those below them too.</summary>
    public static IEnumerable<JsonPart> AllPartsOf(JsonPart whole) => PartsOf(whole).SelectMany(static part => AllPartsOf(part).Prepend(part));

    public static IEnumerable<JsonPart> FindGaps(JsonPart whole) => AllPartsOf(whole).Where(static part => part.IsGap);

    public static void Remove(JToken value) => (value.Parent is JProperty field ? field : value).Remove();
}
