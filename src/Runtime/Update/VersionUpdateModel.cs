using Newtonsoft.Json;

namespace Runtime;

/// <summary>The back end's reply about the current version of the game.</summary>
public sealed record VersionUpdateModel([property: JsonProperty("code")] int Code, [property: JsonProperty("data")] VersionUpdateModel.UpdateModelData? Data)
{
    public sealed record UpdateModelData(
        [property: JsonProperty("version")] int Version,
        [property: JsonProperty("pkg_url")] string? PackageUrl,
        [property: JsonProperty("meta_url")] string? ContentUrl);
}
