using Newtonsoft.Json;

namespace Game;

/// <summary>
/// The player's copy in the cloud: the whole of their progress, and what each device has added to it. A device changes only
/// its own share, and shares only grow. So two copies can be joined at any time, and again: nothing is lost or counted twice.
/// </summary>
public sealed record CloudGameData
{
    /// <summary>Owns what a copy holds that doesn't tell the devices apart.</summary>
    const string Nobody = "";

    /// <summary>Owns what was spent on two devices at once though it was there only once: nobody gets poorer than poor.</summary>
    const string Gifts = "gifts";

    [JsonProperty("game")] public SaveGameData Game { get; private init; } = new();
    [JsonProperty("devices")] public IReadOnlyDictionary<string, SaveGameData> Devices { get; private init; } = new Dictionary<string, SaveGameData>();

    /// <summary>Null as long as the player wears what everybody wears at first, or when it's damaged.</summary>
    [JsonProperty("profile", NullValueHandling = NullValueHandling.Ignore)] public CloudProfile? Profile { get; init => field = value is { IsWhole: true } ? value : null; }

    /// <summary>Nobody spends what they never earned, or earns without having come to the first level.</summary>
    [JsonIgnore]
    public bool MakesSense => Game.Level is >= 0 and <= LevelSequence.Longest
        && SaveGameData.Kinds.All(kind => Game[kind] is var (total, consumed) && consumed >= 0 && total >= consumed && (total == 0 || Game.Level > 0));

    /// <summary>Whether the shares explain the whole. They don't in a copy that was written without them.</summary>
    [JsonIgnore]
    public bool HasShares => Sum(Devices.Values) is var sum && sum.Level == Game.Level && SaveGameData.Kinds.All(kind => sum[kind] == Game[kind]);

    /// <summary>What both know.</summary>
    public CloudGameData Join(CloudGameData other)
    {
        var devices = Devices.ToDictionary();
        foreach (var (device, share) in other.Devices)
            devices[device] = devices.TryGetValue(device, out var known) ? SaveGameData.Later(known, share) : share;
        return Of(devices, Products.Union(other.Products), CloudProfile.Later(Profile, other.Profile));
    }

    /// <summary>What a device has added since.</summary>
    public CloudGameData Add(string device, SaveGameData change, IEnumerable<string> products) =>
        Of(new(Devices) { [device] = ShareOf(device) + change }, Products.Union(products), Profile);

    /// <summary>
    /// Takes in a device that has been played without knowing this copy. Nobody can tell any more what was earned on which
    /// side: of each thing, the side that has earned more counts.
    /// </summary>
    public CloudGameData Meet(string device, SaveGameData progress, IEnumerable<string> products)
    {
        var change = new SaveGameData { Level = progress.Level };
        foreach (var kind in SaveGameData.Kinds)
            if (progress[kind].Total > Game[kind].Total)
                change[kind] = (progress - Game)[kind];
        var known = HasShares ? this : this with { Devices = new Dictionary<string, SaveGameData> { [Nobody] = Game } };
        return known.Add(device, change, products);
    }

    IEnumerable<string> Products => Game.PurchasedProducts ?? [];

    SaveGameData ShareOf(string device) => Devices.GetValueOrDefault(device) ?? new();

    static SaveGameData Sum(IEnumerable<SaveGameData> shares) => shares.Aggregate(new SaveGameData(), static (sum, share) => sum + share);

    static CloudGameData Of(Dictionary<string, SaveGameData> devices, IEnumerable<string> products, CloudProfile? profile)
    {
        var (sum, missing) = (Sum(devices.Values), new SaveGameData());
        foreach (var kind in SaveGameData.Kinds)
            missing[kind] = (Math.Max(0, sum[kind].Consumed - sum[kind].Total), 0);
        if (SaveGameData.Kinds.Any(kind => missing[kind].Total > 0))
            devices[Gifts] = devices.TryGetValue(Gifts, out var gifts) ? gifts + missing : missing;
        return new()
        {
            Game = (sum + missing) with { PurchasedProducts = [.. products.Order(StringComparer.Ordinal)] },
            Devices = new SortedDictionary<string, SaveGameData>(devices, StringComparer.Ordinal),
            Profile = profile,
        };
    }
}
