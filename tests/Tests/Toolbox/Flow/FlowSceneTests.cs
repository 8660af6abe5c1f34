/*
 * Checks the flow operations that change the scene: motions, paths, animations, parents,
 * visibility and loading. Each test puts an operation into a flow, lets the app run past the
 * operation's duration, and compares the object's transform or state with values worked out by
 * hand. Completion is checked as well, since a step has to last as long as its motion and an
 * operation that can't work holds its step. What one step loads reaches the next through a named
 * parameter of the flowchart.
 */
using Toolbox;
using static Tests.Flows;

namespace Tests;

public class FlowSceneTests
{
    /// <summary>
    /// Each row holds a motion and the local place, angles and scale it should lead to. The ball
    /// starts at local 5 in a room at 10. A relative move adds: (5 + 1, frozen 5, 5 + 3) = (6, 5,
    /// 8). A move in the world subtracts the room: y is 2 - 10 = -8. A relative scale multiplies,
    /// so 1 becomes 2.
    /// </summary>
    public static TheoryData<MotionOperation, Vector3, Vector3, Vector3> Motions => new()
    {
        { new DOLocalMove { MoveValue = new(1, 2, 3) }, new(1, 2, 3), Vector3.Zero, Vector3.One },
        { new DOLocalMove { MoveValue = new(1, 2, 3), IsRelative = true, IsFreezeY = true }, new(6, 5, 8), Vector3.Zero, Vector3.One },
        { new DOMove { MoveValue = new(1, 2, 3), IsFreezeX = true }, new(5, -8, -7), Vector3.Zero, Vector3.One },
        { new DOLocalScale { ScaleValue = new(2), IsRelative = true, IsFreezeY = true }, new(5), Vector3.Zero, new(2, 1, 2) },
        { new DOLocalRotate { EulerAngles = new(0, 90, 40), IsFreezeZ = true }, new(5), new(0, 90, 0), Vector3.One },
        { new DORotate { EulerAngles = new(30, 0, 0), IsRelative = true }, new(5), new(30, 0, 0), Vector3.One },
        { new DOLocalMove { MoveValue = new(9), IsFreezeX = true, IsFreezeY = true, IsFreezeZ = true }, new(5), Vector3.Zero, Vector3.One },
    };

    [Theory]
    [MemberData(nameof(Motions))]
    public void A_motion_changes_the_free_axes(MotionOperation motion, Vector3 place, Vector3 angles, Vector3 scale)
    {
        using var app = TestApp.New();
        var room = new SceneObject("room");
        room.Transform.Position = new(10);
        var ball = room.AddChild("ball", new Transform { _position = new(5) });
        motion.Target = ball;
        var flow = Run(motion);
        // With all three axes frozen there is nothing to move, so the step is over at once instead
        // of lasting its time.
        Assert.Equal(motion is { IsFreezeX: true, IsFreezeY: true, IsFreezeZ: true }, flow.IsCompleted);
        app.Run(1.1f);
        Assert.True(flow.IsCompleted);
        Near(place, ball.Transform.LocalPosition);
        Near(angles, ball.Transform.LocalAngles);
        Near(scale, ball.Transform.LocalScale);
    }

    [Fact]
    public void Relative_motions_may_count_from_another_object_and_leave_the_frozen_axes_alone()
    {
        using var app = TestApp.New();
        var (ball, post) = (new SceneObject("ball"), new SceneObject("post"));
        (post.Transform.Position, post.Transform.EulerAngles) = (new(10, 10, 10), new(0, 40, 0));
        // The free axes count from the post, 10 + 1 = 11, while the frozen y keeps the ball's own
        // 0 and does not take over the post's 10. The rotation below does likewise: 40 + 30 = 70
        // around y, and x stays 0.
        Run(new DOMove { Target = ball, Reference = post, MoveValue = new(1, 1, 1), IsRelative = true, IsFreezeY = true });
        app.Run(1.1f);
        Near(new(11, 0, 11), ball.Transform.Position);
        Run(new DORotate { Target = ball, Reference = post, EulerAngles = new(20, 30, 0), IsRelative = true, IsFreezeX = true });
        app.Run(1.1f);
        Near(new(0, 70, 0), ball.Transform.EulerAngles);
    }

    [Fact]
    public void A_motion_of_a_step_that_starts_over_takes_its_whole_time()
    {
        using var app = TestApp.New();
        var ball = new SceneObject("ball");
        var flow = Run(new DOLocalMove { Target = ball, MoveValue = new(4, 0, 0) });
        app.Run(0.6f);
        // Going back by one starts the same step again at 0.6 seconds. Had the time already spent
        // been kept, the motion would be over after the next 0.6; it needs another 0.6 on top.
        flow.Back(1);
        app.Run(0.6f);
        Assert.False(flow.IsCompleted);
        app.Run(0.6f);
        Assert.Equal((true, 4f), (flow.IsCompleted, ball.Transform.Position.X));
    }

    [Theory]
    [InlineData(false, 10f)]
    [InlineData(true, 0f)]
    public void It_takes_an_object_along_a_way(bool isReverse, float end)
    {
        using var app = TestApp.New(out var log);
        var way = new SceneObject("way").Add<SplineContainer>(c => c._splines = [new(new Knot(default), new Knot(new(10, 0, 0)))]);
        // The guide's own duration of 9 seconds must give way to the operation's 0.5, otherwise
        // the ball would hardly have moved after a quarter of a second.
        var (ball, guide) = (new SceneObject("ball"), new SceneObject("guide").Add<SplineAnimator>(a => (a._container, a._duration) = (way, 9f)));
        var flow = Run(new DOPath { Target = ball, Path = guide.Object, IsReverse = isReverse, Duration = 0.5f });
        app.Run(0.25f);
        Assert.Equal(5f, ball.Transform.Position.X, 0.5f);
        app.Run(0.4f);
        Assert.Equal((true, end), (flow.IsCompleted, ball.Transform.Position.X));

        // Both a disabled guide and an object without a SplineAnimator log an error and hold the
        // step.
        guide.Enabled = false;
        Assert.False(Run(new DOPath { Target = ball, Path = guide.Object }).IsCompleted);
        Assert.False(Run(new DOPath { Target = ball, Path = way.Object }).IsCompleted);
        Assert.Equal(2, log.Count(entry => entry.Level == JournalLevel.Error));
    }

