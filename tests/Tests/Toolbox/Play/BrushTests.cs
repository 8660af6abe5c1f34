/*
 * Checks the brush that leaves copies of templates along its way, and the one that is dragged over
 * an area and bends as it goes. Copies are gathered below one root object, so their number, order
 * and places can be read from its children. The app of the table drives time and pointer, and is
 * closed after each test.
 */
using Runtime;
using Toolbox;

namespace Tests;

public sealed class BrushTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in the order of the text, so the table and its app are there before
    /// the first scene object is made.
    /// </summary>
    readonly TableTop _table = new();
    readonly SceneObject _copies = new("copies");

    public void Dispose() => _table.Dispose();

    [Theory]
    [InlineData(true, 1f, "0 1 2 3 4")]
    [InlineData(false, 1f, "0 3.5 4.7")]
    [InlineData(true, 0f, "0 3.5 4.2 4.7")]
    public void Copies_lie_along_the_way(bool connects, float space, string places)
    {
        // Connected with a space of 1, the jump from 0 to 3.5 is filled at 1, 2 and 3.
        // Unconnected, 4.2 is skipped, being only 0.7 from the last copy, and 4.7 is taken. A
        // space of 0 leaves one copy per update and fills nothing.
        var brush = Brush(new("grass"));
        (brush._connect, brush.Space) = (connects, space);
        brush.BrushBegin();
        foreach (var x in new[] { 3.5f, 4.2f, 4.7f })
        {
            brush.Transform.Position = new(x, 0, 0);
            brush.BrushUpdate();
        }
        brush.BrushEnd();
        brush.Transform.Position = new(9, 0, 0);
        // After the end an update leaves no copy, so no 9 appears in the places.
        brush.BrushUpdate();
        Assert.Equal(places, string.Join(' ', _copies.Transform.Children.Select(copy => MathF.Round(copy.Position.X, 2))));
    }

    [Fact]
    public void Copies_of_one_stamp_come_one_after_the_other_until_there_are_enough()
    {
        var (brush, stamps) = (Brush(new("coin")), 0);
        (brush.EachCount, brush.MaxCount, brush.Interval) = (3, 4, 0.1f);
        brush.OnInstantiate.Add(() => stamps++);
        brush.BrushBegin();
        Assert.Equal((1, 1), (brush.CurCount, stamps));
        _table.App.Run(0.15f);
        Assert.Equal(2, brush.CurCount);
        // The second stamp begins with 2 copies made and wants 3 more, but the limit of 4 counts
        // over both stamps.
        brush.BrushBegin();
        _table.App.Run(1);
        Assert.Equal((4, 4), (brush.CurCount, _copies.Transform.ChildCount));
    }

    [Fact]
    public void Copies_are_scattered_and_the_heavier_templates_come_more_often()
    {
        var brush = Brush(new("rare"));
        brush.AddPrefab(new("often"), weight: 150);
        brush.AddPrefab(new("never"), weight: 0);
        (brush.EachCount, brush.MaxCount, brush.Radius, brush.AngleOffset) = (1000, 1000, 2, new(0, 500, 0));
        brush.BrushBegin();
        var counts = _copies.Transform.Children.CountBy(copy => copy.Object.Name).ToDictionary();
        Assert.Equal(2, counts.Count);
        // Weights are shares of their sum: about 750 of 1000 fits 150 against 50 for the template
        // added without a weight.
        Assert.InRange(counts["often"], 700, 800);
        var copies = _copies.Transform.Children;
        Assert.InRange(copies.Max(copy => copy.Position.X), 1.9f, 2f);
        Assert.InRange(copies.Min(copy => copy.Position.Z), -2f, -1.9f);
        // Copies are spread and turned only within the ground plane, so none is lifted or tilted.
        Assert.All(copies, copy => Assert.Equal((0f, 0f), (copy.Position.Y, MathF.Round(copy.Forward.Y, 3))));
        Assert.Contains(copies, copy => copy.Forward.Z < -0.9f);
    }

    [Fact]
    public void The_brush_is_pressed_down_bends_as_it_goes_and_comes_up_again()
    {
        var area = new SceneObject("area").Add<RectangleDragger>(d => d._rectSize = new(8, 8));
        var item = new SceneObject("brush", new Transform { _position = new(9, 0, 0) });
        var animator = item.Add<Animator>(a => a._controller = new AnimatorController("brush")
            .State(new AnimationClip("idle").Until(1)).State(new AnimationClip("control").Until(0.5f))
            .State(new AnimationClip("front").Until(1)).State(new AnimationClip("back").Until(1)));
        item.Add<DragBrush>(b => (b._dragArea, b._brushAni, b._moveTurning, b._pressSpeed) = (area, item.Add<AniWrapper>(), item.Add<MoveTurning>(t => t._isTwoSide = true), 2));
        _table.App.Step();
        // The area reaches 4 to each side, so the brush that starts at 9 is brought to its edge
        // before anyone presses.
        TableTop.Near(new(4, 0, 0), item.Transform.Position);

        _table.Press(0, 0);
        Assert.Equal("control", animator.State);
        _table.App.Run(0.4f);
        _table.Move(0, 1);
        Assert.Equal("front", animator.State);
        // How far the brush goes in one move sets the place in the clip: one unit ahead shows the
        // middle of "front", and four units back stop at the end of "back". It backs up instead of
        // turning round because the turning is two-sided.
        Assert.Equal(0.5f, animator.NormalizedTime, 0.001f);
        _table.Move(0, -3);
        Assert.Equal(("back", 1f), (animator.State, animator.NormalizedTime));
        _table.Release();
        Assert.Equal(("idle", 1f, false), (animator.State, animator.Speed, area.IsDragging));
    }

    BrushInstantiate Brush(SceneObject template)
    {
        var brush = new SceneObject("brush").Add<BrushInstantiate>(b => (b._root, b._eachCount) = (_copies.Transform, 1));
        brush.AddPrefab(template);
        return brush;
    }
}
