namespace Services;

/// <summary>
/// The values lie in "player-data.json" in the folder of the online services. Whoever writes something there, a gift
/// from the support say, gives it to the player.
/// </summary>
public sealed class LocalPlayerData : LocalService, IPlayerData
{
    const string File = "player-data.json";

    public static LocalPlayerData Current => App.Current.State<LocalPlayerData>();

    public IReadOnlyDictionary<string, string> Known => Read();

    public async Task<IReadOnlyList<string>> ListKeys()
    {
        await Reach();
        return [.. Read().Keys];
    }

    public async Task<string?> Load(string key)
    {
        await Reach();
        return Read().GetValueOrDefault(key);
    }

    public async Task Save(string key, string value)
    {
        await Reach();
        var values = Read();
        values[key] = value;
        OnlineFolder.Write(File, values);
    }

    public async Task Delete(string key)
    {
        await Reach();
        var values = Read();
        if (values.Remove(key))
            OnlineFolder.Write(File, values);
    }

    internal static Dictionary<string, string> Read() => OnlineFolder.Read<Dictionary<string, string>>(File) ?? [];
}
