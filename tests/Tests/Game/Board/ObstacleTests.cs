/*
 * Checks what holds a screw back or ties it to another: chains, pairs, ice and lids. Boards use
 * TiedPlate, because these obstacles are set on Hole objects. Take reports whether a screw came
 * free, and several tests re-enter the level to see that freed screws stay free.
 */
using Game;

namespace Tests;

public class ObstacleTests
{
    [Fact]
    public void A_chained_screw_is_free_once_the_other_end_has_been_taken()
    {
        using var level = new TestLevel(board =>
        {
            var holes = board.TiedPlate(default, -0.8f, 0, 0.8f);
            board.Chain(locked: holes[0], link: holes[2]);
        });

        Assert.False(level.Take(0, 0));
        Assert.True(level.Take(0, 2));
        Assert.True(level.Take(0, 0));
        Assert.Null(level.Area.Object.GetInChildren<Chain>());
    }

    [Fact]
    public void A_tied_screw_pulls_its_partner_after_it()
    {
        using var level = new TestLevel(board =>
        {
            var holes = board.TiedPlate(default, -0.8f, 0, 0.8f);
            board.Pair(holes[0], holes[2]);
        });
        // The pull on the partner goes through this callback, so it is joined to Tap here. One tap
        // then empties both ends and leaves the middle screw.
        level.Area.TakeScrew = level.Tap;

        level.Take(0, 0);
        level.Run(2f);

        Assert.Equal(1, level.Plates[0].HoleCount);
        Assert.NotNull(level.Hole(0, 1).ScrewObj);
    }

    [Fact]
    public void What_was_tied_to_a_plate_is_free_once_the_hammer_has_struck_it()
    {
        using var level = new TestLevel(board =>
        {
            // Tuple parts are evaluated from left to right, so the struck plate is made first and
            // is Plates[0].
            var (struck, left) = (board.Boxes(2).TiedPlate(default, -0.8f, 0, 0.8f), board.TiedPlate(new(0, 3, 0), -0.8f, 0, 0.8f));
            // Covers the struck plate in each role: as the link of a chain, as its locked end, and
            // as one end of a pair.
            board.Chain(locked: left[0], link: struck[0]).Chain(locked: struck[1], link: left[1]).Pair(struck[2], left[2]);
        });

        level.Plates[0].CleanScrews();
        level.Run(5f);
        Assert.Empty(level.Area.Object.GetAllInChildren<Rope>());

        level.Reenter();
        Assert.Empty(level.Area.Object.GetAllInChildren<Rope>());
        Assert.True(level.Take(1, 0));
    }

    [Fact]
    public void Ice_cracks_with_each_screw_of_its_own_plate()
    {
        using var level = new TestLevel(board =>
        {
            board.TiedPlate(default, -0.8f, 0, 0.8f)[0]._isIceUsed = true;
            board.Plate(new(0, 3, 0), 0, 0.8f);
            board.Area._iceTemplate = Parts.Ice(stages: 2);
        });

        // A screw of the other plate must not count. Of the two stages, hole 1 breaks the first,
        // so hole 0 is still held; hole 2 breaks the second.
        level.Take(1, 0);
        level.Take(0, 1);
        Assert.False(level.Take(0, 0));

        level.Take(0, 2);
        Assert.True(level.Take(0, 0));
    }

    [Fact]
    public void What_was_freed_stays_free_when_the_level_is_left()
    {
        using var level = new TestLevel(board =>
        {
            var holes = board.Boxes(2).TiedPlate(default, -0.8f, -0.4f, 0, 0.4f, 0.6f, 0.8f);
            board.Chain(locked: holes[0], link: holes[2]).Pair(holes[3], holes[4]);
            holes[1]._isIceUsed = true;
            board.Area._iceTemplate = Parts.Ice(stages: 1);
        });
        // There is no room for the tied screw.
        level.Area.TakeScrew = _ => false;
        level.Take(0, 2);
        level.Take(0, 3);

        level.Reenter();

        // Holes 2 and 3 are empty. The partner in hole 4 stayed because the callback refused it,
        // so 6 - 2 = 4 screws remain, while the ropes and the single stage of ice are gone.
        Assert.Equal(4, level.Plates[0].HoleCount);
        Assert.Empty(level.Area.Object.GetAllInChildren<Rope>());
        Assert.True(level.Take(0, 0));
        Assert.True(level.Take(0, 1));
    }

    [Theory]
    [InlineData(8, 5)]
    [InlineData(3, 3)]
    public void When_all_lids_close_some_open_again(int lids, int open)
    {
        using var level = new TestLevel(board =>
        {
            // The lids start open, so the switch would close the whole lot. Five of eight are
            // expected to open again, and all of them when there are just three.
            foreach (var hole in board.TiedPlate(default, [.. Enumerable.Range(0, lids).Select(i => i * 0.1f)]))
                hole._isCoverUsed = hole._isCoverOpened = true;
            board.Area._coverTemplate = Parts.Cover();
        });

        level.Area.SwitchCovers();

        Assert.Equal(open, level.Area.HoleList.Count(hole => hole.HoleCover!.IsOpened));
    }

    [Fact]
    public void Lids_never_lie_on_all_screws_of_a_level_that_goes_on()
    {
        using var level = new TestLevel(board =>
        {
            board.Boxes(1).TiedPlate(default, 0);
            foreach (var hole in board.TiedPlate(new(0, 2, 0), -0.4f, 0.4f))
                hole._isCoverUsed = true;
            board.Area._coverTemplate = Parts.Cover();
        });
        // Takes the one screw without a lid, which leaves two closed lids on the two remaining
        // screws. On re-entry a lid has to open, or no move would be left.
        level.Take(0, 0);

        level.Reenter();

        Assert.True(level.Take(1, 0));
    }
}
