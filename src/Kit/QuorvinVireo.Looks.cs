using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly IPrefabProvider _packed = PrefabProviderFactory.GetProvider(PrefabProviderFactory.LoadMethod.Resources);

    internal QvoSettings Settings => PackagedAsset<QvoSettings>.Find("QuorvinVireo/Settings") ?? App.Current.State<QvoSettings>();

    /// <summary>Whether collected rewards fly.</summary>
    internal bool IsBuiltInCollectAnimationEnabled => Settings.useBuiltInCollectAnimation;

    // Read at their first use: features register themselves before any content may be touched.
    // What belongs to the kit itself comes last, and wins.
    Dictionary<string, VireoSprite> Sprites => field ??= Packed<VireoSpritesData>("QuorvinVireo/VireoSpritesData", "BuiltinVireoSpritesData")
        .SelectMany(data => data.Sprites)
        .Where(look => !string.IsNullOrEmpty(look.Key))
        .GroupBy(look => look.Key)
        .ToDictionary(looks => looks.Key, looks => looks.Last());

    Dictionary<string, Color> Colors => field ??= Packed<VireoColorsData>("QuorvinVireo/VireoColorsData", "BuiltinVireoColorsData")
        .SelectMany(data => data.Colors)
        .GroupBy(look => look.Key)
        .ToDictionary(looks => looks.Key, looks => looks.Last().Color);

    internal void SetSprite(string key, Sprite sprite, float scale = 1f, Color? color = null)
    {
        if (!string.IsNullOrEmpty(key))
            Sprites[key] = new(key, sprite, scale, color);
    }

    /// <param name="scale">0 for an unknown one.</param>
    internal bool TryGetSprite(string? id, out float scale, [NotNullWhen(true)] out Sprite? sprite)
    {
        (scale, sprite) = (1f, null);
        if (string.IsNullOrEmpty(id))
            return false;
        var look = Sprites.GetValueOrDefault(id);
        (scale, sprite) = (look?.Scale ?? 0f, look?.Sprite);
        return sprite != null;
    }

    /// <summary>White where the picture asks for no colour of its own.</summary>
    internal bool TryGetTextColor(string? id, out Color color)
    {
        var own = string.IsNullOrEmpty(id) ? null : Sprites.GetValueOrDefault(id)?.TextColor;
        color = own ?? Color.White;
        return own != null;
    }

    internal Sprite? GetSprite(string key) => Sprites.GetValueOrDefault(key)?.Sprite;

    internal IEnumerable<string> GetRegisteredRewardSpritesIds() => Sprites.Keys;

    internal void SetColor(string key, Color color) => Colors[key] = color;

    /// <summary>Clear for an unknown one.</summary>
    internal Color GetColor(string key) => Colors.GetValueOrDefault(key);

    IEnumerable<T> Packed<T>(params string[] addresses) where T : Asset =>
        addresses.Select(_packed.LoadPrefab<T>).OfType<T>();
}
