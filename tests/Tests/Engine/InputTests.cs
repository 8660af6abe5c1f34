/*
 * Feeds raw mouse, key, wheel and finger events to Input and checks the touches and key states a
 * game reads from it. Events only queue up until the app steps, so the number of steps between
 * calls is part of what is tested. Touches describes the current frame, and an ended touch stays
 * in it for one frame before it goes.
 */
namespace Tests;

public class InputTests
{
    /// <summary>
    /// The press is reported where it happened, at (10, 20) without movement. The move to (30, 20)
    /// and the release wait for the second frame, which therefore shows a delta of (20, 0).
    /// </summary>
    [Fact]
    public void A_press_and_release_within_one_frame_are_seen_in_two()
    {
        using var app = TestApp.New();
        var input = Input.Current;
        input.Move(new(10, 20));
        input.Press();
        input.Move(new(30, 20));
        input.Release();

        app.Step();
        Assert.Equal([new Touch(Touch.Mouse, new(10, 20), Vector2.Zero, TouchPhase.Began)], input.Touches);
        Assert.True(input.WasPressed() && input.IsDown());
        app.Step();
        Assert.Equal([new Touch(Touch.Mouse, new(30, 20), new(20, 0), TouchPhase.Ended)], input.Touches);
        Assert.True(input.WasReleased());
        app.Step();
        Assert.Empty(input.Touches);
    }

    [Fact]
    public void A_key_that_is_let_go_right_after_the_press_of_another_is_still_held_with_it()
    {
        using var app = TestApp.New();
        var input = Input.Current;
        input.PressKey(Key.LeftControl);
        app.Step();
        input.PressKey(Key.C);
        // The release comes before the step, yet it must show one frame later, or a quick Ctrl+C
        // would be seen as a plain C.
        input.ReleaseKey(Key.LeftControl);
        app.Step();
        Assert.True(input.WasPressed(Key.C) && input.IsDown(Key.LeftControl));
        app.Step();
        Assert.False(input.IsDown(Key.LeftControl));
    }

    [Fact]
    public void The_wheel_moves_two_fingers_apart_and_a_held_key_adds_one()
    {
        using var app = TestApp.New();
        var input = Input.Current;
        input.TurnWheel(1);
        app.Step();
        var before = Spread();
        app.Step();
        Assert.True(Spread() > before);
        app.Run(0.5f);
        Assert.Empty(input.Touches);

        input.PressKey(Key.A);
        input.Move(new(300, 600));
        input.Press();
        app.Step();
        // The second finger mirrors the mouse about (375, 667): 750 - 300 = 450 and 1334 - 600 =
        // 734.
        Assert.Equal(new(450, 734), input.Touches[1].Position);

        float Spread() => Vector2.Distance(input.Touches[0].Position, input.Touches[1].Position);
    }

    [Fact]
    public void Fingers_are_told_apart_and_the_first_is_the_pointer()
    {
        using var app = TestApp.New();
        var input = Input.Current;
        input.PutFinger(1, new(10, 10));
        input.PutFinger(2, new(50, 10));
        app.Step();
        input.MoveFinger(1, new(10, 30));
        app.Step();

        Assert.Equal([(1, TouchPhase.Moved), (2, TouchPhase.Stationary)], input.Touches.Select(t => (t.Id, t.Phase)));
        Assert.Equal(new(10, 30), input.Position);
        Assert.True(input.IsDown());
        input.LiftFinger(1);
        app.Step();
        // The first step may still list finger 1 as ended; after the second only finger 2 is left.
        app.Step();
        Assert.Equal([2], input.Touches.Select(t => t.Id));
    }

    [Fact]
    public void A_finger_takes_over_from_the_mouse_and_from_another_finger()
    {
        using var app = TestApp.New();
        var input = Input.Current;
        input.Press();
        app.Step();
        input.Release();
        // Mouse release and new finger fall into the same frame; a tenth of a second later the
        // finger must be the one touch left, and still down.
        input.PutFinger(1, new(10, 10));
        app.Run(0.1f);
        Assert.Equal((true, 1), (input.IsDown(), Assert.Single(input.Touches).Id));

        input.LiftFinger(1);
        input.PutFinger(2, new(20, 10));
        app.Run(0.1f);
        Assert.Equal((true, 2), (input.IsDown(), Assert.Single(input.Touches).Id));
    }
}
