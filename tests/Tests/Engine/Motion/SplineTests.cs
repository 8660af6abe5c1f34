/*
 * Checks that positions along splines are spread by length, that a path of several splines acts as
 * one, and that edits are announced. The shapes are simple enough to work out the expected points
 * by hand.
 */
namespace Tests;

public class SplineTests
{
    [Fact]
    public void Shares_of_a_spline_are_shares_of_its_length()
    {
        // A high bend followed by a short straight piece: the two differ in length, so shares
        // counted by knots would give uneven steps.
        var bow = new Spline(new Knot(Vector3.Zero, default, new(0, 4, 0)), new Knot(new(9, 0, 0), new(0, 4, 0)), new Knot(new(12, 0, 0)));
        var steps = Enumerable.Range(0, 101).Select(i => bow.PositionAt(i / 100f)).ToArray();
        var lengths = steps.Zip(steps.Skip(1), Vector3.Distance).ToArray();

        Assert.Equal((Vector3.Zero, new(12, 0, 0)), (steps[0], steps[^1]));
        Assert.Equal(bow.Length, lengths.Sum(), 0.05f);
        // Each of the 100 steps may differ from an even share of the length by a tenth of that
        // share.
        Assert.All(lengths, length => Assert.Equal(bow.Length / 100, length, bow.Length / 1000));
        Assert.Equal(Vector3.UnitY, Vector3.Normalize(bow.TangentAt(0f)));
        Assert.Equal(Vector3.UnitX, Vector3.Normalize(bow.TangentAt(1f)));
        Assert.Equal(0f, Vector3.Dot(bow.UpAt(0.3f), bow.TangentAt(0.3f)), 0.001f);
    }

    [Fact]
    public void A_path_joins_splines_and_a_change_is_told()
    {
        using var app = TestApp.New();
        var item = new SceneObject("way");
        var container = item.Add<SplineContainer>();
        container.Add(new(new Knot(Vector3.Zero), new Knot(new(6, 0, 0))));
        container.Add(new(new Knot(new(0, 1, 0)), new Knot(new(0, 5, 0))));
        var path = new SplinePath(container.Splines);
        // The lengths are 6 and 4, and the gap between the splines doesn't count. So 0.3 is 3
        // along the first, and 0.8 is 8 - 6 = 2 along the second, which starts at Y = 1.
        Assert.Equal(10f, path.Length);
        Assert.Equal(new(3, 0, 0), path.PositionAt(0.3f));
        Assert.Equal(new(0, 3, 0), path.PositionAt(0.8f));

        var changed = new List<Spline>();
        app.State<SplineNotice>().Changed += changed.Add;
        container.Main![1] = container.Main[1] with { Position = new(2, 0, 0) };
        item.Transform.Position = new(0, 0, 7);
        // Replacing a knot is told once; moving the object afterwards isn't a change of the
        // spline.
        Assert.Equal([container.Main], changed);
        // The copy has the edited spline, now 2 long, and the container answers in world space:
        // half of 2 on X and the object's 7 on Z.
        Assert.Equal(new(1, 0, 7), item.Copy().Get<SplineContainer>()!.PositionAt(0.5f));
    }

    [Fact]
    public void Things_fly_through_points()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item").Transform;
        item.MoveThrough(1f, new(1, 2, 0), new(2, 0, 0)).Eased(Ease.Linear);

        app.Run(0.5f);
        // The path starts at the item's own position, and its two halves mirror each other, so the
        // middle point is reached at half the time.
        Assert.Equal(0f, Vector3.Distance(new(1, 2, 0), item.Position), 0.05f);
        app.Run(0.51f);
        Assert.Equal(new(2, 0, 0), item.Position);
    }
}
