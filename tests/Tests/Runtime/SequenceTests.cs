/*
 * Runs lists of commands through CommandSequenceRunner and checks their timing, their targets and
 * how a run ends. Play returns a task that completes after the last command or is canceled with
 * its object. The tests move the app's clock in steps around the expected moments and look at the
 * scene or at a list of calls in between.
 */
using Runtime;

namespace Tests;

public class SequenceTests
{
    [Fact]
    public void Commands_follow_each_other_in_every_copy_of_a_template_and_the_parallel_ones_end_together()
    {
        using var app = TestApp.New(out var log);
        var template = SceneObject.Dormant("chest");
        var lid = template.AddChild("lid").Add<Animator>(animator => animator._controller = new AnimatorController("lid")
            .State("shut").State(new AnimationClip("open").Until(1f)).Go("shut", "open", "open")
            .Layer().State("dull").State("open"));
        var (light, shadow) = (template.AddChild("light"), template.AddChild("shadow"));
        light.SetActive(false);
        // The commands name children of the template. In a copy they have to act on the copy's own
        // children, which the checks below look up by name. The null entry is passed over without
        // a log entry.
        template.Add<CommandSequenceRunner>(runner => runner._commands =
        [
            new EnableSceneObjectCommand { Target = shadow, Enable = false },
            null,
            new PlayAnimationCommand { Animator = lid, StateName = "open", LayerIndex = 1, WaitForCompletion = false },
            new RunInParallelCommand { Commands = [new DelayCommand { DelayInSeconds = 0.5f }, new SetAnimatorTriggerCommand { Animator = lid, TriggerName = "open" }] },
            new PlayAnimationCommand { Animator = lid, StateName = "open" },
            new EnableSceneObjectCommand { Target = light },
        ]);
        var chest = template.Copy();

        var play = chest.Get<CommandSequenceRunner>()!.Play();

        // No frame has passed yet: commands that needn't wait run within Play itself. The second
        // layer already shows "open", while the first stays "shut" until a frame acts on the
        // trigger.
        Assert.False(chest.Find("shadow")!.IsActive);
        Assert.Equal(["shut", "open"], chest.Find<Animator>("lid")!.Layers.Select(layer => layer.State));
        // The delay of 0.5 and one clip of 1 second would be over at 1.5. The light comes on
        // between 1.9 and 2.2, which fits two clips in a row, the one set off by the trigger and
        // the one played after it.
        app.Run(1.9f);
        Assert.False(chest.Find("light")!.IsActive);
        app.Run(0.3f);
        Assert.True(play.IsCompletedSuccessfully);
        Assert.True(chest.Find("light")!.IsActive);
        Assert.Empty(log);
    }

    [Fact]
    public void A_new_run_or_the_end_of_the_object_ends_the_one_before()
    {
        using var app = TestApp.New(out var log);
        var calls = new List<string>();
        var runner = new SceneObject("runner").Add<CommandSequenceRunner>(r =>
            (r._playTrigger, r._commands) = (EPlayTrigger.PlayOnEnable, [new DelayCommand(), new Call(calls)]));
        app.Run(0.5f);
        // The first run began when the component was enabled and would call at about 1 second. The
        // new run replaces it at 0.5, so nothing is called by 1.4 and there is a single call by
        // 1.6.
        var second = runner.Play();
        app.Run(0.9f);
        Assert.Empty(calls);
        app.Run(0.2f);
        Assert.Single(calls);
        Assert.True(second.IsCompletedSuccessfully);

        var third = runner.Play();
        runner.Object.Destroy();
        app.Run(1.1f);
        // Destroying the object cancels the waiting task; the command after the delay is not
        // reached and nothing is logged.
        Assert.True(third.IsCanceled);
        Assert.Single(calls);
        Assert.Empty(log);
    }

    sealed class Call(List<string> calls) : ISequenceCommand
    {
        public Task ExecuteAsync(CancellationToken token)
        {
            calls.Add("called");
            return Task.CompletedTask;
        }
    }
}
