/*
 * Checks how a pointer on the screen moves a thing over a plane, a bounded area or a curved
 * surface, and how the thing then turns or is set on the ground. Most tests call a dragger
 * directly with DragBegin, DragUpdate and DragEnd, while those with DragTarget go through real
 * presses and app steps. TableTop turns places on the table into pixels, so pointers and expected
 * places share the same units. All tests work on the one thing that is made anew for each case.
 */
using Toolbox;

namespace Tests;

public sealed class DraggerTests : IDisposable
{
    readonly TableTop _table = new();
    readonly Transform _thing = new SceneObject("thing").Transform;

    /// <summary>
    /// The test framework makes a new instance for each case, so each one gets its own table and
    /// ends it here.
    /// </summary>
    public void Dispose() => _table.Dispose();

    // The pointer, where the thing goes, and where its top points.
    public static TheoryData<string, Vector2, Vector3, Vector3> Areas => new()
    {
        { "panel", new(3, -4), new(3, 0, -4), Vector3.UnitY },
        { "rectangle", new(3, -0.4f), new(1, 0, -0.4f), Vector3.UnitY },
        { "circle", new(3, -4), new(1.2f, 0, -1.6f), Vector3.UnitY },
        { "circle", new(0, 0), new(0, 0, 0), Vector3.UnitY },
        { "oval", new(4, 0), new(1, 0, 0), Vector3.UnitY },
        { "oval", new(-4, 0), new(-1.5f, 0, 0), Vector3.UnitY },
        { "cylinder", new(0, 0.3f), new(0, 2, 0.3f), Vector3.UnitY },
        { "cylinder", new(4, 3), new(2, 0, 0.5f), Vector3.UnitX },
        { "sphere", new(0, -4.9f), new(0, 0, -2), -Vector3.UnitZ },
        { "sphere", new(MathF.PI / 2, 0), new(MathF.Sqrt(2), MathF.Sqrt(2), 0), new(MathF.Sqrt(0.5f), MathF.Sqrt(0.5f), 0) },
    };

    /// <summary>
    /// Flat areas pull the pointer back to their edge: (3, -4) is 5 long and becomes (1.2, -1.6) at
    /// a radius of 2. The oval reads its radius from the curve by direction, with +X a quarter
    /// round (2 * 0.5) and -X three quarters (2 * 0.75). On the sphere the pointer's distance is an
    /// arc: pi / 2 on a radius of 2 is 45 degrees, and anything beyond 90 degrees stops at the rim.
    /// </summary>
    [Theory]
    [MemberData(nameof(Areas))]
    public void A_thing_follows_the_pointer_as_far_as_its_area_goes(string kind, Vector2 pointer, Vector3 place, Vector3 up)
    {
        var dragger = Make(kind);
        dragger.DragBegin(_thing, _table.Pixel(0.1f, 0.1f));
        dragger.DragUpdate(_table.Pixel(pointer.X, pointer.Y));
        TableTop.Near(place, _thing.Position);
        TableTop.Near(up, _thing.Up);
    }

    [Theory]
    [InlineData("rectangle")]
    [InlineData("circle")]
    [InlineData("oval")]
    [InlineData("cylinder")]
    public void A_thing_that_lies_at_random_in_the_area_is_taken_up_where_it_lies(string kind)
    {
        var dragger = Make(kind);
        dragger._isRelative = true;
        for (var i = 0; i < 50; i++)
        {
            // The dragger stands unturned at the origin, so its local places can be used as world
            // places.
            _thing.Position = dragger.RandomLocalPositionInArea();
            var place = _thing.Position;
            dragger.DragBegin(_thing, _table.Pixel(0.5f, 0.5f));
            // Taking hold in relative mode keeps the offset to the pointer, so nothing may jump,
            // wherever in the area the thing lies.
            TableTop.Near(place, _thing.Position);
        }
    }

    [Fact]
    public void The_distance_to_the_pointer_is_kept_and_measured_anew_at_the_edge_if_wanted()
    {
        var dragger = Make("rectangle");
        (dragger._isRelative, dragger._dragScale) = (true, new(0.5f, 1));
        _thing.Position = new(0.2f, 3, 0);
        dragger.DragBegin(_thing, _table.Pixel(1, 0));
        // Even in relative mode the thing is put onto the plane: its height of 3 is lost, while x
        // and z stay.
        TableTop.Near(new(0.2f, 0, 0), _thing.Position);
        dragger.DragUpdate(_table.Pixel(2, 0.2f));
        // The scale works on the pointer's way and not on its place: 1 to the right counts half,
        // so x is 0.2 + 0.5, and z gets the full 0.2.
        TableTop.Near(new(0.7f, 0, 0.2f), _thing.Position);

        (dragger._isRealtimeOffset, dragger._dragScale) = (true, Vector2.One);
        dragger.DragBegin(_thing, _table.Pixel(0, 0));
        dragger.DragUpdate(_table.Pixel(4, 0));
        // At 4 the thing is held at 1, and the offset is measured anew as -3. Going back to 3.5
        // therefore moves it at once to 0.5. With the first offset of 0.7 it would still stick to
        // the edge.
        dragger.DragUpdate(_table.Pixel(3.5f, 0));
        TableTop.Near(new(0.5f, 0, 0.2f), _thing.Position);
    }

