using Newtonsoft.Json;
using Runtime;

namespace Game;

/// <summary>Whether main levels get harder and easier with the player's results, and how. Lists that the studio doesn't send are those of the game's tables.</summary>
public sealed record DifficultyConfig
{
    [JsonProperty("enabled")]
    public bool IsEnabled { get; init; }

    [JsonProperty("sucDiffs", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public IReadOnlyList<SuccessDifficultyDefine> AfterSuccesses { get => field ?? ConfigPool.Get<SuccessDifficultyConfig>().Datas; init; }

    [JsonProperty("failDiffs", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public IReadOnlyList<FailDifficultyDefine> AfterFailures { get => field ?? ConfigPool.Get<FailDifficultyConfig>().Datas; init; }

    public static DifficultyConfig Read() => RemoteRecord.Read("core segmentation", new DifficultyConfig());
}
