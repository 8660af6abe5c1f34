/*
 * Steps the physics through plates hinged on screws and checks how a plate swings, falls or
 * follows when a screw or a shared parent is switched off, switched on or turned. Plate and Screw
 * make kinematic bodies that stay where they are put. Hang then joins the two and lets the plate
 * go, so both must already stand in their places when it is called. GoneBelow removes a plate that
 * has dropped far enough, which the first test waits for.
 */
namespace Tests;

public class SwingingPlateTests
{
    [Fact]
    public void A_plate_on_two_screws_swings_when_one_goes_and_is_taken_away_once_the_other_let_it_fall()
    {
        using var app = TestApp.New();
        var plate = Plate(new(0, 2, 0));
        // The rule is in force from the start but can't act while the screw holds, since the plate
        // then sinks no lower than 1.
        plate.Add<GoneBelow>(rule => rule.Height = -5f);
        var screw = Screw(new(1, 2, 0));
        app.Run(0.5f);
        Assert.Equal(new(0, 2, 0), plate.Transform.Position);

        Hang(plate, screw);
        var lowest = 2f;
        for (var i = 0; i < 120; i++)
        {
            app.Step();
            lowest = Math.Min(lowest, plate.Transform.Position.Y);
            Assert.Equal(1f, Vector3.Distance(plate.Transform.Position, screw.Transform.Position), 0.05f);
            Assert.Equal(0f, plate.Transform.Position.Z, 0.05f);
        }
        // The screw stands at height 2 and the plate's centre hangs 1 away from it, so the bottom
        // of the swing is 2 - 1 = 1.
        Assert.Equal(1f, lowest, 0.05f);

        screw.Object.SetActive(false);
        Assert.True(app.RunUntil(() => plate.IsMissing(), timeout: 3f));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Whichever_screw_goes_the_plate_swings_freely_on_the_other(int gone)
    {
        using var app = TestApp.New();
        var plate = Forms.Box("plate", default, new(4, 1, 0.2f));
        plate.Add<Rigidbody>();
        var screws = new[] { Screw(new(-1.8f, 0.3f, 0)), Screw(new(1.8f, 0.3f, 0)) };
        foreach (var screw in screws)
        {
            // Its head sits a little in the plate.
            screw.Object.Add<BoxCollider>(head => (head._size, head._center) = (new(0.3f, 0.3f, 0.2f), new(0, 0, 0.18f)));
            // The head spans z 0.08 to 0.28 and the plate ends at 0.1, so they overlap by 0.02,
            // and contact between them would hinder the swing.
            Hang(plate, screw);
        }
        app.Run(0.2f);

        screws[gone].Object.SetActive(false);

        // The centre is about 1.82 from either screw and can sink to 0.3 - 1.82 = -1.52, so -1.2
        // is passed only by a plate that swings nearly all the way down.
        Assert.True(app.RunUntil(() => plate.Transform.Position.Y < -1.2f, timeout: 2f));
    }

    [Fact]
    public void A_screw_reused_for_another_plate_doesnt_catch_the_first_one_again()
    {
        using var app = TestApp.New();
        var first = Plate(new(0, 2, 0));
        var screw = Screw(new(1, 2, 0));
        Hang(first, screw);
        app.Run(0.1f);

        // Off and on again without a step between: the hinge has to let go at the switch itself,
        // not at the next step.
        screw.Object.SetActive(false);
        screw.Object.SetActive(true);
        app.Run(1f);

        // A plate still on its screw could not get below 1.
        Assert.True(first.Transform.Position.Y < -1f);
    }

    [Fact]
    public void A_hidden_board_finds_its_plate_still_hanging_when_it_comes_back()
    {
        using var app = TestApp.New();
        var board = new SceneObject("board");
        var plate = Plate(new(0, 2, 0));
        var screw = Screw(new(1, 2, 0));
        screw.Transform.SetParent(board.Transform);
        plate.Transform.SetParent(board.Transform);
        Hang(plate, screw);
        app.Run(0.1f);

        // Here plate and screw go off together with their parent, and unlike a screw that goes
        // alone, this must not undo the hinge.
        board.SetActive(false);
        app.Run(0.1f);
        board.SetActive(true);
        app.Run(1f);

        Assert.Equal(1f, Vector3.Distance(plate.Transform.Position, screw.Transform.Position), 0.05f);
    }

    [Fact]
    public void A_plate_hanging_on_a_turned_board_turns_with_it()
    {
        using var app = TestApp.New();
        var board = new SceneObject("board");
        var plate = Plate(new(0, 0, 3));
        var screw = Screw(new(0, 1, 3));
        screw.Transform.SetParent(board.Transform);
        plate.Transform.SetParent(board.Transform);
        Hang(plate, screw);

        for (var i = 0; i < 90; i++)
        {
            board.Transform.LocalAngles = new(0, i, 0);
            app.Step();
        }

        // The last angle set is 89 degrees, which takes (0, 0, 3) to about (3, 0, 0.05), within
        // the tolerance of 0.1.
        Assert.Equal(0f, Vector3.Distance(new(3, 0, 0), plate.Transform.Position), 0.1f);
    }

    [Theory]
    [InlineData(0.5f, -0.75f, true)]
    [InlineData(0.1f, 0f, false)]
    public void A_plate_rests_on_what_it_swings_against_and_leaves_what_it_was_built_into(float x, float y, bool rests)
    {
        using var app = TestApp.New();
        var plate = new SceneObject("plate");
        plate.Add<BoxCollider>(box => box._size = new(2, 0.3f, 0.3f));
        plate.Add<Rigidbody>(body => body._angularDrag = 1f);
        Hang(plate, Screw(new(-0.8f, 0, 0)));
        var neighbour = new SceneObject("neighbour");
        // At (0.5, -0.75) the block's top is at -0.5, below the plate's underside at -0.15, so the
        // plate meets it after some 13 degrees. At (0.1, 0) the block is inside the plate from the
        // start and must not hold it.
        neighbour.Transform.Position = new(x, y, 0);
        neighbour.Add<BoxCollider>(box => box._size = new(0.5f));

        var fastest = 0f;
        for (var i = 0; i < 400; i++)
        {
            app.Step();
            fastest = Math.Max(fastest, plate.Get<Rigidbody>()!.AngularVelocity.Length());
        }

        Assert.InRange(fastest, 30f, 360f);
        // The plate turns about x = -0.8 with its centre 0.8 away: hanging straight down its
        // centre is at x = -0.8, while resting on the block it stays near 0.
        Assert.Equal(rests, plate.Transform.Position.X > -0.3f);
    }

    static SceneObject Plate(Vector3 position)
    {
        var plate = new SceneObject("plate");
        plate.Transform.Position = position;
        plate.AddChild("look").Add<MeshCollider>(collider => collider._mesh = Forms.Ring(1.2f, 0.8f, 0.2f));
        plate.Add<Rigidbody>(body => body._isKinematic = true);
        return plate;
    }

    static Rigidbody Screw(Vector3 position)
    {
        var screw = new SceneObject("screw");
        screw.Transform.Position = position;
        return screw.Add<Rigidbody>(body => body._isKinematic = true);
    }

    /// <summary>
    /// Can be called again with another screw, which adds a second hinge to the same plate. The
    /// plate needs a Rigidbody by then.
    /// </summary>
    static void Hang(SceneObject plate, Rigidbody screw)
    {
        var hinge = plate.Add<HingeJoint>();
        hinge.FindsConnectedAnchor = false;
        hinge.ConnectedBody = screw;
        // Taken from where both stand now: a plate at (0, 2, 0) and a screw at (1, 2, 0) give (1,
        // 0, 0).
        hinge.Anchor = plate.Transform.InversePoint(screw.Transform.Position);
        hinge.Axis = Vector3.UnitZ;
        plate.Get<Rigidbody>()!.IsKinematic = false;
    }

    sealed class GoneBelow : Component
    {
        public float Height;

        protected override void OnLateFrame()
        {
            if (Transform.Position.Y < Height)
                Object.Destroy();
        }
    }
}
