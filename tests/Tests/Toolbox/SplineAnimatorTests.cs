/*
 * Sends a traveller along a straight spline of 10 units on the X axis and compares its place with
 * the time that has passed. The Animator helper builds way and traveller, and its callback sets
 * the private fields a case needs. TestApp then runs the frames, so a place can be read off as a
 * share of 10.
 */
using Toolbox;
using static Toolbox.SplineAnimator;

namespace Tests;

public class SplineAnimatorTests
{
    // A straight way of 10 units. The second of a way of 2 seconds tells the eases and loops apart.
    [Theory]
    [InlineData(LoopMode.Once, EasingMode.None, 0.5f, 2.5f)]
    [InlineData(LoopMode.Once, EasingMode.EaseIn, 1f, 2.5f)]
    [InlineData(LoopMode.Once, EasingMode.EaseInOut, 0.5f, 1.25f)]
    [InlineData(LoopMode.Once, EasingMode.EaseOut, 3f, 10f)]
    [InlineData(LoopMode.Loop, EasingMode.None, 3f, 5f)]
    [InlineData(LoopMode.PingPong, EasingMode.None, 2.5f, 7.5f)]
    [InlineData(LoopMode.LoopEaseInOnce, EasingMode.EaseInOut, 1f, 2.5f)]
    [InlineData(LoopMode.LoopEaseInOnce, EasingMode.EaseInOut, 2.5f, 5f)]
    public void It_goes_along_the_way_as_its_loop_and_ease_say(LoopMode loop, EasingMode easing, float seconds, float place)
    {
        using var app = TestApp.New();
        var animator = Animator(a => (a._loop, a._easing, a._duration) = (loop, easing, 2f));
        // Ten units in 2 seconds make a speed of 5. With an ease the top speed is twice that.
        Assert.Equal(easing == EasingMode.None ? 5f : 10f, animator.MaxSpeed, 1e-3f);
        app.Run(seconds, 0.05f);
        // EaseIn at 1 second is half the time, squared 0.25, so 2.5. Ping-pong at 2.5 seconds has
        // come back for half a second, so 7.5. The loop that eases in once goes on at its top
        // speed of 10 after 2 seconds, so half a second more gives 5.
        Assert.Equal(place, animator.Transform.Position.X, 0.02f);
    }

    [Fact]
    public void Its_end_is_told_once_though_the_curve_ends_short_of_it()
    {
        using var app = TestApp.New();
        var animator = Animator(a => (a._loop, a._easing, a._animationCurve) = (LoopMode.Once, EasingMode.AnimationCurve, Curve.Line(0, 0, 1, 0.9f)));
        var arrived = 0;
        animator.Completed += () => arrived++;
        app.Run(2f);
        // Playing again after the end must not raise Completed a second time, and the place stays
        // 10 although the curve stops at 0.9.
        animator.Play();
        app.Run(2f);
        Assert.Equal((1, 10f, false), (arrived, animator.Transform.Position.X, animator.IsPlaying && animator.NormalizedTime < 1f));
    }

    [Fact]
    public void Time_and_speed_follow_from_each_other_and_from_the_way()
    {
        using var app = TestApp.New();
        var animator = Animator(a => (a._method, a._maxSpeed) = (Method.Speed, 5f));
        // With Method.Speed the duration follows from length and speed, so the 9 has no effect: 10
        // / 5 = 2, and 20 / 5 = 4 once the knot has moved.
        animator.Duration = 9f;
        Assert.Equal(2f, animator.Duration, 1e-3f);
        animator.Container!.MoveKnot(^1, new(20, 0, 0));
        Assert.Equal(4f, animator.Duration, 1e-3f);

        (animator.StartOffset, animator.NormalizedTime) = (0.5f, 0.75f);
        // 0.5 + 0.75 wraps round to 0.25, a quarter of 20.
        Assert.Equal(5f, animator.Transform.Position.X, 0.02f);
    }

    [Fact]
    public void The_chosen_axis_points_along_the_way()
    {
        using var app = TestApp.New();
        var animator = Animator(a => a._duration = 1f);
        animator.ObjectForwardAxis = ObjectAxis.NegativeY;
        // Forward may not lie on the line of the up axis, so the negative Y is refused; Y itself
        // makes the two axes change places.
        Assert.Equal(ObjectAxis.Z, animator.ObjectForwardAxis);
        animator.ObjectForwardAxis = ObjectAxis.Y;
        Assert.Equal((ObjectAxis.Y, ObjectAxis.Z), (animator.ObjectForwardAxis, animator.ObjectUpAxis));
        app.Run(0.5f);
        Assert.Equal(0f, Vector3.Distance(Vector3.UnitX, animator.Transform.Up), 1e-3f);
    }

    static SplineAnimator Animator(Action<SplineAnimator> setup)
    {
        var way = new SceneObject("way").Add<SplineContainer>();
        way.Add(new(new Knot(Vector3.Zero), new Knot(new(10, 0, 0))));
        return new SceneObject("traveller").Add<SplineAnimator>(animator =>
        {
            animator._container = way;
            setup(animator);
        });
    }
}
