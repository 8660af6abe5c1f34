/*
 * Checks GridHeap, which stacks things in columns on a grid: where each one stands, what may be
 * taken, how gaps close and how a high stack leans. Push gives a thing the next place, filling a
 * layer before it starts another, and the Pop methods take things out again. Heap, Fill and Thing
 * set the stage, and the app supplies the time in which things drop or swing.
 */
using Runtime;
using Toolbox;

namespace Tests;

public sealed class GridHeapTests : IDisposable
{
    readonly App _app = TestApp.New();

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Things_fill_one_layer_after_the_other_and_stand_on_what_lies_below()
    {
        var heap = Heap(columns: 2, rows: 2);
        var things = Fill(heap, 4);
        heap.Push(Thing("high"), height: 2);
        heap.Push(Thing("beside"));
        heap.Push(Thing("third"));
        heap.Push(Thing("fourth"));
        var top = Thing("top");
        // Points are numbered from 0, so the ninth thing gets 008. It is the third one in the
        // first column.
        Assert.Equal("point_008", heap.Push(top)!.point.Name);
        Vector3[] layer = [new(-0.5f, 0, 1), new(0.5f, 0, 1), new(-0.5f, 0, -1), new(0.5f, 0, -1)];
        Assert.Equal(layer, things.Select(thing => thing.Transform.Position));
        // The first thing is 0.5 high and the one on it 2, so the next stands at 2.5. Heights add
        // up per column.
        TableTop.Near(new(-0.5f, 2.5f, 1), top.Transform.Position);
        // The top of the four columns are 5, 6, 7 and 8, since 4 lies below 8.
        Assert.InRange(heap.RandomTopNode()!.index, 5, 8);
    }

    [Fact]
    public void What_lies_above_a_gap_drops_into_it()
    {
        var heap = Heap();
        var things = Fill(heap, 4);
        Assert.Same(things[1], heap.PopAt(1));
        _app.Run(0.05f);
        // Thing 2 drops from 1 to 0.5 and is still on its way after 0.05 s. What lies on it drops
        // along, always 0.5 higher.
        Assert.InRange(things[2].Transform.Position.Y, 0.51f, 0.99f);
        Assert.Equal(things[2].Transform.Position.Y + 0.5f, things[3].Transform.Position.Y, 0.001f);

        // Once more while they drop, and something new on top.
        heap.PopItem(things[0]);
        heap.Push(things[1]);
        _app.Run(0.3f);
        Assert.Equal([0f, 0.5f, 1f], new[] { things[2], things[3], things[1] }.Select(thing => thing.Transform.Position.Y));
        Assert.Equal((3, null), (heap.Count, things[0].Transform.Parent));
    }

    [Fact]
    public void Only_what_has_arrived_can_be_taken_unless_forced()
    {
        var heap = Heap();
        var things = Fill(heap, 2);
        var flying = Thing("flying");
        // A thing pushed without being put holds its place but counts as on its way until putting
        // is cleared. Until then Top passes over it, and PopItem refuses it.
        var node = heap.Push(flying, put: false)!;
        Assert.Same(things[1], heap.Top());
        Assert.False(heap.PopItem(flying));
        Assert.Same(flying, heap.Top(force: true));
        node.putting = false;
        Assert.Same(flying, heap.Pop());
        // Two things are left, so 2 is just past the end. Indexes outside give null.
        Assert.Equal((null, null), (heap.PopAt(-1), heap.PopAt(2)));
        Assert.Same(things[0], heap.PopItem(thing => thing.Name == "0"));
    }

    [Fact]
    public void A_thing_that_is_put_again_goes_to_the_top()
    {
        var heap = Heap();
        var things = Fill(heap, 3);
        heap.Push(things[0]);
        Assert.Null(heap.Push(null));
        // Pushing a thing that is already there moves it, which makes the order 1, 2, 0 from
        // below. PopAll hands things out from the top, and the null left nothing behind.
        Assert.Equal([things[0], things[2], things[1]], heap.PopAll());
        Assert.False(heap.Contains(things[0]));
    }

    [Fact]
    public void Things_go_back_to_their_pool()
    {
        var (heap, template) = (Heap(), Thing("template"));
        var (borrowed, own) = (PoolManager.Instance.SpawnObject(template), Thing("own"));
        heap.Push(borrowed);
        heap.Clear(pool: true);
        // The pool hands out the very object that the heap gave back, which proves that it was
        // returned and not destroyed.
        Assert.Same(borrowed, PoolManager.Instance.SpawnObject(template));
        heap.Push(own);
        heap.Clear(pool: false);
        _app.Step();
        Assert.True(own.IsDestroyed);
    }

    [Fact]
    public void A_high_heap_leans_while_it_is_carried_and_comes_to_rest()
    {
        var heap = Heap();
        heap._isBend = true;
        var things = Fill(heap, 10);
        for (var i = 0; i < 30; i++)
        {
            heap.Transform.Position += new Vector3(0, 0, 0.1f);
            _app.Step();
        }
        var place = things[9].Transform.Position - heap.Transform.Position;
        // After 3 units of travel the top thing is off the upright line and lower than its place
        // at rest, 9 * 0.5 = 4.5, because the column leans and doesn't just shift.
        Assert.True(MathF.Abs(place.Z) > 0.1f && place.Y < 4.5f, $"{place}");
        _app.Run(10);
        TableTop.Near(heap.Transform.Position + new Vector3(0, 4.5f, 0), things[9].Transform.Position);
        Assert.True(things[9].Transform.Up.Y > 0.999f);
    }

    /// <summary>
    /// One column by default, so that the order of pushing is the order of height. Each layer is
    /// 0.5 high.
    /// </summary>
    static GridHeap Heap(int columns = 1, int rows = 1) =>
        new SceneObject("heap").Add<GridHeap>(h => (h._xCount, h._zCount, h._gridSpace) = (columns, rows, new(1, 0.5f, 2)));

    static SceneObject[] Fill(GridHeap heap, int count)
    {
        var things = Enumerable.Range(0, count).Select(i => Thing($"{i}")).ToArray();
        foreach (var thing in things)
            heap.Push(thing);
        return things;
    }

    static SceneObject Thing(string name) => new(name);
}
