using Newtonsoft.Json;

namespace Runtime;

/// <summary>The back end's reply with the rules for adverts.</summary>
public sealed record AdMsg(
    [property: JsonProperty("code")] int Code, [property: JsonProperty("msg")] string Message, [property: JsonProperty("data")] AdMsg.AdInfo? Data)
{
    /// <summary>From which level on adverts come, and how many levels and seconds lie between two.</summary>
    public sealed record AdInfo(
        [property: JsonProperty("ad_start_lv")] int StartLevel,
        [property: JsonProperty("ad_min_lv_gap")] int LevelGap,
        [property: JsonProperty("ad_min_sec_gap")] int SecondsGap);
}
