using Newtonsoft.Json;

namespace Runtime;

/// <summary>A file of the content as its manifest describes it.</summary>
public sealed record ResFile([property: JsonProperty("hash")] string Hash, [property: JsonProperty("size")] long Size);