    /// <summary>
    /// A clip of 1 second at speed 2 ends after 0.5. With IsAutoFinish off, the custom 0.3 seconds
    /// count instead, and the lid is caught on its way, near 5. Played in reverse it takes about 1
    /// second and leaves the animator standing at speed 0.
    /// </summary>
    [Theory]
    [InlineData(false, true, 0.55f, 0f, 1f)]
    [InlineData(true, true, 1.05f, 0f, 0f)]
    [InlineData(false, false, 0.35f, 5f, 1f)]
    public void It_plays_a_state_to_its_end_or_for_a_time(bool isReverse, bool isAutoFinish, float seconds, float place, float speed)
    {
        using var app = TestApp.New();
        var lid = new SceneObject("lid");
        var open = new AnimationClip("Open").Move("", new(0, default, Ease.Linear), new(1, new(8, 0, 0), Ease.Linear));
        var states = new AnimatorController("lid").State("Closed").State(open);
        // Forwards, the controller goes on to Closed once Open has ended, so the lid is expected
        // back at 0 and not at 8.
        var animator = lid.Add<Animator>(a => a._controller = isReverse ? states : states.Go("Open", "Closed"));
        var flow = Run(new PlayAnimation { Target = lid, AnimName = "Open", AnimSpeed = 2, IsReverse = isReverse, IsAutoFinish = isAutoFinish, CustomDuration = 0.3f });
        // Looks 0.1 seconds before and 0.05 after the given time, so an end that comes too early
        // fails as well as one that comes too late.
        app.Run(seconds - 0.1f);
        Assert.False(flow.IsCompleted);
        app.Run(0.15f);
        Assert.Equal((true, speed), (flow.IsCompleted, animator.Speed));
        Assert.Equal(place, lid.Transform.Position.X, 1.5f);
    }

    [Theory]
    [InlineData(false, 4f)]
    [InlineData(true, 0f)]
    public void A_state_sets_in_later_at_once_or_by_fading_in(bool isCrossFade, float place)
    {
        using var app = TestApp.New();
        var lid = new SceneObject("lid");
        var open = new AnimationClip("Open").Move("", new(0, default, Ease.Linear), new(1, new(8, 0, 0), Ease.Linear));
        lid.Add<Animator>(a => a._controller = new AnimatorController("lid").State("Closed").State(open));
        Run(new PlayAnimation { Target = lid, AnimName = "Open", NormalizedTime = 0.5f, IsCrossFade = isCrossFade, NormalizedTransition = 0.5f });
        app.Step();
        // Set in at once, the state begins at half its way, 8 * 0.5 = 4. When fading in, a single
        // step gives it hardly any weight yet, so the lid is still close to 0.
        Assert.Equal(place, lid.Transform.Position.X, 0.5f);
    }

    [Fact]
    public void Objects_are_shown_hidden_and_put_below_others()
    {
        using var app = TestApp.New();
        var (hand, ball) = (new SceneObject("hand"), new SceneObject("ball"));
        hand.Transform.Position = new(3, 0, 0);
        Run(new SetParent { Parent = hand, Target = ball, IsFixScale = true, FixedScale = new(2) }, new SetActive { Target = ball, IsActive = false });
        // The hand stands at (3, 0, 0), but the ball stays at zero in the world: a new parent does
        // not move it unless its position is fixed. The scale, which is fixed, becomes 2.
        Assert.Equal((hand.Transform, Vector3.Zero, new Vector3(2), false), (ball.Transform.Parent, ball.Transform.Position, ball.Transform.LocalScale, ball.IsActive));
        // Without a parent given, the ball is taken out of the hand and has none.
        Run(new SetParent { Target = ball, IsFixPosition = true });
        Assert.Equal((null, Vector3.Zero), (ball.Transform.Parent, ball.Transform.Position));
    }

    [Fact]
    public void What_one_operation_loads_the_next_ones_work_on()
    {
        using var windows = new TestWindows();
        // The two steps share the object by the parameter's name alone: the first writes it, the
        // second reads it. Both run within Begin, as no step of the app follows before the check.
        var flow = Make(
            Step(new LoadGameObject { ResDir = Own("Pages"), ResName = Own("page"), Target = new() { ParameterName = "loaded" } }),
            Step(new SetActive { Target = new() { ParameterName = "loaded" }, IsActive = false }));
        flow._parameters = [new() { Name = "loaded", Type = StepParameter.ParameterType.GameObject }];
        flow.Begin();
        Assert.Equal(("page", false), (flow.GetGameObjectParameter("loaded")!.Name, flow.GetGameObjectParameter("loaded")!.IsActive));

        // No folder is given, so nothing can be loaded. The step completes all the same, and the
        // target it was given is overwritten with null.
        var nothing = new LoadGameObject { ResName = Own("page"), Target = flow.Object };
        Assert.True(Run(nothing).IsCompleted);
        Assert.Null(nothing.Target.GetValue());
    }

    /// <summary>
    /// Compares by distance, as motions and angles end with rounding errors, and names both vectors
    /// when it fails.
    /// </summary>
    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");
}
