/*
 * Plays the start of the game against a local web server and checks which content it reads
 * afterwards. Below _root, "program" stands for the content that comes with the program and
 * "player" for the data that stays from one start to the next. Pack fills the first, Offer and
 * OfferVersion decide what the server says, and Play starts a new app and returns three texts as
 * the game finds them. The constructor prepares version 12 with old texts, so a test states only
 * what differs. Other tests drive UpdateCenter, ResRelease, ApkReader, Unzip or UpdateProgress
 * without Play.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Content;
using Engine.Storage;
using Newtonsoft.Json;
using Runtime;

namespace Tests;

public sealed class UpdateTests : IDisposable
{
    /// <summary>
    /// OfferVersion names only "/content" to the program, which adds the rest of this path itself.
    /// </summary>
    const string Base = "/content/feature_r0/android/";

    readonly TestServer _server = new();
    readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("update");
    /// <summary>
    /// The pages that the game wanted to open in a browser, collected over several starts.
    /// </summary>
    readonly List<Uri> _pages = [];
    /// <summary>
    /// What the server's manifest lists. Offer adds to it and writes the manifest anew from the
    /// whole, so a file disappears from the offer only when it is taken out here.
    /// </summary>
    readonly Dictionary<string, byte[]> _new = [];

    public UpdateTests()
    {
        Pack("rules.txt", "old rules");
        Pack("story/1.txt", "old story");
        // The manifest and the folder differ on purpose: gone.txt is listed but not packed, and
        // story/1.txt is packed but not listed.
        Pack(ResManifest.FileName, """{"version": 12, "files": {"rules.txt": {"hash": "x", "size": "9"}, "gone.txt": {"hash": "y", "size": "1"}}}""");
        OfferVersion(12);

        // The first request of a process takes long, on a busy machine longer than the game waits for the back end.
        using var app = TestApp.New();
        app.Await(HttpDataTask.Send(new(_server.Address) { Timeout = 60f }));
        // Some tests count requests, and the one above must not be among them.
        _server.Requests.Clear();
    }

    public void Dispose()
    {
        _server.Dispose();
        _root.Delete(recursive: true);
    }

    [Fact]
    public void New_content_takes_the_place_of_the_old()
    {
        Offer("rules.txt", "new rules"u8.ToArray());
        // An archive is unpacked into the folder it lies in, so its 1.txt replaces story/1.txt.
        Offer("story/pages.zip", Zip(("1.txt", "new story"), ("2.txt", "more")));
        // Offer stores this text and then writes the real manifest over it. The manifest thus
        // lists itself with a hash that it can't have, and the update has to succeed in spite of
        // that.
        Offer(ResManifest.FileName, "an older manifest"u8.ToArray());

        Assert.Equal(["new rules", "new story", "more"], Play());

        var requests = _server.Requests.Count;
        Assert.Equal(["new rules", "new story", "more"], Play());
        // Two requests are just enough for the version and the manifest, so no content was loaded
        // a second time.
        Assert.Equal(2, _server.Requests.Count - requests);
    }

    [Fact]
    public void Content_whose_hashes_are_mere_names_comes_with_each_new_name()
    {
        Offer("rules.txt", "rules 77"u8.ToArray());
        Offer("lost.txt", null);
        Name("build-77");
        // The lost file holds back the whole update, rules.txt included. Whatever was loaded under
        // the name build-77 must not pass for build-78 in the next start.
        Assert.Equal("old rules", Play()[0]);

        _new.Remove("lost.txt");
        Offer("rules.txt", "rules 78"u8.ToArray());
        Name("build-78");
        Assert.Equal("rules 78", Play()[0]);
        _server.Requests.Clear();
        // The name is still build-78, so this start has no reason to ask for rules.txt.
        Play();
        Assert.DoesNotContain(_server.Requests, request => request.Path.EndsWith("rules.txt"));

        // Replaces the manifest that Offer wrote, real hashes and all, so it has to be called
        // after the last Offer. The size 8 is the length of "rules 77".
        void Name(string build) => _server[Base + "meta.json"] = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(
            new { version = 12, files = _new.Keys.ToDictionary(path => path, _ => new { hash = build, size = "8" }) }));
    }

    [Fact]
    public void A_new_program_with_newer_content_only_is_no_longer_too_old()
    {
        Offer("rules.txt", "new rules"u8.ToArray());
        Assert.Equal("new rules", Play()[0]);

        OfferVersion(13, "https://example.com/new");
        // The program is still at 12 while 13 is wanted, so it opens the page and doesn't enter
        // the game.
        Play(isEntered: false);
        Pack("rules.txt", "rules of 13");
        Pack(ResManifest.FileName, """{"version": 13, "files": {"rules.txt": {"hash": "z", "size": "11"}}}""");
        // The server now offers exactly what the new program brings along, so the texts loaded for
        // version 12 are the only other ones around, and they must not win.
        _server[Base + "meta.json"] = File.ReadAllBytes(Path.Combine(_root.FullName, "program", ResManifest.FileName));

        Assert.Equal("rules of 13", Play()[0]);
        // The page comes from the start before the new program was packed; the last start opened
        // none.
        Assert.Single(_pages);
    }

    [Fact]
    public void Content_that_only_the_program_has_can_go_and_a_folder_become_a_file()
    {
        var tale = "an old tale"u8.ToArray();
        Offer("tales/old.txt", tale);
        // Both manifests give this file the same hash, but it is never put into the player's
        // folder by the test, so its later removal must cope with a file that isn't there.
        Pack(ResManifest.FileName, $$"""{"version": 12, "files": {"tales/old.txt": {"hash": "{{Convert.ToHexString(SHA256.HashData(tale))}}", "size": "11"} } }""");
        Offer("story/2.txt/draft", "a draft"u8.ToArray());
        // At this point story/2.txt is a folder, which must not be found as a file.
        Assert.Null(Play()[2]);

        // Takes the tale and the draft out of the next manifest. The folder story/2.txt has to be
        // gone before the new file can take its name.
        _new.Clear();
        Offer("story/2.txt", "more"u8.ToArray());
        Assert.Equal("more", Play()[2]);
    }

    [Fact]
    public void Its_bundles_hide_those_of_the_program()
    {
        Compose(Path.Combine(_root.FullName, "program"), seconds: 1);
        var renewed = _root.CreateSubdirectory("renewed");
        Compose(renewed.FullName, seconds: 2);
        foreach (var file in renewed.GetFiles())
            Offer("AssetBundles/StandaloneWindows/" + file.Name, File.ReadAllBytes(file.FullName));
        var lengths = new List<float>();
        void Listen() => lengths.Add(SoundMgr.Instance.GetClip("tune")!.Length);

        Play(look: Listen);
        Play(look: Listen);

        // The first start listens before unpacking, 1 second, and at its end, 2 seconds. The
        // second start has nothing to unpack and listens only at its end.
        Assert.Equal([1f, 2f, 2f], lengths);
    }

    [Fact]
    public void A_new_picture_shows_in_the_running_game_and_in_the_next_run()
    {
        // Both runs use the same data folder, so the second one finds what the first one
        // installed.
        var options = new AppOptions { DataFolder = Path.Combine(_root.FullName, "player") };
        Rect newLook;
        using (var app = TestApp.New(out var log, options))
        {
            StartPacked(app);
            var old = Shown();
            newLook = AssetBundleManager.LoadResource<Sprite>("pictures", "title")!._area;
            // If both pictures had the same area, the checks below would hold without any update.
            Assert.NotEqual(newLook, old._area);
            OfferPictures(app.Content, old.Name, like: "title");
            Assert.True(app.Await(UpdateCenter.Instance.Update(_server.Address + Base + ResManifest.FileName)));
            Assert.Equal(newLook, Shown()._area);
            // A sprite that was handed out before the update must outlive it, since images may
            // still show it.
            Assert.True(old.Exists());
            Assert.DoesNotContain(log, entry => entry.Level == JournalLevel.Error);
        }
        using (var app = TestApp.New(out _, options))
        {
            StartPacked(app);
            Assert.Equal(newLook, Shown()._area);
        }

        static void StartPacked(App app)
        {
            var isEntered = false;
            // Listening has to begin before the scene is loaded, or the event could be missed.
            CrossCtxEvtManager.AddNoArgEvtListener("EnterGameCommand", () => isEntered = true);
            app.Scenes.Load(StartScenes.First);
            Assert.True(app.RunUntil(() => isEntered));
        }

        // Creates the window anew at each call, so the sprite comes from the bundle that is in use
        // at that moment.
        static Sprite Shown() => AssetBundleManager.Create("Alert", "alertView")!
            .GetAllInChildren<Image>(includeInactive: true).First(image => image.Sprite?.Bundle == "pictures").Sprite!;
    }

    [Fact]
    public void The_first_update_of_a_new_program_brings_only_what_has_changed()
    {
        var (old, renewed) = (Ship("old", seconds: 1), Ship("renewed", seconds: 2));

        var changes = ResManifest.CloudDiffWithLocal(renewed, old);

        Assert.Equal(6, old.Files.Count);
        // The names are cut at the first dot or hyphen, so that only the stem counts. The
        // catalogue changes along with the longer tune, while the voice and the rules are equal in
        // both and stay out.
        Assert.Equal(["catalogue", "Tunes"], changes.Where(change => !change.IsRemoved).Select(change => Path.GetFileName(change.Path).Split('.', '-')[0]));

        ResManifest Ship(string name, int seconds)
        {
            using var app = TestApp.New();
            var folder = _root.CreateSubdirectory(name).FullName;
            var package = new Package();
            package.Bundle("Tunes").Add("tune", AudioClip.Of("tune", 1000, 1, new short[seconds * 1000]));
            package.Bundle("Voices").Add("voice", AudioClip.Of("voice", 1000, 1, new short[1000]));
            package.AddFile("rules.txt", "rules"u8.ToArray());
            package.Write(folder, Path.Combine(folder, "server"));
            return ResManifest.Read(Path.Combine(folder, ResManifest.FileName))!;
        }
    }

    [Fact]
    public void Packed_content_is_laid_out_once_for_each_version()
    {
        var program = Path.Combine(_root.FullName, "program");
        File.WriteAllBytes(Path.Combine(program, "Init.zip"), Zip(("assets/rules.txt", "packed rules"), ("assets/meta.json", File.ReadAllText(Path.Combine(program, "meta.json")))));
        using var app = TestApp.New(out _, new AppOptions { ContentFolder = program, DataFolder = Path.Combine(_root.FullName, "player") });
        var heard = new List<string>();
        MainCtxEvtManager.AddEvtListener("finishRelease", () => heard.Add("finished"));

        // A folder with the name of the file blocks the first attempt. Its task still has to
        // complete without an exception, as the loop demands of each attempt.
        var obstacle = Directory.CreateDirectory(PathHelper.DataPath + "rules.txt");
        for (var i = 0; i < 3; i++)
        {
            var release = ResRelease.StartRelease((done, all) => heard.Add($"{done}/{all}"));
            Assert.True(app.RunUntil(() => release.IsCompletedSuccessfully, 5f));
            if (i == 0)
                obstacle.Delete();
        }

        // Three attempts are heard of just once: the first is blocked, the second lays out both
        // entries, and the third finds the work done.
        Assert.Equal(["1/2", "2/2", "finished"], heard);
        Assert.Equal("packed rules", File.ReadAllText(PathHelper.DataPath + "rules.txt"));
    }

    [Fact]
    public void A_folder_is_copied_out_of_the_package_with_all_below_it()
    {
        using var app = TestApp.New(out _, new AppOptions { DataFolder = _root.FullName });
        var (path, target) = (Path.Combine(_root.FullName, "game.package"), Path.Combine(_root.FullName, "copy"));
        // The storybook begins with the same letters as the folder but isn't in it, and the entry
        // below "bad" would land outside the target.
        File.WriteAllBytes(path, Zip(("assets/story/", ""), ("assets/story/1.txt", "one"), ("assets/story/more/2.txt", "two"), ("assets/storybook.txt", "no"), ("assets/bad/../../escaped.txt", "!")));
        using var package = new ApkReader(path);

        // The relative "copy" ends up in the data folder, which makes it the same place as target.
        // An empty name, a folder without entries and one that leads out are refused.
        Assert.Equal((true, false, false, false), (package.CopyDirectory("story", "copy"), package.CopyDirectory("", target), package.CopyDirectory("tales/", target), package.CopyDirectory("bad", target)));
        // This entry stands for a folder, so there is no file to copy.
        Assert.False(package.CopyFile("story/", "copy/story.txt"));

        Assert.Equal(["story/1.txt", "story/more/2.txt"], Directory.GetFiles(target, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(target, file)).Order());
        Assert.Empty(_root.GetFiles("escaped.txt", SearchOption.AllDirectories));
    }

    [Fact]
    public void An_archive_is_unpacked_beside_the_frames_as_far_as_it_is_sound()
    {
        using var app = TestApp.New();
        var (archive, target) = (Path.Combine(_root.FullName, "pages.zip"), Path.Combine(_root.FullName, "pages"));
        File.WriteAllBytes(archive, Zip(("meta.json", "old"), ("story/meta.json", "kept"), ("../escaped.txt", "!")));
        var progress = new List<string>();
        using var unzip = new Unzip(archive, target) { OnProgress = (done, all) => progress.Add($"{done}/{all}") };
        // Only the entry with exactly this path is left out; story/meta.json has the same file
        // name and is still unpacked.
        unzip.AddIgnoreEntry("meta.json");

        Assert.Contains("leads out of the folder", app.Await(unzip.Start())!.Description);

        app.Step();
        // The ignored entry counts as done too, which gives 1/3. The third entry leads out of the
        // folder and ends the work before 3/3.
        Assert.Equal(["1/3", "2/3"], progress);
        Assert.Equal([Path.Combine(target, "story", "meta.json")], Directory.GetFiles(target, "*", SearchOption.AllDirectories));
        Assert.Empty(_root.GetFiles("escaped.txt"));
    }

    [Fact]
    public void An_archive_from_anywhere_is_unpacked_entry_by_entry()
    {
        using var archive = new MemoryStream(Zip(("1.txt", "one"), ("2.txt", "two"), ("3.txt", "three")));
        using var unzip = new Unzip("missing.zip", _root.FullName);
        // The file name leads nowhere, so Open fails and the stream takes its place. The entry
        // 3.txt can be reached by name, out of turn.
        Assert.True(!unzip.Open() && unzip.OpenWithStream(archive) && unzip.UnzipEntry("3.txt") && !unzip.UnzipEntry("4.txt"));
        Assert.Contains("4.txt", unzip.Error!.Description);

        // Each HasNextEntry moves on by one, so the second call stands on 2.txt and 1.txt is
        // passed over. Unpacking 3.txt by name before didn't move this position.
        Assert.True(unzip.HasNextEntry() && unzip.HasNextEntry() && unzip.UnzipNextEntry());
        Assert.Equal(["2.txt", "3.txt"], _root.GetFiles("*.txt").Select(file => file.Name).Order());
        // One step leads to 3.txt, the next one beyond the end.
        Assert.True(unzip.HasNextEntry() && !unzip.HasNextEntry());
    }

    [Fact]
    public void An_update_that_was_cut_off_goes_on_at_the_next_start()
    {
        Offer("rules.txt", "new rules"u8.ToArray());
        Offer("story/pages.zip", Zip(("1.txt", "new story"), ("2.txt", new string('x', 100_000))));
        Offer("big", RandomNumberGenerator.GetBytes(300_000));
        // Only "big" is longer than this. The archive is small, since 100,000 equal letters shrink
        // to very little.
        _server.BreaksOffAbove = 200_000;
        Assert.Equal(["old rules", "old story", null], Play());

        _server.BreaksOffAbove = int.MaxValue;
        _server.Requests.Clear();
        Assert.Equal(["new rules", "new story"], Play()[..2]);
        // The finished files of the first start are kept, so of the content only "big" is asked
        // for again.
        Assert.Equal(Base + "big", Assert.Single(_server.Requests, request => request.Path.StartsWith(Base) && !request.Path.EndsWith("json")).Path);
        // The first answer ends at 300,000 / 2 = 150,000. If a further try follows in the same
        // start, it gets half of the rest, up to 225,000, so the start of the last request depends
        // on the number of tries.
        Assert.InRange(_server.Requests[^1].From, 150_000, 299_999);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void New_content_that_cannot_be_unpacked_gives_the_room_back_if_the_disk_lets_it(bool isRefused)
    {
        Offer("rules.txt", "new rules"u8.ToArray());
        Offer("story.zip", "no archive"u8.ToArray());
        using var app = TestApp.New(out _, new AppOptions { DataFolder = Path.Combine(_root.FullName, "player") });
        var (incoming, error) = (PathHelper.DataPath + "Incoming", (Error?)null);
        CrossCtxEvtManager.AddEvtListener("metaDownloadFinish", data => error = ((UpdateDataEntity)data!).Error);
        CrossCtxEvtManager.AddEvtListener("keepUnzip", progress =>
        {
            // "0/2" comes before anything is unpacked. The folder is still empty then, as the
            // plain Delete below requires.
            if (!isRefused || progress is not "0/2")
                return;
            // A link can't be removed like a folder.
            Directory.Delete(incoming);
            Directory.CreateSymbolicLink(incoming, _root.CreateSubdirectory("elsewhere").FullName);
        });

        Assert.False(app.Await(UpdateCenter.Instance.Update(_server.Address + Base + ResManifest.FileName)));

        // The listeners must get the error even if clearing up fails as well.
        Assert.NotNull(error);
        Assert.True(isRefused || !Directory.Exists(incoming));
    }

    [Fact]
    public void Listeners_hear_why_no_new_content_comes()
    {
        Offer("rules.txt", "new rules"u8.ToArray());
        // Comes after Offer, so the manifest keeps the hash of "new rules" while the server sends
        // other bytes.
        _server[Base + "rules.txt"] = "bad rules"u8.ToArray();
        using var app = TestApp.New(out var log, new AppOptions { DataFolder = Path.Combine(_root.FullName, "player") });
        var told = new List<string?>();
        CrossCtxEvtManager.AddEvtListener("metaDownloadFinish", data => told.Add(((UpdateDataEntity)data!).Error?.Description));

        Assert.False(Update());

        var hashes = new[] { "bad rules", "new rules" }.Select(text => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))).ToArray();
        // An update reports twice here: without an error at first, then with the reason why it
        // failed.
        Assert.Equal([null, $"rules.txt has the hash {hashes[0]}, not {hashes[1]}."], told);
        Assert.Equal(3, log.Count(entry => entry.Text.Contains(told[1]!)));

        // Puts the right bytes back, so that only the archive is left to fail.
        Offer("rules.txt", "new rules"u8.ToArray());
        Offer("story.zip", "no archive"u8.ToArray());
        Assert.False(Update());
        // Two reports came from the first update, so index 3 is the second report of this one.
        Assert.Contains(log, entry => entry.Text.Contains("can't be installed") && entry.Text.Contains(told[3]!));

        bool Update() => app.Await(UpdateCenter.Instance.Update(_server.Address + Base + ResManifest.FileName));
    }

    /// <summary>
    /// Each case is a name and a change to the prepared test. The change is made on the instance
    /// that runs the case, after rules.txt was offered, so it can spoil the server, the offer or
    /// the program.
    /// </summary>
    public static TheoryData<string, Action<UpdateTests>> Troubles => new()
    {
        { "the back end talks nonsense", test => test._server["/api/game/version"] = "<html>"u8.ToArray() },
        { "the back end refuses", test => test._server["/api/game/version"] = """{"code": 500}"""u8.ToArray() },
        { "the server is dead", test => test._server.Dispose() },
        { "the manifest is damaged", test => test._server[Base + "meta.json"] = "{"u8.ToArray() },
        { "a file is missing", test => test.Offer("lost.txt", null) },
        { "a file has another content", test => test._server[Base + "rules.txt"] = "bad rules"u8.ToArray() },
        { "an archive is damaged", test => test.Offer("story.zip", "no archive"u8.ToArray()) },
        { "an archive leads out of the folder", test => test.Offer("story.zip", Zip(("../../escaped.txt", "!"))) },
        { "a path leads out of the folder", test => test.Offer("../escaped.txt", "!"u8.ToArray()) },
        { "the new program's page is unsafe", test => test.OfferVersion(13, "http://example.com/new") },
        { "this program is newer", test => test.OfferVersion(11) },
        { "nobody knows how old this program is", test => test.Pack(ResManifest.FileName, "") },
    };

    /// <summary>
    /// The cases hold delegates, which can't be serialized for a list of tests in advance, so they
    /// are enumerated only when the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Troubles), DisableDiscoveryEnumeration = true)]
    public void In_trouble_the_game_starts_with_the_content_it_has(string trouble, Action<UpdateTests> cause)
    {
        Offer("rules.txt", "new rules"u8.ToArray());
        cause(this);

        // The good rules.txt must not come through alone: the start takes over the whole offer or
        // nothing. The name of the trouble is the message on failure.
        Assert.True(Play() is ["old rules", "old story", null], trouble);

        Assert.Empty(_pages);
        Assert.Empty(_root.GetFiles("escaped.txt", SearchOption.AllDirectories));
    }

    [Fact]
    public void The_bar_grows_with_each_download_and_then_with_the_unpacking()
    {
        using var app = TestApp.New();
        using var progress = new UpdateProgress();
        var shown = new List<string>();
        progress.Changed += () => shown.Add(progress.Text);

        CrossCtxEvtManager.PubEvt("downloadSingleProgress", "0/3");
        CrossCtxEvtManager.PubEvt("keepDownload", 0.5f);
        CrossCtxEvtManager.PubEvt("downloadSingleProgress", "1/3");
        CrossCtxEvtManager.PubEvt("downloadSingleProgress", "3/3");
        CrossCtxEvtManager.PubEvt("unzipSingleProgress", 0.5f);
        CrossCtxEvtManager.PubEvt("unzipSingleProgress", 1f);

        // Downloads fill the first 80 percent and unpacking the last 20. Half of the first of
        // three files is 0.5 / 3 × 80 = 13.3, one file is 26.7, and both are cut down to whole
        // numbers. Half of the unpacking gives 80 + 10 = 90.
        Assert.Equal(["0%", "13%", "26%", "80%", "90%", "100%"], shown);
    }

    [Fact]
    public void A_program_that_is_too_old_leads_to_the_new_one()
    {
        OfferVersion(13, "https://example.com/new");

        Play(isEntered: false);

        Assert.Equal([new Uri("https://example.com/new")], _pages);
    }

    /// <summary>Starts the program, waits until the game is entered, and returns what it reads then.</summary>
    /// <param name="look">Is called before new content takes its place, and in the end.</param>
    string?[] Play(bool isEntered = true, Action? look = null)
    {
        using var app = TestApp.New(out _, new AppOptions
        {
            ContentFolder = Path.Combine(_root.FullName, "program"),
            DataFolder = Path.Combine(_root.FullName, "player"),
            Browser = _pages.Add,
        });
        var entries = 0;
        CrossCtxEvtManager.AddNoArgEvtListener("EnterGameCommand", () => entries++);
        CrossCtxEvtManager.AddNoArgEvtListener("startUnzip", () => look?.Invoke());
        var game = new SceneObject("game");
        game.Add<UpdateVersionClearPrefs>();
        game.Add<GameApp>(game => (game._isCdnMode, game._backEnd) = (true, _server.Address));
        // If the game must not be entered, the full second passes; otherwise the wait ends with
        // the first entry. The result isn't needed, because the count is checked below.
        app.RunUntil(() => entries > 0, isEntered ? 20f : 1f);
        // A little longer, so that a second entry would be noticed.
        app.Run(0.1f);
        Assert.Equal(isEntered ? 1 : 0, entries);
        look?.Invoke();
        // A name that is found nowhere gives null, which sets a missing file apart from an empty
        // one.
        return [.. new[] { "rules.txt", "story/1.txt", "story/2.txt" }
            .Select(name => PathHelper.FullPathForFileName(name) is { } path ? File.ReadAllText(path) : null)];
    }

    void Pack(string name, string text)
    {
        var path = Path.Combine(_root.FullName, "program", name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// The clip has 1000 samples a second, so its length in seconds tells later which of two
    /// packages it came from.
    /// </summary>
    static void Compose(string folder, int seconds)
    {
        using var app = TestApp.New();
        var package = new Package();
        package.Bundle("Audio").Add("tune", AudioClip.Of("tune", 1000, 1, new short[seconds * 1000]));
        package.Write(folder, folder);
    }

    /// <summary>
    /// Version and page are what the program compares and opens. The address of the content is that
    /// of this test's own server.
    /// </summary>
    void OfferVersion(int version, string page = "") => _server["/api/game/version"] = Encoding.UTF8.GetBytes(
        JsonConvert.SerializeObject(new { code = 200, data = new { version, pkg_url = page, meta_url = _server.Address + "/content" } }));

    /// <summary>
    /// With null the manifest lists the file, with the hash and size of empty content, but nothing
    /// is stored, so a path that was not offered before answers 404. Because the manifest is
    /// written last, a test that wants to damage it or a file has to do so after this call.
    /// </summary>
    void Offer(string path, byte[]? file)
    {
        _new[path] = file ?? [];
        if (file != null)
            _server[Base + path] = file;
        var files = _new.ToDictionary(entry => entry.Key, entry => new { hash = Convert.ToHexString(SHA256.HashData(entry.Value)), size = entry.Value.Length.ToString() });
        _server[Base + "meta.json"] = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(new { version = 12, files }));
    }

    /// <summary>A newer bundle of the packed game, in which one picture looks like another.</summary>
    void OfferPictures(ContentSystem content, string changed, string like)
    {
        const string folder = "AssetBundles/StandaloneWindows/";
        var info = content.Catalogue.FindBundle("pictures")!;
        using var packed = new BundleFile(content.Locate(info)!);
        // Each entry keeps its name and type; only the changed one gets the bytes of the other
        // picture.
        var file = BundleFile.Write(packed.Entries.Values.Select(entry =>
            (entry.Name, entry.Type, packed.Read(entry.Name == changed ? packed.Entries[like] : entry))));
        // The bundle gets a new file name, size and hash, and the catalogue below is a copy that
        // points to it. Without that catalogue the program would go on using the old file.
        var newInfo = info with { File = "pictures-new.bundle", Size = file.Length, Hash = Convert.ToHexString(SHA256.HashData(file)) };
        Offer(folder + newInfo.File, file);
        var catalogue = new Catalogue
        {
            _bundles = [.. content.Catalogue.Bundles.Select(bundle => bundle == info ? newInfo : bundle)],
            _addresses = [.. content.Catalogue.Addresses],
        };
        Offer(folder + Downloads.CatalogueFile, BundleFile.Write([("catalogue", KnownTypes.NameOf(typeof(Catalogue)), AssetStore.Write(catalogue, _ => default))]));
    }

    /// <summary>
    /// An entry whose name ends with a slash and whose text is empty stands for a folder.
    /// </summary>
    static byte[] Zip(params (string Name, string Text)[] entries)
    {
        using var bytes = new MemoryStream();
        // The archive writes its directory only when it is disposed, so this block must end before
        // the bytes are taken.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, text) in entries)
            {
                // While an archive is being created only one entry can be open at a time, so each
                // writer is closed before the next entry begins.
                using var writer = new StreamWriter(archive.CreateEntry(name).Open());
                writer.Write(text);
            }
        return bytes.ToArray();
    }
}
