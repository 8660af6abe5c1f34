using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Services;

/// <summary>
/// Reads what people set by hand, so that a slip costs only itself. An entry of a list that can't be read is left out; any
/// other value is the one that the game came with or, where it came with none, the usual one. The log names each.
/// </summary>
public static class SettingJson
{
    /// <summary>Whoever writes a larger number means "never" or "without end". So many days still lie in the calendar.</summary>
    public const int LargestNumber = 2_800_000;

    static readonly JsonSerializer s_plain = JsonSerializer.Create(new() { DateParseHandling = DateParseHandling.None });

    /// <summary>Gets to know these kinds of records, which holds up the first one that is read or written; for a worker.</summary>
    public static void Prepare(params IEnumerable<Type> kinds)
    {
        var known = new HashSet<Type>();
        var waiting = new Stack<Type>(kinds);
        while (waiting.TryPop(out var kind))
            if (known.Add(kind))
                foreach (var part in JsonShape.KindsIn(kind))
                    waiting.Push(part);
    }

    /// <summary>Null for an empty text, and for one that is nothing of this kind at all.</summary>
    /// <inheritdoc cref="Read"/>
    public static T? TryRead<T>(string text, string key, Func<string?>? shipped = null) where T : class?
    {
        try
        {
            return text == "" ? null : Read<T>(text, key, shipped);
        }
        catch (JsonException exception)
        {
            Journal.Error($"The setting '{key}' can't be read: {exception.Message}");
            return null;
        }
    }

    /// <param name="key">The name of the setting, for the log.</param>
    /// <param name="shipped">Finds the same setting as the game came with it, when there was a slip.</param>
    /// <exception cref="JsonException">The text is nothing of this kind at all.</exception>
    public static T? Read<T>(string text, string key, Func<string?>? shipped = null, JsonSerializer? reading = null)
    {
        var whole = new JsonPart(Parse(text), typeof(T));
        foreach (var part in JsonShape.AllPartsOf(whole))
            if (part.Value is JValue { Type: JTokenType.Integer or JTokenType.Float } number && (Nullable.GetUnderlyingType(part.Kind) ?? part.Kind) == typeof(int))
                Limit(number);
        // A number that is missing makes its whole entry unreadable, and is met below.
        foreach (var gap in JsonShape.FindGaps(whole).Where(static gap => gap.Value.Type == JTokenType.Undefined || !gap.Kind.IsValueType).ToArray())
            Mend(gap.Value, "there is nothing.");
        while (true)
        {
            try
            {
                return whole.Value.ToObject<T>(reading ?? s_plain);
            }
            catch (JsonException exception) when (FindSlip(whole, exception) is { } slip)
            {
                Mend(slip, exception.Message);
            }
        }

        void Limit(JValue number)
        {
            // "1e12" is read as a fraction.
            var size = number.Value is BigInteger large ? (double)large : Convert.ToDouble(number.Value, CultureInfo.InvariantCulture);
            if (Math.Abs(size) <= LargestNumber)
                return;
            var limit = size < 0 ? -LargestNumber : LargestNumber;
            Journal.Error($"'{number.Path}' of '{key}' is {limit}: there is no use for {number.Value}.");
            number.Value = (long)limit;
        }

        void Mend(JToken slip, string fault)
        {
            var place = $"'{slip.Path}' of '{key}'";
            if (slip.Parent is JProperty field && !slip.Ancestors().OfType<JArray>().Any() && shipped?.Invoke() is { Length: > 0 } own
                && Parse(own).SelectToken(slip.Path) is { } value && !JToken.DeepEquals(value, slip))
            {
                field.Value = value;
                Journal.Error($"{place} is {value.ToString(Formatting.None)}, as the game came with it: {fault}");
                return;
            }
            JsonShape.Remove(slip);
            Journal.Error($"{place} is left out: {fault}");
        }
    }

    static JToken Parse(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        return JToken.ReadFrom(reader);
    }

    /// <summary>What has to go for a fault: the entry around it, or the value itself where no list is.</summary>
    static JToken? FindSlip(JsonPart whole, JsonException exception)
    {
        var path = exception switch
        {
            JsonSerializationException failure => failure.Path,
            JsonReaderException failure => failure.Path,
            _ => null,
        };
        if (string.IsNullOrEmpty(path) || whole.Value.SelectToken(path) is not { } fault)
            return null;
        JToken? entry = null;
        var way = fault.AncestorsAndSelf().ToHashSet();
        for (var part = whole; JsonShape.PartsOf(part).FirstOrDefault(inner => way.Contains(inner.Value)) is { Value: not null } inner; part = inner)
        {
            // Numbers mean something by their place: a list that lacks one is as good as none.
            if (inner.IsEntry && inner.Kind.IsValueType)
                return entry ?? (part.Value.Parent == null ? null : part.Value);
            if (inner.IsEntry && !inner.Kind.IsDefined(typeof(EssentialAttribute), inherit: false))
                entry = inner.Value;
            if (entry != null && inner.Kind.IsDefined(typeof(IndivisibleAttribute), inherit: false))
                break;
        }
        return entry ?? (fault.Parent == null ? null : fault);
    }
}
