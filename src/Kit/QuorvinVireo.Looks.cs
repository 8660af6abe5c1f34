using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly Dictionary<string, (Sprite Sprite, float Scale, Color? TextColor)> _sprites = [];
    readonly Dictionary<string, Color> _colors = [];
    readonly IPrefabProvider _packed = PrefabProviderFactory.GetProvider(PrefabProviderFactory.LoadMethod.Resources);

    internal QvoSettings Settings => PackagedAsset<QvoSettings>.Find("QuorvinVireo/Settings") ?? App.Current.State<QvoSettings>();

    /// <summary>Whether collected rewards fly.</summary>
    internal bool IsBuiltInCollectAnimationEnabled => Settings.useBuiltInCollectAnimation;

    internal void SetSprite(string key, Sprite sprite, float scale = 1f, Color? color = null)
    {
        if (!string.IsNullOrEmpty(key))
            _sprites[key] = (sprite, scale, color);
    }

    /// <param name="scale">0 for an unknown one.</param>
    internal bool TryGetSprite(string? id, out float scale, [NotNullWhen(true)] out Sprite? sprite)
    {
        (scale, sprite) = (1f, null);
        if (string.IsNullOrEmpty(id))
            return false;
        var isKnown = _sprites.TryGetValue(id, out var look);
        (sprite, scale, _) = look;
        return isKnown;
    }

    /// <summary>White where the picture asks for no colour of its own.</summary>
    internal bool TryGetTextColor(string? id, out Color color)
    {
        var own = string.IsNullOrEmpty(id) ? null : _sprites.GetValueOrDefault(id).TextColor;
        color = own ?? Color.White;
        return own != null;
    }

    internal Sprite? GetSprite(string key) => _sprites.GetValueOrDefault(key).Sprite;

    internal IEnumerable<string> GetRegisteredRewardSpritesIds() => _sprites.Keys;

    internal void SetColor(string key, Color color) => _colors[key] = color;

    /// <summary>Clear for an unknown one.</summary>
    internal Color GetColor(string key) => _colors.GetValueOrDefault(key);

    // What belongs to the kit itself comes last, and wins.
    void TakePackedLooks()
    {
        foreach (var address in new[] { "QuorvinVireo/VireoSpritesData", "BuiltinVireoSpritesData" })
            foreach (var look in _packed.LoadPrefab<VireoSpritesData>(address)?.Sprites ?? [])
                SetSprite(look.Key, look.Sprite, look.Scale, look.TextColor);
        foreach (var address in new[] { "QuorvinVireo/VireoColorsData", "BuiltinVireoColorsData" })
            foreach (var look in _packed.LoadPrefab<VireoColorsData>(address)?.Colors ?? [])
                SetColor(look.Key, look.Color);
    }
}
