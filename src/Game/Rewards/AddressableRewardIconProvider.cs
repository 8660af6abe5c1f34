using Runtime;

namespace Game;

public sealed class AddressableRewardIconProvider : IRewardIconProvider
{
    readonly Dictionary<string, string> _rewardKeyToAddress = new()
    {
        ["coins"] = "CoreGameplay/gold_icon",
        ["bank"] = "CoreGameplay/bank",
        ["booster_hammer"] = "CoreGameplay/hammer_icon",
        ["booster_add_hole"] = "CoreGameplay/hammer_icon",
        ["booster_clean"] = "CoreGameplay/broom_icon",
        ["booster_broom"] = "CoreGameplay/broom_icon",
        ["booster_refresh"] = "CoreGameplay/refresh_icon",
        ["booster_limited_hole"] = "CoreGameplay/limited_hole_icon",
        ["booster_limited_box"] = "CoreGameplay/limited_box_icon",
        ["no_ads"] = "CoreGameplay/no_ads_icon",
        ["open_boxes"] = "CoreGameplay/open_boxes_icon",
    };

    readonly Dictionary<string, AssetLoad<Sprite>> _handleCache = [];

    public void RegisterCusomValue(string key, string address) => _rewardKeyToAddress[key] = address;

    public async Task<Sprite?> GetRewardIconAsync(string? key)
    {
        if (string.IsNullOrEmpty(key) || !_rewardKeyToAddress.TryGetValue(key, out var address))
            return null;
        if (_handleCache.TryGetValue(key, out var known))
            return await known;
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