    [Fact]
    public void Callbacks_come_only_while_something_is_dragged()
    {
        // The end callback must run while IsDragging is still true, otherwise it would write
        // "late".
        var (dragger, told) = (Make("panel"), "");
        (dragger.OnDragBegin, dragger.OnDragUpdate, dragger.OnDragEnd) =
            (() => told += "begin ", () => told += "update ", () => told += dragger.IsDragging ? "end " : "late ");
        dragger.DragUpdate(default);
        dragger.DragEnd();
        dragger.DragBegin(null, default);
        // Updates and ends without a beginning are silent, and so is a beginning without a thing.
        Assert.Equal("", told);
        dragger.DragBegin(_thing, default);
        dragger.DragUpdate(default);
        dragger.DragEnd();
        dragger.DragUpdate(default);
        Assert.Equal("begin update end ", told);
    }

    [Fact]
    public void A_plane_seen_from_its_edge_moves_nothing()
    {
        var dragger = Make("panel");
        dragger.DragBegin(_thing, _table.Pixel(1, 2));
        // Turned by 90 degrees, the plane runs along the view, where a pointer ray meets it far
        // away or nowhere. The thing must not be thrown there.
        dragger.Transform.EulerAngles = new(90, 0, 0);
        dragger.DragUpdate(_table.Pixel(3, 3));
        Assert.True(_thing.Position.Length() < 5, $"{_thing.Position}");
    }

    [Fact]
    public void A_free_rectangle_holds_the_thing_only_at_the_beginning()
    {
        var dragger = new SceneObject("dragger").Add<RectangleDraggerEx>(d => d._rectSize = new(2, 2));
        for (var i = 0; i < 2; i++)
        {
            dragger.DragBegin(_thing, _table.Pixel(4, 0));
            TableTop.Near(new(1, 0, 0), _thing.Position);
            dragger.DragUpdate(_table.Pixel(4, 0));
            dragger.DragUpdate(_table.Pixel(4.5f, 2));
            // The beginning pulls the thing from 4 to the edge at 1. From there it follows the
            // pointer's way of (0.5, 2) freely, past the edge. The second round shows that a new
            // beginning pulls it in again.
            TableTop.Near(new(1.5f, 0, 2), _thing.Position);
        }
    }

    [Fact]
    public void The_mouse_drags_a_thing_until_it_lets_go_whatever_other_fingers_do()
    {
        var (dragger, told) = (Make("panel"), "");
        var target = _thing.Object.Add<DragTarget>(t => t._dragger = dragger);
        target.OnDragBegin.Add(() => told += "begin ");
        target.OnDragEnd.Add(() => told += "end ");
        // The thing has no collider here and lies at the origin, so a press need not hit it to
        // take it along.
        _table.Press(1, 1);
        _table.Move(2, 3);
        TableTop.Near(new(2, 0, 3), _thing.Position);
        _table.Release();
        Assert.Equal("begin end ", told);

        Input.Current.PutFinger(1, new(500, 500));
        _table.App.Step();
        Input.Current.PutFinger(2, new(100, 100));
        _table.App.Step();
        Input.Current.MoveFinger(1, new(900, 900));
        _table.App.Step();
        // The first finger brought the thing from (2, 0, 3) to the middle. With a second finger
        // down, its further way to (900, 900) no longer counts.
        TableTop.Near(Vector3.Zero, _thing.Position);
        Input.Current.LiftFinger(1);
        _table.App.Step();
        // The second finger is still down, but it doesn't take over: there is one end and no new
        // beginning.
        Assert.Equal(("begin end begin end ", false), (told, dragger.IsDragging));

        Input.Current.LiftFinger(2);
        _table.Press(0, 0);
        // Switching the target off ends a running drag at once, without waiting for a step.
        target.Enabled = false;
        Assert.Equal("begin end begin end begin end ", told);
    }

    [Theory]
    [InlineData(true, 0, 0)]
    [InlineData(false, 1, 1)]
    public void A_press_on_the_interface_reaches_what_lies_below_only_if_wanted(bool isMaskUI, float x, int touched)
    {
        var (dragger, felt) = (Make("panel"), 0);
        // The raycast needs something to hit. The mask of 1 is the bit of layer 0, on which the
        // box lies.
        Forms.Box("ground", Vector3.Zero, new(20, 0.2f, 20));
        _thing.Object.Add<DragTarget>(t => (t._dragger, t._isMaskUI) = (dragger, isMaskUI));
        _thing.Object.Add<SlidingRaycast>(s => (s._raycastMask, s._isMaskUI) = (1, isMaskUI)).OnSlideRaycast.Add(_ => felt++);
        // The image fills the whole canvas, so any press lands on the interface first.
        new SceneObject("canvas", new RectTransform()).Add<Canvas>(c => c._camera = _table.Camera)
            .Object.AddChild("button", RectTransform.Filling()).Add<Image>();
        _table.Press(1, 0);
        Assert.Equal((x, touched), (MathF.Round(_thing.Position.X, 2), felt));
    }

