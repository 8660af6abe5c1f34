namespace Content;

/// <summary>
/// The painted, modelled and composed things by name, for those who build windows and boards of them.
/// A name that doesn't exist ends the build.
/// </summary>
internal static class Art
{
    public static Sprite Sprite(string name) => Load<Sprite>(Shelf.Pictures, name);
    public static Mesh Mesh(string name) => Load<Mesh>(Shelf.Models, name);
    public static AudioClip Clip(string name) => Load<AudioClip>(Shelf.Sounds, name);
    public static Font Font(string name) => Load<Font>(Shelf.Fonts, name);

    /// <summary>Makes something at its first mention, so that all who refer to it share one: a template used by several others, say.</summary>
    public static T Once<T>(Func<T> make) where T : Asset
    {
        var made = App.Current.State<Shared>().Made;
        if (!made.TryGetValue(make.Method, out var asset))
            made.Add(make.Method, asset = make());
        return (T)asset;
    }

    static T Load<T>(string shelf, string name) where T : Asset
    {
        var content = App.Current.Content;
        var names = content.Catalogue.FindBundle(shelf)?.Assets ?? [];
        if (names.Contains(name))
            return content.Load<T>(shelf, name)!;
        var word = name.Split('-', '_')[0];
        var similar = names.Where(other => other.Contains(word, StringComparison.OrdinalIgnoreCase)).DefaultIfEmpty("none");
        throw new ArgumentException($"There is no '{name}' among the {shelf}; similar ones: {string.Join(", ", similar)}.");
    }

    sealed class Shared
    {
        public Dictionary<System.Reflection.MethodInfo, Asset> Made { get; } = [];
    }
}
