/*
 * Checks three kinds of singleton: a component placed in a scene, a component made when it is
 * first asked for, and a plain object. The small services at the end add nothing but a counter for
 * Init, so the tests see the behaviour of their base classes. Frames are stepped where a component
 * has to be gone before the next check.
 */
using Runtime;

namespace Tests;

public class SingletonTests
{
    [Fact]
    public void The_first_component_stays_and_later_ones_remove_themselves()
    {
        using var app = TestApp.New();
        Assert.Null(SceneService.Instance);
        var first = new SceneObject("first").Add<SceneService>();
        var second = new SceneObject("second").Add<SceneService>();
        app.Step();

        Assert.Same(first, SceneService.Instance);
        // The later component removes itself but leaves its object standing, and its Init is not
        // run.
        Assert.True(second.IsMissing());
        Assert.False(second.Object.IsMissing());
        Assert.Equal((1, 0), (first.Inits, second.Inits));

        first.Destroy();
        app.Step();
        Assert.Null(SceneService.Instance);
        // With the first one gone the place is free again, and the next component takes it as soon
        // as it is added.
        Assert.Same(new SceneObject("third").Add<SceneService>(), SceneService.Instance);
    }

    [Fact]
    public void One_made_on_demand_outlives_its_scene_and_can_be_released()
    {
        using var app = TestApp.New();
        var made = LastingService.Instance;
        app.Scenes.Unload(app.Scenes.Active);
        Assert.Same(made, LastingService.Instance);

        LastingService.ReleaseInstance();
        // The successor is asked for before a frame has passed since the release. The end of the
        // old one must not clear the new one's place.
        var next = LastingService.Instance;
        app.Step();
        Assert.NotSame(made, next);
        Assert.Same(next, LastingService.Instance);
    }

    [Fact]
    public void Each_application_has_its_own()
    {
        PlainService before;
        using (TestApp.New())
        {
            // Kept beyond the using block so that it can be compared with the instance of the next
            // application.
            before = PlainService.Instance;
            Assert.Same(before, PlainService.Instance);
        }
        using var app = TestApp.New();
        Assert.NotSame(before, PlainService.Instance);
    }

    sealed class SceneService : SingletonSceneBehavior<SceneService>
    {
        public int Inits { get; private set; }
        protected override void Init() => Inits++;
    }

    sealed class LastingService : SingletonSceneBehaviorAutoCreateNoDestroy<LastingService>;

    sealed class PlainService : Singleton<PlainService>;
}
