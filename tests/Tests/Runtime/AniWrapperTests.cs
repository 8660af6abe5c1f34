/*
 * Checks that whoever plays a state through AniWrapper hears of its end once, also if the state is
 * missing or left early. Each test builds a lid with two states of one second, lets time pass with
 * Run, and reads from _done which callbacks came and in what order.
 */
using Runtime;

namespace Tests;

public class AniWrapperTests
{
    readonly List<string> _done = [];

    [Fact]
    public void Tells_once_when_a_state_has_played_to_its_end()
    {
        using var app = TestApp.New();
        var lid = Lid();
        lid.Play("open", Done("open"));
        app.Run(0.9f);
        Assert.Empty(_done);
        // 1.1 seconds in all, just past the end of the clip.
        app.Run(0.2f);
        lid.CrossFade("close", 0.1f, Done("close"));
        app.Run(1.1f);
        Assert.Equal(["open", "close"], _done);
    }

    [Fact]
    public void The_next_state_drops_the_callback_unless_it_is_forced()
    {
        using var app = TestApp.New();
        var lid = Lid();
        lid.Play("open", Done("dropped"));
        lid.Play("close", Done("forced"));
        app.Run(0.5f);
        // Completes "close" at once because it is forced, while "dropped" was lost without a call.
        // At double speed the clip lasts half a second, so 0.6 is enough.
        lid.Play("open", Done("open"), speed: 2f, forceComplete: true);
        Assert.Equal(["forced"], _done);
        app.Run(0.6f);
        Assert.Equal(["forced", "open"], _done);
    }

    [Fact]
    public void Nobody_waits_for_ever_for_a_state_that_is_missing()
    {
        using var app = TestApp.New();
        Lid().Play("jump", Done("jump"));
        // Here there isn't even an Animator, while the lid only lacks the state.
        new SceneObject("still").Add<AniWrapper>().Play("open", Done("still"));
        app.Step();
        Assert.Equal(["jump", "still"], _done);
    }

    [Fact]
    public void Nobody_waits_for_ever_for_a_state_that_was_left()
    {
        using var app = TestApp.New();
        var lid = Lid();
        lid.Play("close", Done("close"));
        app.Run(0.5f);
        // Switching the object off and on leaves "close" halfway, and its callback must still come
        // with the next step.
        lid.Object.SetActive(false);
        lid.Object.SetActive(true);
        app.Step();
        lid.Get<Animator>()!.Controller!.Go("open", "close");
        lid.Play("open", Done("open"));
        app.Run(0.9f);
        Assert.Equal(["close"], _done);
        app.Run(0.2f);
        Assert.Equal(["close", "open"], _done);
    }

    Action Done(string name) => () => _done.Add(name);

    static AniWrapper Lid()
    {
        var lid = new SceneObject("lid");
        lid.Add<Animator>(animator => animator._controller = new AnimatorController("lid")
            .State(new AnimationClip("open").Until(1f))
            .State(new AnimationClip("close").Until(1f)));
        return lid.Add<AniWrapper>();
    }
}
