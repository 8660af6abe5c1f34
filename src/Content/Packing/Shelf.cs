namespace Content;

/// <summary>
/// A bundle of things that take long to make. It is made again only when the code behind it changed.
/// </summary>
/// <param name="Sources">Files and folders below src/Content that decide how its things turn out.</param>
internal sealed record Shelf(string Name, string[] Sources, Action<BundleDraft, string> Fill)
{
    public const string Pictures = "pictures", Models = "models", Sounds = "sounds", Fonts = "fonts";

    public static Shelf[] All { get; } =
    [
        new(Pictures, ["Painting", "Packing/PicturePages.cs", "../Engine/Graphics/Texture.cs", "../Engine/Graphics/Sprite.cs"], PicturePages.Fill),
        new(Models, ["Modelling", "../Engine/Maths", "../Engine/Graphics/Mesh.cs"], (draft, _) =>
        {
            foreach (var name in Content.Models.All.Names)
                draft.Add(name, Content.Models.All[name]);
        }),
        new(Sounds, ["Sounds", "../Engine/Sound/AudioClip.cs"], (draft, _) =>
        {
            var names = Content.Sounds.All.Names;
            foreach (var clip in names.AsParallel().AsOrdered().Select(name => Content.Sounds.All[name]))
                draft.Add(clip.Name, clip);
        }),
        new(Fonts, ["Painting/Fonts.cs", "../Engine/Interface/Texts/Font.cs"], (draft, _) =>
        {
            draft.Add("regular", Font.FromBytes("regular", Painting.Fonts.Regular));
            draft.Add("bold", Font.FromBytes("bold", Painting.Fonts.Bold));
            draft.Add("heavy", Font.FromBytes("heavy", Painting.Fonts.ExtraBold));
        }),
    ];

    /// <summary>Makes the bundle, or finds the one made before, and lays it into the folder of content.</summary>
    /// <param name="workshop">Keeps what was made from build to build.</param>
    public BundleInfo Prepare(string sources, string workshop, string folder)
    {
        var place = Path.Combine(workshop, $"{Name}-{Convert.ToHexString(SourceCode.Fingerprint(sources, [.. Sources, "Packing/Shelf.cs"]), 0, 8)}");
        var catalogueFile = Path.Combine(place, Downloads.CatalogueFile);
        if (!File.Exists(catalogueFile) || Downloads.TryRead(catalogueFile) is not { } catalogue)
        {
            Console.WriteLine($"Making the {Name}");
            var package = new Package();
            Fill(package.Bundle(Name), workshop);
            catalogue = package.Write(place, place);
            foreach (var old in Directory.GetDirectories(workshop, $"{Name}-*"))
                if (IsOld(old))
                    Directory.Delete(old, recursive: true);
        }
        var info = catalogue.Bundles[0];
        Package.Place(Path.Combine(folder, info.File), () => File.ReadAllBytes(Path.Combine(place, info.File)));
        return info;
    }

    /// <summary>Going back to the code of a moment ago costs nothing; later it is made again.</summary>
    internal static bool IsOld(string path) => Directory.GetLastWriteTimeUtc(path) < DateTime.UtcNow.AddHours(-2);
}
