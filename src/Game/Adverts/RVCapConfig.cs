/*
 * Carries the video limits that RVCapMgr searches by place; an empty list limits nothing.
 */
using Newtonsoft.Json;

namespace Game;

sealed record RVCapConfig
{
    [JsonProperty("rvCapDatas")] public IReadOnlyList<RVCapData> Caps { get; init; } = [];
}
