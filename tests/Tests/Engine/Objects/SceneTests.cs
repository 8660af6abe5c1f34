/*
 * Checks how scenes are loaded, replaced, awaited and unloaded. A test sets Scenes.Source to hand
 * out a Template, either finished at once or through a TaskCompletionSource that lets it choose
 * the moment of arrival. Source has to be set before Load is called. SceneOf builds the small
 * templates, Loader writes its hooks into the list kept as the app's state, and Phoenix makes a
 * successor whenever it is destroyed.
 */
namespace Tests;

public class SceneTests
{
    [Fact]
    public void A_scene_takes_the_place_of_its_namesake_and_what_lasts_stays()
    {
        using var app = TestApp.New(out var log);
        var told = new List<string>();
        // Builds a new template for each load as a finished task, so the scene is there as soon as
        // Load returns.
        app.Scenes.Source = _ => new(Task.FromResult<Template?>(SceneOf("board")));
        app.Scenes.Loaded += scene => told.Add(scene.Name);
        app.Scenes.Keep(new SceneObject("music"));
        var first = app.Scenes.Load("level").Scene!;
        var board = app.Scenes.FindObject("board")!;

        // Additive, so the first "level" stays and two boards exist side by side, although both
        // scenes have the same name.
        var second = app.Scenes.Load("level", additive: true);
        Assert.Equal(2, app.Scenes.FindAll<Transform>().Count(node => node.Name == "board"));
        app.Scenes.Unload(first);

        // No step lies between, so unloading destroys the scene's objects at once.
        Assert.True(board.IsMissing());
        Assert.Same(second.Scene, app.Scenes.Active);
        Assert.Same(second.Scene, app.Scenes.Find("level"));

        // Not additive: it replaces the second scene, and only the kept "music" survives, in the
        // Lasting scene.
        var third = app.Scenes.Load("level");
        Assert.Same(third.Scene, Assert.Single(app.Scenes.All, scene => scene != app.Scenes.Lasting));
        Assert.NotNull(app.Scenes.FindObject("music"));
        Assert.Equal(["level", "level", "level"], told);
        Assert.Empty(log);
    }

    [Fact]
    public void A_scene_waits_ready_until_it_may_begin_and_a_routine_waits_for_it()
    {
        using var app = TestApp.New(out var log);
        var arrives = new TaskCompletionSource<Template?>();
        app.Scenes.Source = _ => new(arrives.Task);
        var load = app.Scenes.Load("level");
        // Holds the load at the point where its template has arrived but its objects are not yet
        // in the scene.
        load.AllowActivation = false;
        var isTold = false;
        // The load will replace the current scene; unless the loader is kept, its routine would go
        // with that scene before it could go on.
        app.Scenes.Keep(new SceneObject("loader"));
        app.Scenes.FindObject("loader")!.Add<Loader>().StartRoutine(Wait());

        app.Run(0.1f);
        Assert.False(load.IsReady);
        arrives.SetResult(SceneOf("board"));
        app.Run(0.1f);
        Assert.True(load.IsReady);
        Assert.Null(app.Scenes.FindObject("board"));
        Assert.False(isTold);

        load.AllowActivation = true;
        app.Run(0.1f);
        Assert.NotNull(app.Scenes.FindObject("board"));
        Assert.True(isTold);
        Assert.Empty(log);

        System.Collections.IEnumerator Wait()
        {
            yield return load;
            isTold = true;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_awaits_a_scene_goes_on_before_its_first_frame_or_when_it_failed(bool exists)
    {
        using var app = TestApp.New(out var log);
        var arrives = new TaskCompletionSource<Template?>();
        app.Scenes.Source = _ => new(arrives.Task);
        var calls = new List<string>();
        // Dormant, so the board's hooks stay silent while the template is built and "enabled" is
        // written only when the scene comes in.
        var root = SceneObject.Dormant("scene");
        root.AddChild("board").Add<Loader>();
        app.SetState(calls);
        // Runs up to its await before the template arrives, so the test covers a caller that is
        // really waiting. With a template it goes on between "enabled" and "first frame"; with
        // null it gets null, and one entry is logged.
        Prepare().Forget();
        app.Step();

        arrives.SetResult(exists ? new("scene", root) : null);
        app.Run(0.1f);

        Assert.Equal(exists ? ["enabled", "loaded", "first frame"] : ["failed"], calls);
        Assert.Equal(exists ? 0 : 1, log.Count);

        async Task Prepare() => calls.Add(await app.Scenes.Load("level", additive: true) == null ? "failed" : "loaded");
    }

    [Fact]
    public void Objects_that_bring_each_other_back_dont_keep_the_program_from_ending()
    {
        // Has no using, because Dispose itself is what is being tested.
        var app = TestApp.New();
        new SceneObject("phoenix").Add<Phoenix>();
        // Destroys the first phoenix, which leaves a new one behind. Clearing up until no object
        // is left would therefore go on forever.
        app.Scenes.Unload(app.Scenes.Active);
        new SceneObject("phoenix").Add<Phoenix>();

        app.Dispose();

        Assert.True(app.IsDisposed);
    }

    static Template SceneOf(string name)
    {
        var root = SceneObject.Dormant("scene");
        root.AddChild(name);
        return new("scene", root);
    }

    sealed class Loader : Component
    {
        protected override void OnEnabled() => App.Current.State<List<string>>().Add("enabled");
        protected override void OnFirstFrame() => App.Current.State<List<string>>().Add("first frame");
    }

    sealed class Phoenix : Component
    {
        protected override void OnDestroyed() => new SceneObject("phoenix").Add<Phoenix>();
    }
}
