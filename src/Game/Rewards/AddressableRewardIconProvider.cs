/*
 * Turns reward keys into icons, loading each key's sprite on first request and sharing that load
 * until ReleaseAll. Unknown, null or empty keys give null without a load.
 */
using Runtime;

namespace Game;

public sealed class AddressableRewardIconProvider : IRewardIconProvider
{
    /// <summary>
    /// The constructor throws on a key that occurs twice among the terms, while the entries below
    /// replace one that is already there.
    /// </summary>
    readonly Dictionary<string, string> _rewardKeyToAddress =
        new(PropTerms.All.SelectMany(static terms => terms.RewardKeys, static (terms, key) => KeyValuePair.Create(key, terms.Icon!)))
    {
        ["bank"] = "CoreGameplay/bank",
        ["no_ads"] = "CoreGameplay/no_ads_icon",
        ["open_boxes"] = "CoreGameplay/open_boxes_icon",
        ["collections"] = "CoreGameplay/collections_icon",
        ["membership"] = "CoreGameplay/membership_icon",
    };

    readonly Dictionary<string, AssetLoad<Sprite>> _handleCache = [];

    /// <summary>
    /// Replaces an existing address too, but a key whose load is cached keeps that load until
    /// ReleaseAll.
    /// </summary>
    public void RegisterCusomValue(string key, string address) => _rewardKeyToAddress[key] = address;

    public async Task<Sprite?> GetRewardIconAsync(string? key)
    {
        if (string.IsNullOrEmpty(key) || !_rewardKeyToAddress.TryGetValue(key, out var address))
            return null;
        if (_handleCache.TryGetValue(key, out var known))
            return await known;
        // Cached before it is awaited, so requests arriving meanwhile join this load instead of
        // starting another.
        var load = _handleCache[key] = App.Current.Content.LoadInBackground<Sprite>(address);
        var icon = await load;
        if (icon == null)
            Log.Error($"[RewardIconProvider] Failed to load: {key}");
        return icon;
    }

    public void ReleaseAll()
    {
        foreach (var load in _handleCache.Values)
            load.Release();
        _handleCache.Clear();
    }
}
