/*
 * Carries the JSON reply as nested records, with the list of switches inside Data. The
 * JsonProperty names are the keys of the reply and must match it; the C# names may change freely.
 * Data can be null, so check it before reading List.
 */
using Newtonsoft.Json;

namespace Runtime;

/// <summary>The back end's reply with the switches of the game's features.</summary>
public sealed record SwitchInfo([property: JsonProperty("code")] int Code, [property: JsonProperty("data")] SwitchInfo.Switches? Data)
{
    public sealed record Switches([property: JsonProperty("list")] IReadOnlyList<Item> List);

    public sealed record Item(
        [property: JsonProperty("id")] int Id,
        [property: JsonProperty("type_enum")] int Type,
        [property: JsonProperty("desc")] string Description,
        [property: JsonProperty("status")] int Status,
        [property: JsonProperty("proj")] string Project);
}
