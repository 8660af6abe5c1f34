/*
 * Checks how content is found from what the build wrote: the paths in buildInfo.json, the manifest
 * and the bundles themselves. Pack writes bundles below a temporary root, and Start then opens the
 * app under test with the program folder as its content and the player folder for its data. Clips
 * differ only in length, so the length of a loaded clip tells which bundle it came from.
 */
using Content;
using Runtime;

namespace Tests;

/// <summary>What the build writes beside the bundles, and the runtime finds them by.</summary>
public sealed class BuildFilesTests : IDisposable
{
    readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("build");
    App? _app;

    string Program => Path.Combine(_root.FullName, "program");

    public void Dispose()
    {
        // The app goes first, so that nothing below the root is still in use when it is deleted.
        // It is null in a test that never called Start.
        _app?.Dispose();
        _root.Delete(recursive: true);
    }

    /// <summary>
    /// Bundle and name match in any case, and English is served from Default. Song has a single
    /// path, which is taken although it is for another language; poem has two, neither of them
    /// fitting, and gives an empty string, as does the unlisted noise.
    /// </summary>
    [Theory]
    [InlineData("Audio", "hello", EnumI18nType.kZh_cn, "Ext/Zh-cn/Audio/hello")]
    [InlineData("audio", "HELLO", EnumI18nType.kEn_us, "Ext/Default/Audio/hello")]
    [InlineData("Audio", "song", EnumI18nType.kEn_us, "Ext/Ar/Audio/song")]
    [InlineData("Audio", "poem", EnumI18nType.kEn_us, "")]
    [InlineData("Audio", "noise", EnumI18nType.kDefault, "")]
    public void A_thing_has_one_path_for_each_language(string bundle, string name, EnumI18nType language, string path)
    {
        var file = Path.Combine(_root.FullName, "buildInfo.json");
        File.WriteAllText(file, """
            {
                "audio@hello": ["Ext/Default/Audio/hello", "Ext/Zh-cn/Audio/hello"],
                "audio@song": ["Ext/Ar/Audio/song"],
                "audio@poem": ["Ext/Ar/Audio/poem", "Ext/Jp/Audio/poem"]
            }
            """);
        Assert.Equal(path, BuildInfo.Read(file)!.Find(bundle, name, language));
    }

    [Theory]
    [InlineData("buildInfo.json", "")]
    [InlineData("buildInfo.json", "<html>")]
    [InlineData("buildInfo.json", "{}")]
    [InlineData("buildInfo.json", """{"audio@song": ["Default/Audio/song"]""")]
    [InlineData("manifest.zyn", "")]
    [InlineData("manifest.zyn", "<html><head><title>Not found</title></head></html>")]
    public void A_damaged_download_gives_way_to_what_came_with_the_program(string name, string content)
    {
        Pack("program", 1f, "Audio");
        Start(out var log);
        Directory.CreateDirectory(PathHelper.DataPath);
        // PathHelper's folders belong to the running app, so this has to follow Start. The damaged
        // file must be reported once by name and must not hide the packed bundle.
        File.WriteAllText(PathHelper.DataPath + name, content);

        Assert.Equal(1f, AssetBundleManager.LoadResource<AudioClip>("Audio", "tune")?.Length);
        Assert.Contains(name, Assert.Single(log).Text);
    }

    [Fact]
    public void A_path_belongs_to_the_last_bundle_that_lists_it()
    {
        Start(out var log);
        // The tab before a path is optional, but a space after it stays part of the path, so
        // "Default/z" without the space is unknown and gives an empty string. The path Default/a/y
        // belongs to b, listed later, yet stays among the assets of a.zyn. The second a.zyn block
        // adds to the first and is logged.
        var manifest = Manifest.Load(new StringReader("a.zyn:1\n\tDefault/a/x\n\n\tDefault/a/y\nb:\nDefault/a/y\na.zyn:\n\t Default/z\n"));

        Assert.Equal(["a.zyn", "b", "a.zyn", ""], new[] { "Default/a/x", "Default/a/y", " Default/z", "Default/z" }.Select(manifest.GetBundleName));
        Assert.Equal(["Default/a/x", "Default/a/y", " Default/z"], manifest.GetBundleAssets("a.zyn"));
        Assert.EndsWith("a.zyn", Assert.Single(log).Text);
    }

    [Fact]
    public void A_patch_takes_the_place_of_a_bundle_that_is_open()
    {
        Pack("program", 1f, "Audio");
        Pack("elsewhere", 2f, "Audio");
        var app = Start(out var log);
        var old = app.Content.Load<AudioClip>("Audio", "tune")!;
        Directory.CreateDirectory(PathHelper.PatchPath);
        // The bundle of 2 seconds replaces the other only because it takes over its file name,
        // whose part after "Audio-" has to be looked up.
        File.Copy(FileOf("elsewhere"), PathHelper.PatchPath + Path.GetFileName(FileOf("program")));

        // Initializing again brings in the patch for new loads; the clip loaded before keeps its 1
        // second.
        AssetBundleManager.Initialize();

        Assert.Equal((2f, 1f), (AssetBundleManager.LoadResource<AudioClip>("Audio", "tune")!.Length, old.Length));
        Assert.Empty(log);

        string FileOf(string folder) => Assert.Single(Directory.GetFiles(Path.Combine(_root.FullName, folder), "Audio-*.zyn"));
    }

    [Fact]
    public void Of_bundles_that_stand_in_for_each_other_the_preferred_one_is_taken()
    {
        Pack("program", 1f, "Audio.fine", "Audio.plain");
        Start(out var log);

        Assert.Equal(1f, Length());
        Assert.Contains("Audio.fine", Assert.Single(log).Text);
        // Pack made fine 1 second long and plain 2. No bundle is called small, so plain is next in
        // the order, and as a preference is now given nothing more is logged.
        Assets.SetActiveVariants("small", "plain", "fine");
        Assert.Equal(2f, Length());
        Assert.Single(log);

        static float Length() => AssetBundleManager.LoadResource<AudioClip>("Audio", "tune")!.Length;
    }

    [Fact]
    public void What_is_on_the_list_stays_though_its_owner_goes()
    {
        Pack("program", 1f, "Audio");
        var app = Start(out _);
        var owner = new SceneObject("owner");
        var tune = AssetBundleManager.LoadResource<AudioClip>("Audio", "tune", owner)!;
        // The list outlives the owner the clip was loaded for. Once it is emptied, the next step
        // destroys the clip.
        Assets.Add2IgnoreList(AssetBundleManager.GetResPath("Audio", "tune"));

        owner.DestroyNow();
        app.Step();
        Assert.False(tune.IsDestroyed);
        Assets.RemoveAllIgnore();
        app.Step();
        Assert.True(tune.IsDestroyed);
    }

    App Start(out List<JournalEntry> log) =>
        _app = TestApp.New(out log, new AppOptions { ContentFolder = Program, DataFolder = Path.Combine(_root.FullName, "player") });

    /// <summary>A tune in each bundle, every one a second longer.</summary>
    void Pack(string folder, float seconds, params string[] bundles)
    {
        // This app is closed on return, before a test starts its own. At 1000 samples a second, 1
        // second takes 1000 samples, and seconds++ counts up only after its value is used, so the
        // first bundle gets exactly the given length.
        using var app = TestApp.New();
        var package = new Package();
        foreach (var bundle in bundles)
            package.Bundle(bundle).Add("tune", AudioClip.Of("tune", 1000, 1, new short[(int)(seconds++ * 1000)]));
        package.Write(Path.Combine(_root.FullName, folder), Path.Combine(_root.FullName, "server"));
    }
}