    [Fact]
    public void Things_may_come_and_turn_gently()
    {
        var (dragger, cart) = (Make("panel"), new SceneObject("cart").Add<MoveTurning>(t => t._isTurnLerp = true).Transform);
        // Gives the turning a place to measure the next move from.
        _table.App.Step();
        cart.Position = new(1, 0, 0);
        _table.App.Step(0.1f);
        // The way leads along +X, a yaw of 90, and a step of 0.1 s covers half of the turn.
        TableTop.Near(Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, 45, 0)), cart.Forward);
        dragger._isLerpPos = true;
        dragger.DragBegin(_thing, _table.Pixel(0, 0));
        dragger.DragUpdate(_table.Pixel(1, 0));
        // One update covers 0.3 of the way to the pointer.
        TableTop.Near(new(0.3f, 0, 0), _thing.Position);
    }

    [Theory]
    [InlineData(false, 2, 0, 90, 2f)]
    [InlineData(false, 0, -3, 180, 3f)]
    [InlineData(true, 0, -3, 0, -3f)]
    [InlineData(true, -3, -3, 45, -4.2426f)]
    public void A_thing_turns_to_where_it_goes_or_backs_up(bool isTwoSide, float x, float z, float yaw, float told)
    {
        var heard = 0f;
        _thing.Object.Add<MoveTurning>(t => (t._isTwoSide, t.OnForwardMoved) = (isTwoSide, distance => heard = distance));
        _table.App.Step();
        _thing.Position = new(x, 0, z);
        _table.App.Step();
        // A two-sided thing never turns more than it must: for (-3, -3) it faces 45 degrees and
        // backs up, telling the distance as -4.2426, the root of 18 with a minus. A one-sided
        // thing turns right round and tells a positive distance.
        TableTop.Near(Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)), _thing.Forward);
        Assert.Equal(told, heard, 0.001f);
    }

    [Fact]
    public void A_thing_is_put_onto_the_slope_below()
    {
        var slope = Forms.Box("slope", new(0, -2, 0), new(10, 1, 10));
        slope.Transform.EulerAngles = new(0, 0, 30);
        slope.Layer = 3;
        var pin = new SceneObject("pin").Add<ProjectToSurface>(p => (p._projTarget, p._isUpLerp) = (_thing, false));
        // Without a mask nothing is hit, and neither is the slope on layer 3 with a mask for layer
        // 4. Project tells this by returning false.
        Assert.False(pin.Project());
        pin._projMask = 1 << 4;
        Assert.False(pin.Project());
        pin._projMask = 1 << 3;
        _thing.EulerAngles = new(0, 90, 0);
        Assert.True(pin.Project());
        // The box is 1 thick, so its surface lies 0.5 from the centre along its normal. Straight
        // up through a slope of 30 degrees that is 0.5 / cos 30, about 0.577.
        TableTop.Near(new(0, -2 + 0.5f / MathF.Cos(MathF.PI / 6), 0), _thing.Position);
        TableTop.Near(slope.Transform.Up, _thing.Up);

        // Aside of the camera, what that sees behind the pin isn't right below.
        (pin._projDirection, pin._isUpLerp, pin.Transform.Position) = (ProjectToSurface.EProjectDirection.CameraPos, true, new(2, 0, 0));
        _thing.Rotation = Quaternion.Identity;
        _table.App.Step(0.1f);
        Assert.True(pin.Project());
        // No cross product means that camera, pin and thing lie on one line.
        TableTop.Near(Vector3.Zero, Vector3.Cross((_thing.Position - _table.Camera.Transform.Position).Unit(), (pin.Transform.Position - _table.Camera.Transform.Position).Unit()));
        // With a gentle turn, one step of 0.1 s goes half of the 30 degrees, starting from the
        // upright rotation set above.
        Assert.Equal(15f, Angles.Apart(Vector3.UnitY, _thing.Up), 0.1f);
    }

    /// <summary>
    /// Areas have a half width or radius small enough for the pointers above to leave them. Any
    /// name not listed, such as "panel", gives the plane without an edge.
    /// </summary>
    static PanelDragger Make(string kind)
    {
        var item = new SceneObject("dragger");
        return kind switch
        {
            "rectangle" => item.Add<RectangleDragger>(d => d._rectSize = new(2, 2)),
            "circle" => item.Add<CircleDragger>(d => d._radius = 2),
            "oval" => item.Add<OvalDragger>(d => (d._radius, d._curve) = (2, Curve.Line(0, 0.375f, 1, 0.875f))),
            "cylinder" => item.Add<CylinderDragger>(d => d._radius = 2),
            "sphere" => item.Add<SphereDragger>(d => d._radius = 2),
            _ => item.Add<PanelDragger>(),
        };
    }
}
