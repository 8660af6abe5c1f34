using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Services;

/// <summary>
/// The values lie in "player-data.json" in the folder of the online services. Whoever writes something there, a gift
/// from the support say, gives it to the player.
/// </summary>
public sealed class LocalPlayerData : LocalService, IPlayerData
{
    const string File = "player-data.json";

    IReadOnlyDictionary<string, string>? _known;

    public static LocalPlayerData Current => App.Current.State<LocalPlayerData>();

    public IReadOnlyDictionary<string, string> Known => _known ??= ReadKnown();

    public async Task<IReadOnlyList<string>> ListKeys() => [.. (await Fetch()).Keys];

    public async Task<string?> Load(string key) => (await Fetch()).GetValueOrDefault(key);

    public Task Save(string key, string value) => Change(values => values[key] = value);

    public Task Delete(string key) => Change(values => values.Remove(key));

    /// <summary>Records may be written as such, and are handed out as their JSON text.</summary>
    internal static IReadOnlyDictionary<string, string> Read() => ReadFile()
        .Where(entry => entry.Value.Type != JTokenType.Null)
        .ToDictionary(entry => entry.Key, entry => entry.Value.Type == JTokenType.String ? (string)entry.Value! : entry.Value.ToString(Formatting.None));

    // Nobody who asks for what is known expects a service that is out of order.
    static IReadOnlyDictionary<string, string> ReadKnown()
    {
        try
        {
            return Read();
        }
        catch (ServiceException exception)
        {
            Journal.Warn($"Nothing is known of the player's values yet: {exception.Message}");
            return new Dictionary<string, string>();
        }
    }

    static Dictionary<string, JToken> ReadFile() => OnlineFolder.Read<Dictionary<string, JToken>>(File) ?? [];

    async Task<IReadOnlyDictionary<string, string>> Fetch()
    {
        await Reach();
        return _known = Read();
    }

    async Task Change(Action<Dictionary<string, JToken>> change)
    {
        await Reach();
        var values = ReadFile();
        change(values);
        OnlineFolder.Write(File, values);
        _known = null;
    }
}
