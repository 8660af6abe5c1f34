/*
 * Checks loading, holding, downloading and updating of content against a small sample packed for
 * each test. SampleContent has the program's own folder, a server folder and a player folder, and
 * starts apps on them. Downloads and background loads advance while the app runs, so tests drive
 * them with RunUntil or with Wait, which also returns the result. Most tests look at the log as
 * well, since a failed request must leave one line and a successful one none.
 */
namespace Tests;

public sealed class ContentTests : IDisposable
{
    readonly SampleContent _sample = new();

    public void Dispose() => _sample.Dispose();

    [Fact]
    public void An_asset_comes_with_what_it_refers_to_and_goes_when_nobody_holds_it()
    {
        using var app = _sample.Start(out var log);

        var sign = app.Content.Load<Template>("signs", "Sign")!;
        var again = app.Content.Load<Template>("signs/first");
        var picture = sign.Root.Get<Sign>()!._picture!;

        Assert.Same(sign, again);
        Assert.Same(picture, app.Content.Load<Sprite>("pictures", "wood"));
        Assert.Equal(100_000, picture.Texture!.Png.Length);
        // The two signs refer to each other, so loading must cope with a circle.
        Assert.Same(sign, sign.Root.Get<Sign>()!._next!.Root.Get<Sign>()!._next);
        Assert.Equal("plank", app.Content.Open("signs")!.LoadAll<Sprite>().Single().Name);

        // Two loads and one Open hold this bundle, so it takes three releases until the sign goes.
        // The picture outlives it, because its own bundle was also loaded directly.
        app.Content.Release("signs");
        app.Content.Release("signs");
        Assert.True(sign.Exists());
        app.Content.Release("signs");
        Assert.True(sign.IsMissing());
        Assert.True(picture.Exists());
        app.Content.Release("pictures");
        Assert.True(picture.IsMissing());
        Assert.Empty(log);
    }

    [Fact]
    public void A_scene_is_found_by_its_name()
    {
        using var app = _sample.Start(out var log);

        var load = app.Scenes.Load("street");

        Assert.True(app.RunUntil(() => load.IsDone, 1));
        Assert.Equal(["lamp", "tree"], load.Scene!.Roots.Select(root => root.Name));
        Assert.Empty(log);
    }

    [Fact]
    public void Content_on_the_server_is_fetched_when_it_is_asked_for()
    {
        using var app = _sample.Start(out var log);
        app.Content.Server.BytesPerSecond = 500_000;
        Assert.InRange(app.Content.Downloads.SizeOf("themes/sea")!.Value, 1_000_000, 1_001_000);

        var load = app.Content.LoadInBackground<Note>("themes/sea/motto");
        // About 1,000,000 bytes at 500,000 a second take two seconds, so the load is roughly half
        // done after one.
        app.Run(1);
        Assert.InRange(load.Progress, 0.3f, 0.6f);
        Assert.True(app.RunUntil(() => load.IsDone, 2));

        Assert.Equal("old", load.Asset!._text);
        Assert.Equal(0, app.Content.Downloads.SizeOf("themes/sea"));
        // The hold is given up before the download is cleared. After that the size is no longer 0,
        // as the content would have to be fetched again.
        load.Release();
        Assert.Null(load.Asset);
        app.Content.Downloads.Clear("themes/sea");
        Assert.NotEqual(0, app.Content.Downloads.SizeOf("themes/sea"));
        Assert.Empty(log);
    }

