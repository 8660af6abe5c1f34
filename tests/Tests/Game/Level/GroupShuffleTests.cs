/*
 * Pins the order GroupShuffle gives for a seed: groups move whole, a short last group may move too
 * (10 and 11 under seed 1), and 2 and -2 give the same order.
 */
using Game;

namespace Tests;

public class GroupShuffleTests
{
    [Theory]
    [InlineData(12, 5, 1, "5 6 7 8 9 10 11 0 1 2 3 4")]
    [InlineData(12, 5, 2, "5 6 7 8 9 0 1 2 3 4 10 11")]
    [InlineData(12, 5, -2, "5 6 7 8 9 0 1 2 3 4 10 11")]
    [InlineData(20, 5, 3, "0 1 2 3 4 15 16 17 18 19 10 11 12 13 14 5 6 7 8 9")]
    [InlineData(3, 5, 1, "0 1 2")]
    [InlineData(0, 5, 1, "")]
    public void A_seed_always_gives_the_same_order_of_whole_groups(int count, int groupSize, int seed, string expected)
    {
        var shuffled = GroupShuffle.ShuffleInGroups([.. Enumerable.Range(0, count)], groupSize, seed);

        Assert.Equal(expected, string.Join(' ', shuffled));
    }
}
