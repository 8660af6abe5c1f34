using Newtonsoft.Json;

namespace Runtime;

/// <summary>The content of one version: every file with its hash and size, in the order in which they are brought.</summary>
public sealed class ResManifest
{
    public const string FileName = "meta.json";

    [JsonProperty("version")] public int AppVersionCode { get; init; }

    /// <summary>By path, below the folder of the content.</summary>
    [JsonProperty("files")] public Dictionary<string, ResFile> Files { get; init; } = [];

    /// <summary>The manifest of the content that the game has: what was downloaded, or what came with the program.</summary>
    public static ResManifest? Installed => Read(PathHelper.DataPath + FileName) ?? Read(PathHelper.AppContentPath + FileName);

    /// <summary>Null when there is none, or none that can be trusted.</summary>
    public static ResManifest? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var manifest = JsonConvert.DeserializeObject<ResManifest>(File.ReadAllText(path));
            if (manifest?.Files is { } files && files.All(file => file.Value is { Size: >= 0, Hash: not null } && PathHelper.StaysInside(file.Key)))
            {
                // Some tools list the manifest itself, which can't know its own hash.
                files.Remove(FileName);
                return manifest;
            }
            Log.Error($"{path} is no sound manifest.");
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read: {exception.Message}");
        }
        return null;
    }

    /// <summary>What turns the local content into that of the cloud: first what is new or changed, then what goes.</summary>
    public static IReadOnlyList<ResChange> CloudDiffWithLocal(ResManifest cloud, ResManifest local) =>
    [
        .. Diff(cloud.Files, local.Files).Select(file => new ResChange(file.Key, file.Value, IsNew: !local.Files.ContainsKey(file.Key))),
        .. CheckAdd(local.Files, cloud.Files).Keys.Select(path => new ResChange(path, null)),
    ];

    /// <summary>The files of the bundle that the written ones lack or have otherwise.</summary>
    public static Dictionary<string, ResFile> Diff(Dictionary<string, ResFile> bundle, Dictionary<string, ResFile> writable) =>
        new(bundle.Where(file => writable.GetValueOrDefault(file.Key)?.Hash != file.Value.Hash));

    /// <summary>The files of the bundle that the written ones lack.</summary>
    public static Dictionary<string, ResFile> CheckAdd(Dictionary<string, ResFile> bundle, Dictionary<string, ResFile> writable) =>
        new(bundle.Where(file => !writable.ContainsKey(file.Key)));

    /// <inheritdoc cref="Diff"/>
    public static Dictionary<string, ResFile> DiffAll(Dictionary<string, ResFile> bundle, Dictionary<string, ResFile> writable) => Diff(bundle, writable);

    /// <inheritdoc cref="CheckAdd"/>
    public static Dictionary<string, ResFile> DiffAllByFile(Dictionary<string, ResFile> bundle, Dictionary<string, ResFile> writable) => CheckAdd(bundle, writable);
}
