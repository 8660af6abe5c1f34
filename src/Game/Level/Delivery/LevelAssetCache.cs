namespace Game;

/// <summary>Keeps loaded what belongs to the levels around the one that was asked for last, in each list.</summary>
/// <param name="before">So many levels before it.</param>
/// <param name="after">And so many after it.</param>
public sealed class LevelAssetCache<T>(int before, int after) where T : Asset
{
    readonly Dictionary<(EGameMode Mode, int Level), AssetLoad<T>> _loads = [];

    /// <summary>Gives up what is too far from this level.</summary>
    public void Release(int levelValue, EGameMode gameMode)
    {
        foreach (var (place, load) in _loads)
            if (place.Mode == gameMode && (place.Level < levelValue - before || place.Level > levelValue + after))
            {
                _loads.Remove(place);
                load.Release();
            }
    }

    /// <summary>Loads what a level shows, its own or another's; null when that can't be loaded whole.</summary>
    public async Task<T?> Get(string address, int levelValue, EGameMode gameMode)
    {
        var load = App.Current.Content.LoadInBackground<T>(address);
        var asset = await load;
        // A board that lacks a part can't be won.
        if (asset == null || !load.IsWhole)
        {
            load.Release();
            return null;
        }
        // It may be the same thing, which stays open this way.
        _loads.Remove((gameMode, levelValue), out var last);
        _loads.Add((gameMode, levelValue), load);
        last?.Release();
        return asset;
    }
}
