/*
 * Builds real bundles on disk for tests of content loading. The constructor packs at once, so the
 * bundle folder and the server folder are filled before Start hands them to an app. Packing again
 * with another motto changes what a later load can find. All folders lie under one temporary root,
 * which Dispose deletes, so apps started from it should be disposed first.
 */
using Content;

namespace Tests;

/// <summary>A little content of its own in temporary folders: a sign with its picture here, a theme on the server.</summary>
sealed class SampleContent : IDisposable
{
    readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("content");

    public SampleContent() => Pack();

    public string Folder => Path.Combine(_root.FullName, "bundles");
    public string Server => Path.Combine(_root.FullName, "server");
    public string Player => Path.Combine(_root.FullName, "player");

    /// <summary>
    /// The player folder is the same at every start, so a second app finds what an earlier one
    /// stored there.
    /// </summary>
    public App Start(out List<JournalEntry> log, string? server = null) => TestApp.New(out log, new AppOptions
    {
        ContentFolder = Folder,
        ContentServer = server ?? Server,
        DataFolder = Player,
    });

    public void Pack(string motto = "old") => Pack(Folder, Server, motto);

    /// <summary>What the makers put on the server later; the installed program keeps its own content.</summary>
    public void PackNewOnServer(string motto)
    {
        // The local half of the new bundles goes to a folder that Start never passes on; only the
        // server folder is shared with the first packing.
        var elsewhere = Path.Combine(_root.FullName, "next");
        Pack(elsewhere, Server, motto);
    }

    /// <summary>
    /// Single throws when no file or more than one file matches the bundle's name.
    /// </summary>
    public string FileOf(string bundle, string? folder = null) =>
        Directory.GetFiles(folder ?? Folder, $"{bundle}-*.zyn").Single();

    public void Dispose() => _root.Delete(recursive: true);

    static void Pack(string folder, string server, string motto)
    {
        using var app = TestApp.New();
        var package = new Package();
        var wood = Texture.FromPng("wood", 8, 8, new byte[100_000]);
        var sprite = package.Bundle("pictures").Add("wood", Sprite.Of(wood));

        var (sign, arrow) = (SceneObject.Dormant("sign"), SceneObject.Dormant("arrow"));
        var arrowTemplate = new Template("arrow", arrow);
        var signTemplate = package.Bundle("signs").AddTemplate("sign", sign, "signs/first");
        // The two templates point at each other, so both must exist before either Sign can be
        // filled in.
        sign.Add<Sign>(s => (s._picture, s._next) = (sprite, arrowTemplate));
        arrow.Add<Sign>(s => s._next = signTemplate);
        package.Bundle("signs").Add("plank", sprite);
        package.Bundle("signs").AddScene("street", SceneObject.Dormant("lamp"), SceneObject.Dormant("tree"));

        var theme = package.Bundle("theme", onServer: true);
        theme.Add("motto", new Note { _text = motto, _filling = new byte[1_000_000] }, "themes/sea/motto", "themes/sea");
        package.Bundle("pictures").Add("credits", PackedFile.Of("Grüße"), "texts/credits");
        theme.Add("wave", sprite, "themes/sea/wave", "themes/sea");
        package.Write(folder, server);
    }
}

sealed class Sign : Component
{
    [Authored] internal Sprite? _picture;
    [Authored] internal Template? _next;
}

sealed class Note : Asset
{
    [Authored] internal string _text = "";
    [Authored] internal byte[] _filling = [];
}
