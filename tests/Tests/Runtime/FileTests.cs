/*
 * Checks how the runtime finds, moves and clears files, and how it picks content for a language.
 * The constructor starts an English app over a temporary root, with a content folder for what is
 * packed and a player folder for data. PathHelper's folders come from that app, and Put fills
 * them. Dispose closes the app before it deletes the root.
 */
using Content;
using Runtime;

namespace Tests;

public sealed class FileTests : IDisposable
{
    readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("files");
    readonly App _app;

    public FileTests() => _app = Start("en");

    public void Dispose()
    {
        _app.Dispose();
        _root.Delete(recursive: true);
    }

    [Fact]
    public void A_patch_hides_the_packed_file_once_the_found_places_are_forgotten()
    {
        var packed = Put(PathHelper.AppContentPath, "Settings/config.db", "packed");
        Assert.Equal(packed, PathHelper.FullPathForFileName(@"Settings\config.db"));
        var patch = Put(PathHelper.PatchPath, "Settings/config.db", "patch");
        // The patch is there already, but the remembered place wins. It was found under the name
        // with a backslash, so both spellings share one entry.
        Assert.Equal(packed, PathHelper.FullPathForFileName("Settings/config.db"));

        PathHelper.PurgeCachedEntries();
        Assert.Equal(patch, PathHelper.FullPathForFileName("Settings/config.db"));
        Assert.Null(PathHelper.FullPathForFileName("Settings/other.db"));
        File.Delete(patch);
        // A remembered file that no longer exists is looked for again, without a purge.
        Assert.Equal(packed, PathHelper.FullPathForFileName("Settings/config.db"));
    }

    [Fact]
    public void A_failed_move_leaves_both_files_and_says_so()
    {
        var (source, target) = (Put(PathHelper.DownloadPath, "a", "new"), Put(PathHelper.DataPath, "a", "old"));
        // The first call names a source that does not exist, the second a target that is a folder.
        // Both must return false instead of throwing; the good move further down replaces the
        // existing target.
        Assert.False(FileHelper.MoveFileSync(source + "?", target));
        Assert.False(FileHelper.MoveFileSync(source, PathHelper.DownloadPath));
        Assert.Equal(("new", "old"), (File.ReadAllText(source), File.ReadAllText(target)));
        Assert.True(FileHelper.MoveFileSync(source, target));
        Assert.Equal(("new", false), (File.ReadAllText(target), File.Exists(source)));
    }

    [Fact]
    public void Only_the_runtime_s_own_folders_are_emptied()
    {
        var save = Put(_app.Options.DataFolder, "save", "level 7");
        Put(PathHelper.DownloadPath, "folder/old", "");
        // "Update/../../" starts with an allowed name but climbs out of it, so a check of the
        // beginning alone would let it through.
        foreach (var path in (string[])["..", "../", _app.Options.DataFolder, _root.FullName, "Update/../../", "missing"])
            Assert.False(FileHelper.ClearDirectory(path));
        Assert.True(FileHelper.ClearDirectory("Update"));

        Assert.True(File.Exists(save));
        // Update is the download folder. Its subfolders go too, but the folder itself stays, or
        // this call would throw.
        Assert.Empty(Directory.GetFileSystemEntries(PathHelper.DownloadPath));
    }

    /// <summary>
    /// For zh-TW the language decides and not the region, so it gets kZh_cn. Portuguese and German
    /// have no match and fall to kDefault.
    /// </summary>
    [Theory]
    [InlineData("zh-TW", EnumI18nType.kZh_cn, 2f)]
    [InlineData("pt-BR", EnumI18nType.kDefault, 1f)]
    [InlineData("de", EnumI18nType.kDefault, 1f)]
    public void The_device_s_language_is_heard_where_the_game_has_it(string language, EnumI18nType taken, float greeting)
    {
        // Greeting lasts 1 second by default and 2 in Chinese. Click exists only as a default of 3
        // seconds, so a Chinese player must still get that one.
        var package = new Package();
        package.Bundle("Audio").Add("greeting", Clip(1));
        package.Bundle("Audio").Add("click", Clip(3));
        package.Bundle("Zh-cn/Audio").Add("greeting", Clip(2));
        package.Write(_app.Options.ContentFolder, _app.Options.ContentFolder);

        using var app = Start(language);
        MonoIniter.Instance.StartGame();

        Assert.Equal(taken, PathHelper.Language);
        Assert.Equal((greeting, 3f), (SoundMgr.Instance.GetClip("greeting")!.Length, SoundMgr.Instance.GetClip("click")!.Length));
        // Asking for click brings every clip of the default bundle, and the Chinese greeting is
        // not among them in any language.
        Assert.Equal([1f, 3f], AssetBundleManager.LoadAllResource<AudioClip>("Audio", "click").Select(clip => clip.Length));

        static AudioClip Clip(int seconds) => AudioClip.Of("clip", 1000, 1, new short[seconds * 1000]);
    }

    App Start(string language) => TestApp.New(out _, new AppOptions
    {
        ContentFolder = Path.Combine(_root.FullName, "content"),
        DataFolder = Path.Combine(_root.FullName, "player"),
        Language = language,
    });

    static string Put(string folder, string name, string text)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return path;
    }
}
