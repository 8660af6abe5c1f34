/*
 * Checks how a rope hangs, falls, rests and is copied. Hang supplies most tests with a rope
 * between two pins 2 units apart; the app then runs until the rope has settled, and its ends or
 * middle point are compared with what its length allows. The rest concerns links to other objects:
 * pins that are moved or switched off, a plate below, a board that is turned and a chain that is
 * copied.
 */
namespace Tests;

public class RopeTests
{
    [Fact]
    public void A_rope_sags_between_its_pins_and_falls_from_the_one_that_lets_go()
    {
        using var app = TestApp.New();
        var (left, right, rope) = Hang(length: 3f);

        app.Run(3f);
        Assert.Equal(left.Position, rope.Points[0]);
        Assert.Equal(right.Position, rope.Points[^1]);
        // Two straight halves of 1.5 over a half width of 1 would reach down 1.12; a hanging curve
        // stays a little above that, at about 1.
        Assert.InRange(rope.Points[rope.Points.Length / 2].Y, -1.3f, -0.9f);

        right.Position += Vector3.UnitX * 0.5f;
        app.Step();
        Assert.Equal(right.Position, rope.Points[^1]);

        // Only the left pin, at height 0, still holds, so the free end comes to hang a full length
        // of 3 below it.
        rope.Pins[1].IsEnabled = false;
        app.Run(5f);
        Assert.Equal(-3f, rope.Points[^1].Y, 0.3f);
    }

    [Fact]
    public void A_stretched_rope_falls_at_its_full_length()
    {
        using var app = TestApp.New();
        var (_, right, rope) = Hang(length: 3f);
        // Puts the pins 5 apart, more than the length of 3. After the release the rope must draw
        // back to 3 rather than fall in its stretched state.
        right.Position += Vector3.UnitX * 3f;
        app.Run(0.2f);

        foreach (var pin in rope.Pins)
            pin.IsEnabled = false;
        app.Run(0.4f);

        Assert.Equal(3f, Vector3.Distance(rope.Points[0], rope.Points[^1]), 0.2f);
    }

    [Fact]
    public void A_rope_lies_on_what_is_below_until_its_collisions_are_off()
    {
        using var app = TestApp.New();
        Forms.Box("plate", new(0, -0.5f, 0), new(1.5f, 0.2f, 1));
        var (_, _, rope) = Hang(length: 3f);

        app.Run(2f);
        // The top of the plate is at -0.5 + 0.1 = -0.4. A rope hanging freely would have its
        // middle near -1, which is what the check after Collides = false looks for.
        Assert.True(rope.Points[rope.Points.Length / 2].Y > -0.45f);

        rope.Collides = false;
        app.Run(2f);
        Assert.True(rope.Points[rope.Points.Length / 2].Y < -0.9f);
    }

    [Fact]
    public void A_rope_at_rest_stays_put_until_what_it_lies_on_goes()
    {
        using var app = TestApp.New();
        var plate = Forms.Box("plate", new(0, -0.5f, 0), new(1.5f, 0.2f, 1));
        var (_, _, rope) = Hang(length: 3f);
        app.Run(5f);
        // Copied, to be compared after another second. The comparison has no tolerance, so a rope
        // at rest may not even tremble.
        var resting = rope.Points.ToArray();
        app.Run(1f);
        Assert.Equal(resting, rope.Points.ToArray());

        // The rope has come to rest, so losing its support has to set it moving again.
        plate.Transform.Position += Vector3.UnitX * 5f;
        app.Run(2f);

        Assert.True(rope.Points[rope.Points.Length / 2].Y < -0.9f);
    }

    [Fact]
    public void A_recorded_rope_follows_the_board_that_was_turned()
    {
        using var app = TestApp.New();
        var (_, _, rope) = Hang(length: 3f);
        app.Run(2f);
        var board = new SceneObject("board").Transform;
        var lowest = rope.Points[rope.Points.Length / 2];

        rope.Record(board);
        board.LocalAngles = new(0, 0, 180);
        // No step runs between Record and Apply, so the points move only with the board. Half a
        // turn about Z negates X and Y, and Z is near 0, so the middle must be at -lowest.
        rope.Apply(board);

        Assert.Equal(0f, Vector3.Distance(-lowest, rope.Points[rope.Points.Length / 2]), 0.01f);
    }

    [Fact]
    public void A_copied_chain_hangs_on_its_own_screws()
    {
        using var app = TestApp.New();
        var chain = SceneObject.Dormant("chain");
        var screw = chain.AddChild("screw").Transform;
        chain.Add<Rope>(rope => rope._pins = [new() { Node = screw }, new() { Node = screw, Place = 1f, Point = Vector3.UnitX }]);

        var copy = chain.Copy(new SceneObject("board").Transform);

        // Both pins of the chain refer to its child "screw"; in the copy they must refer to the
        // copied child and not to the one in the source.
        Assert.All(copy.Get<Rope>()!.Pins, pin => Assert.Equal(copy.Find("screw"), pin.Node!.Object));
    }

    static (Transform Left, Transform Right, Rope Rope) Hang(float length)
    {
        var left = new SceneObject("left").Transform;
        var right = new SceneObject("right").Transform;
        (left.Position, right.Position) = (-Vector3.UnitX, Vector3.UnitX);
        var rope = new SceneObject("rope").Add<Rope>(r =>
        {
            r._length = length;
            // An odd number, so that Points has a true middle point, index 6, which the tests read
            // as the lowest.
            r._pointCount = 13;
            // Place tells where along the rope a pin holds: the left pin leaves it unset and holds
            // the first point, and 1 is the last.
            r._pins = [new() { Node = left }, new() { Node = right, Place = 1f }];
        });
        return (left, right, rope);
    }
}