    [Fact]
    public void Content_comes_over_the_web_too()
    {
        using var server = new LoopbackServer(_sample.Server);
        using var app = _sample.Start(out var log, server.Address);

        Assert.False(Wait(app, app.Content.Downloads.CheckForUpdate()));
        Assert.Equal("old", Wait(app, app.Content.LoadInBackground<Note>("theme", "motto").Task)!._text);
        Assert.Empty(log);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void A_download_is_tried_three_times(int failures, bool arrives)
    {
        using var app = _sample.Start(out var log);
        app.Content.Server.FailuresToCome = failures;

        var download = app.Content.Downloads.Fetch("themes/sea/motto", "themes/sea/wave");

        Assert.Equal(arrives, Wait(app, download.Task));
        // The log is counted before the Load below, which writes a line of its own when the
        // content is not there.
        Assert.Equal(arrives ? 0 : 1, log.Count);
        Assert.Equal(arrives, app.Content.Load<Note>("theme", "motto") != null);
    }

    [Fact]
    public void A_file_that_arrives_damaged_is_not_kept()
    {
        using var app = _sample.Start(out var log);
        Damage(_sample.FileOf("theme", _sample.Server), 5000);

        var load = app.Content.LoadInBackground<Note>("theme", "motto");

        Assert.True(app.RunUntil(() => load.IsDone, 10));
        Assert.Null(load.Asset);
        Assert.Contains("damaged", Assert.Single(log).Text);
        // The damaged file must not stay in the player's folder, where a later load could take it
        // for good.
        Assert.Empty(Directory.GetFiles(_sample.Player, "*.bundle", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_new_catalogue_brings_new_content()
    {
        using (var app = _sample.Start(out var log))
        {
            Assert.False(Wait(app, app.Content.Downloads.CheckForUpdate()));
            _sample.PackNewOnServer("new");
            Assert.True(Wait(app, app.Content.Downloads.CheckForUpdate()));
            Assert.True(app.Content.Downloads.Update());
            Assert.Empty(log);
        }
        // Starts a second app on the same folders, so the catalogue taken over by the first must
        // have outlasted it.
        using (var app = _sample.Start(out _))
            Assert.Equal("new", Wait(app, app.Content.LoadInBackground<Note>("theme", "motto").Task)!._text);
    }

    [Fact]
    public void Missing_content_gives_nothing_and_one_line()
    {
        using var app = _sample.Start(out var log);
        var content = app.Content;
        // The requests are delegates so that they run one at a time and the log can be counted
        // after each. They cover unknown addresses, bundles and names, a wrong type and content
        // not downloaded yet.
        Func<object?>[] requests =
        [
            () => content.Load<Sprite>("nowhere/at/all"),
            () => content.Load<Sprite>("nowhere", "wood"),
            () => content.Load<Sprite>("pictures", "nothing"),
            () => content.Load<Texture>("pictures", "wood"),
            () => content.Load<Note>("theme", "motto"),
            () => content.Open("nowhere"),
            () => Wait(app, content.LoadInBackground<Sprite>("nowhere/at/all").Task),
            () => Wait(app, content.LoadInBackground<Sprite>("pictures", "nothing").Task),
        ];
        for (var i = 0; i < requests.Length; i++)
        {
            Assert.Null(requests[i]());
            Assert.Equal(i + 1, log.Count);
        }
    }

    [Fact]
    public void A_hold_that_was_given_up_gives_nothing_though_others_go_on()
    {
        using var app = _sample.Start(out _);
        var sign = app.Content.Load<Template>("signs", "sign");
        var load = app.Content.LoadInBackground<Template>("signs", "sign");
        Assert.Same(sign, Wait(app, load.Task));
        load.Release();
        // The asset is still alive through the first hold, but a load that was released must not
        // hand it out any more.
        Assert.Null(load.Asset);
        Assert.True(sign.Exists());
    }

    [Fact]
    public void An_application_that_ended_holds_no_files()
    {
        using (var app = _sample.Start(out _))
            Assert.NotNull(app.Content.Load<Template>("signs", "sign"));
        // Asks for sole access, so that a handle kept by the ended app can make the opening fail.
        foreach (var file in Directory.GetFiles(_sample.Folder))
            File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
    }

    [Fact]
    public void Without_content_of_its_own_a_program_has_nothing_to_update()
    {
        Directory.Delete(_sample.Folder, recursive: true);
        using var app = _sample.Start(out _);
        Assert.False(Wait(app, app.Content.Downloads.CheckForUpdate()));
    }

    [Fact]
    public void What_fails_tells_why()
    {
        using var app = _sample.Start(out var log);
        var download = app.Content.Downloads.Fetch("nowhere");
        Assert.False(Wait(app, download.Task));
        Assert.Contains("'nowhere'", Assert.Single(log).Text);
        Assert.IsType<KeyNotFoundException>(download.Failure);
        // The failure is read without running the app, so an unknown address must be refused at
        // once.
        Assert.IsType<KeyNotFoundException>(app.Content.LoadInBackground<Note>("nowhere").Failure);

        app.Content.Server.IsReachable = false;
        var load = app.Content.LoadInBackground<Note>("theme", "motto");
        Assert.Null(Wait(app, load.Task));
        Assert.IsType<IOException>(load.Failure);
    }

    [Fact]
    public void A_text_comes_as_it_was_packed_and_one_can_ask_silently_for_it()
    {
        using var app = _sample.Start(out var log);
        Assert.Equal("Grüße", app.Content.Load<PackedFile>("texts/credits")!.Text);
        // Asking must neither throw nor log, even for a bundle that doesn't exist.
        Assert.Equal([true, true, false, false, false], new[]
        {
            app.Content.Has("texts/credits"), app.Content.Has("pictures", "Credits"),
            app.Content.Has("texts/none"), app.Content.Has("pictures", "none"), app.Content.Has("none", "credits"),
        });
        Assert.Empty(log);
    }

    [Fact]
    public void A_damaged_bundle_gives_an_error_and_never_a_crash()
    {
        var file = _sample.FileOf("signs");
        var sound = File.ReadAllBytes(file);
        // Tries every 41st position: first with one byte changed, then with the file cut off
        // there, which at 0 leaves it empty. The whole file is written back last, so each round
        // starts from good bytes.
        for (var at = 0; at < sound.Length; at += 41)
        {
            Damage(file, at);
            Try();
            File.WriteAllBytes(file, sound[..at]);
            Try();
            File.WriteAllBytes(file, sound);
        }

        void Try()
        {
            using var app = _sample.Start(out var log);
            // A load that still succeeds is accepted. One that gives nothing must log exactly one
            // line, and an exception fails the test.
            if (app.Content.Load<Template>("signs", "sign") == null)
                Assert.Single(log);
        }
    }

    /// <summary>
    /// Runs the app until the task is complete, for 10 seconds at most. Reading Result straight
    /// away would block the thread that has to step the app.
    /// </summary>
    static T Wait<T>(App app, Task<T> task)
    {
        Assert.True(app.RunUntil(() => task.IsCompleted, 10));
        return task.Result;
    }

    static void Damage(string file, int at)
    {
        var bytes = File.ReadAllBytes(file);
        // Flips four bits, so the byte differs whatever it was. The position must lie within the
        // file.
        bytes[at] ^= 0x55;
        File.WriteAllBytes(file, bytes);
    }
}
