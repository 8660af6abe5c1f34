/*
 * Checks the order in which SceneLoadingService brings scenes in and takes them away. The source
 * of the app's scenes is replaced by tasks that stay open, so a test decides through Arrive when
 * the content of a scene comes and whether it exists at all. What happens between a request and
 * its arrival can thus be looked at step by step.
 */
using Game;

namespace Tests;

public sealed class SceneLoadingTests : IDisposable
{
    readonly App _app;
    readonly List<JournalEntry> _log;
    readonly SceneLoadingService _service = new();
    readonly Dictionary<string, TaskCompletionSource<Template?>> _content = [];

    public SceneLoadingTests()
    {
        _app = TestApp.New(out _log);
        // Each request gets a new open task under its name; Arrive needs that entry, so the
        // request must come first.
        _app.Scenes.Source = name => new((_content[name] = new()).Task);
    }

    /// <summary>
    /// The lasting scene belongs to the app and not to the service, so it is left out.
    /// </summary>
    IEnumerable<string> Names => _app.Scenes.All.Where(scene => scene != _app.Scenes.Lasting).Select(scene => scene.Name);

    public void Dispose() => _app.Dispose();

    [Fact]
    public void The_next_main_scene_is_there_before_the_last_one_goes_and_persistent_ones_stay()
    {
        _service.LoadPersistentSceneAsync("wrapper").Forget();
        Assert.False(_service.HasPersistentSceneLoaded("wrapper"));
        Arrive("wrapper");
        _service.LoadPersistentSceneAsync("wrapper").Forget();
        Assert.True(_service.HasPersistentSceneLoaded("wrapper"));
        Assert.Contains("already loaded", Assert.Single(_log).Text);

        _service.LoadScene("area");
        Arrive("area");
        string[] seen = [];
        _service.LoadScene("lobby", () =>
        {
            // The listener sees "area" still there while "lobby" is already active. Its exception
            // must not keep "area" from being unloaded afterwards.
            seen = [.. Names, _app.Scenes.Active.Name];
            throw new InvalidOperationException("a failing listener");
        });
        Arrive("lobby");
        Assert.Equal(["wrapper", "area", "lobby", "lobby"], seen);
        Assert.Equal(["wrapper", "lobby"], Names);
    }

    [Fact]
    public void A_second_request_is_refused_while_one_is_under_way_and_not_after_it_has_failed()
    {
        var calls = 0;
        _service.LoadScene("area", () => calls++);
        _service.LoadScene("lobby", () => calls++);
        Assert.Contains("lobby requested while another load is in progress", Assert.Single(_log).Text);
        Arrive("area", exists: false);
        // Neither listener is called: one load failed and the other was refused.
        Assert.Equal(0, calls);

        _service.LoadScene("lobby", () => calls++);
        Arrive("lobby");
        Assert.Equal(1, calls);
    }

    void Arrive(string name, bool exists = true)
    {
        _content[name].SetResult(exists ? new Template(name, SceneObject.Dormant(name)) : null);
        // A few frames let the waiting load go on after its task is done.
        _app.Run(0.1f);
    }
}
