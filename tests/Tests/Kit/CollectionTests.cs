/*
 * Pins down the edge cases of the sequence helpers, with small inputs whose results can be read
 * off.
 */
using Kit;

namespace Tests;

public class CollectionTests
{
    [Fact]
    public void Sequences_are_changed_as_their_names_say()
    {
        var longer = IEnumerableUtils.ConcatOne([1, 2], 3);
        // The first call made a new list; the second adds to that same list and returns it, so the
        // caller's sequence changes.
        Assert.Same(longer, IEnumerableUtils.ConcatOne(longer, 4));
        Assert.Equal([1, 2, 3, 4], longer);

        // The number counts repeats after the first round, so 2 gives three rounds.
        Assert.Equal([1, 2, 1, 2, 1, 2], IEnumerableUtils.Repeat([1, 2], 2));
        Assert.Equal([1, 3, 2, 5, 3], IEnumerableUtils.Between([1, 2, 3], (a, b) => a + b));
        Assert.Equal([0, 3, 6], IEnumerableUtils.Nth(Enumerable.Range(0, 8), 3));
        Assert.Equal([0], IEnumerableUtils.Nth(Enumerable.Range(0, 8), 0));
        // The array is read column by column: 1 and 2, then 3 and 4.
        Assert.Equal([1, 2, 3, 4], IEnumerableUtils.ToIEnumerable(new[,] { { 1, 3 }, { 2, 4 } }));
        // Take bounds the padding, which goes on past the sequence's own end.
        Assert.Equal([1, 9, 9], IEnumerableUtils.PadWith([1], 9).Take(3));
        // Of equal largest items, the last one wins.
        Assert.Equal((5, "c"), IEnumerableUtils.MaxBy([(3, "a"), (5, "b"), (5, "c")], item => item.Item1));
        Assert.Equal([1, 2, 3], IEnumerableUtils.RandomOrder([3, 1, 2], new(7)).Order());
    }

    [Fact]
    public void A_sequence_that_was_begun_can_be_read_to_its_end()
    {
        using var numbers = Enumerable.Range(1, 3).GetEnumerator();
        numbers.MoveNext();

        Assert.True(IEnumerableUtils.TryGetRest(numbers, out var rest));
        Assert.Equal([2, 3], rest);
        // The rest has been read, so nothing is left to get.
        Assert.False(IEnumerableUtils.TryGetRest(numbers, out _));
    }
}
