/*
 * Drives swipes, drags and ground slides with a simulated pointer and checks what the listeners
 * are told. TableTop supplies the app, camera and mouse, and is disposed after each case. Input is
 * set first and takes effect in the App.Step that follows, so each pointer change gets a step of
 * its own. Stroke works in pixels, whereas the slide test uses places on the ground.
 */
using Toolbox;

namespace Tests;

public sealed class PointerStrokeTests : IDisposable
{
    readonly TableTop _table = new();

    public void Dispose() => _table.Dispose();

    /// <summary>
    /// With release off, a stroke is told as it goes and measured anew after each telling: up 25,
    /// then right 40. With release on, the ways add up to (45, 25), and the longer side gives right
    /// 45. Equal sides tell nothing, however long.
    /// </summary>
    [Theory]
    [InlineData(false, "kUp 25 kRight 40 ", 5, 25, 40, 0)]
    [InlineData(false, "kDown 25 ", 0, -15, 0, -10)]
    [InlineData(false, "", 15, 15, 0, 0)]
    [InlineData(false, "", 30, 30, 0, 0)]
    [InlineData(true, "kRight 45 ", 5, 25, 40, 0)]
    public void A_stroke_is_told_by_its_longer_side(bool onlyAtItsEnd, string expected, float x, float y, float x2, float y2)
    {
        var told = "";
        SwipeMgr.Instance._detectSwipeOnlyAfterRelease = onlyAtItsEnd;
        SwipeMgr.Instance.swipeAction = (way, length) => told += $"{way} {length} ";
        Stroke(new(x, y), new(x2, y2));
        Assert.Equal(expected, told);
    }

    [Theory]
    [InlineData(5, 30, 1)]
    [InlineData(30, 30, 0)]
    [InlineData(5, 5, 0)]
    public void One_stroke_upwards_uses_what_is_held(float x, float y, int uses)
    {
        // The pointer is brought to the stroke's start before the relayer exists, so that jump
        // can't count as part of the stroke. The item is gone afterwards even where nothing was
        // used.
        var (item, used) = (new SceneObject("item"), 0);
        Input.Current.Move(new(100, 100));
        _table.App.Step();
        item.Add<DragRelayer>(d => d.UseItemEvent = () => used++);
        Stroke(new(x, y), default);
        Assert.Equal((uses, true), (used, item.IsDestroyed));
    }

    [Fact]
    public void A_slide_feels_the_ground_in_even_steps()
    {
        var felt = new List<float>();
        var ground = Forms.Box("ground", Vector3.Zero, new(20, 0.2f, 20)).Get<Collider>();
        var hand = new SceneObject("hand").Add<SlidingRaycast>(h => h._raycastMask = 1);
        hand.OnSlideRaycast.Add(collider => felt.Add(collider == ground ? 1 : 0));
        _table.Press(0, 0);
        _table.Move(1.2f, 0);
        // The counts fit a spacing of half a unit: 0, 0.5 and 1 by 1.2, then 1.5 by 1.6. The part
        // left over from one move carries into the next.
        Assert.Equal(3, felt.Count);
        _table.Move(1.6f, 0);
        Assert.Equal(4, felt.Count);

        // Who has felt enough ends the slide in its middle.
        hand.OnSlideRaycast.Add(_ => hand.Enabled = felt.Count < 6);
        _table.Move(4, 0);
        Assert.Equal(6, felt.Count);
        hand.Enabled = true;
        _table.Move(0, 0);
        Assert.Equal(6, felt.Count);

        // Without an interval the distance no longer matters: one touch for the press and one for
        // the move.
        hand._raycastInterval = 0;
        _table.Release();
        felt.Clear();
        _table.Press(0, 0);
        _table.Move(3, 0);
        Assert.Equal([1, 1], felt);
    }

    void Stroke(params ReadOnlySpan<Vector2> ways)
    {
        var place = new Vector2(100, 100);
        Input.Current.Move(place);
        Input.Current.Press();
        _table.App.Step();
        foreach (var way in ways)
        {
            // The assignment inside the call keeps the sum, so each way starts where the last one
            // ended.
            Input.Current.Move(place += way);
            _table.App.Step();
        }
        Input.Current.Release();
        _table.App.Step();
    }
}
