/*
 * Plays single situations on a table and checks where the screws and boxes end up. TestTable lays
 * an order of boxes; Put taps screws and tells whether they were accepted, while Run, RunUntil and
 * RunUntilQuiet let the flights and moves happen. What is checked directly after Put is thus the
 * state before anything has landed. Most tests use the plain table, and those that pass OfTheGame
 * load the game's own template.
 */
using Game;
using static Tests.TestTable;

namespace Tests;

public sealed class TableTests
{
    [Fact]
    public void A_full_box_leaves_and_the_next_one_arrives()
    {
        using var table = new TestTable(Order(Red, Blue, Green));
        Assert.Equal([Red, Blue], table.OpenBoxes);
        table.Put(Red, Red, Red);
        table.RunUntilQuiet();
        // Green takes the place of Red, so it stands before Blue.
        Assert.Equal([Green, Blue], table.OpenBoxes);
        table.Put(Green, Green, Green, Blue, Blue, Blue);
        table.RunUntilQuiet();
        Assert.Empty(table.OpenBoxes);
        Assert.True(table.AreBoxesDone);
        Assert.False(table.IsLost);
        Assert.DoesNotContain(table.Log, static entry => entry.Level == JournalLevel.Error);
    }

    [Fact]
    public void A_screw_without_a_box_waits_and_moves_on_when_its_box_comes()
    {
        using var table = new TestTable(Order(Red, Blue, Green));
        table.Put(Green, Green);
        table.RunUntilQuiet();
        Assert.Equal([Green, Green], table.Waiting);
        table.Put(Red, Red, Red);
        table.RunUntilQuiet();
        Assert.Equal([Green, Blue], table.OpenBoxes);
        Assert.Empty(table.Waiting);
        // The two waiting Green screws now lie in the box that came.
        Assert.Equal(2, table.Boxes.BoxFullHoleNum());
    }

    [Fact]
    public void Quick_taps_never_wait_for_each_other()
    {
        using var table = new TestTable(Order(Red, Blue, Red, Green));
        // Six Red and three Blue are tapped without a frame between them. The first Red box takes
        // three, the other three are held for the second, and Blue fills its own: three boxes
        // collected, with Green left over.
        Assert.True(table.Put(Red, Red, Red, Red, Blue, Red, Blue, Red, Blue));
        table.RunUntilQuiet();
        Assert.Equal(3, table.Boxes.CollectedBoxesCount);
        Assert.Equal([Green], table.OpenBoxes);
        Assert.Empty(table.Waiting);
    }

    [Fact]
    public void Of_two_boxes_the_one_that_is_nearly_full_comes_first()
    {
        using var table = new TestTable(Order(Red, Red, Red));
        // Three fill one Red box and the fourth starts the other, while an empty third box
        // arrives. The next two must join the one that already has a screw, or no second box would
        // be full.
        table.Put(Red, Red, Red, Red);
        table.RunUntilQuiet();
        table.Put(Red, Red);
        table.RunUntilQuiet();
        Assert.Equal(2, table.Boxes.CollectedBoxesCount);
    }

    [Fact]
    public void The_timed_box_takes_the_screws_that_wait_for_it()
    {
        using var table = new TestTable(Order(Red, Blue, Green));
        table.Put(Green, Green);
        table.RunUntilQuiet();
        table.Boxes.UnlockLimitedBox();
        table.RunUntilQuiet();
        Assert.Empty(table.Waiting);
    }

    [Fact]
    public void The_timed_box_keeps_its_screws_when_it_is_asked_for_again_as_it_closes()
    {
        using var table = new TestTable(Order(Red, Blue, Green, Yellow), OfTheGame);
        table.Boxes.UnlockLimitedBox();
        table.Put(Green, Green, Green);
        // The moment matters: the box is finished but hasn't left yet when it is asked for again.
        Assert.True(table.RunUntil(() => table.Boxes.ScrewBoxList.Any(box => box.BoxState == EBoxState.kFinish)));
        table.Boxes.UnlockLimitedBox();
        table.RunUntilQuiet();
        // The second request neither empties the closing box nor makes it count twice.
        Assert.Equal((1, true), (table.Boxes.CollectedBoxesCount, table.Boxes.LimitedBoxUsed));
    }

    [Fact]
    public void A_box_that_leaves_as_the_player_does_ends_no_level()
    {
        // The first run measures the frame in which the boxes are done. The second clears the
        // table one frame earlier, and 0 means that the end was never reported in the 599 frames.
        var frames = FramesUntilDone(leaveAfter: int.MaxValue);
        Assert.Equal(0, FramesUntilDone(leaveAfter: frames - 1));

        static int FramesUntilDone(int leaveAfter)
        {
            using var table = new TestTable(Order(Red));
            table.Put(Red, Red, Red);
            for (var frame = 1; frame < 600; frame++)
            {
                table.Run(1f / 60f);
                if (table.AreBoxesDone)
                    return frame;
                if (frame == leaveAfter)
                    table.Desktop.Clear();
            }
            return 0;
        }
    }

    [Fact]
    public void A_table_that_is_cleared_in_mid_flight_holds_its_next_screws_upright()
    {
        using var table = new TestTable(Order(Red, Blue, Green));
        table.Put(Green);
        // After 0.7 seconds the screw is still on its way, so clearing has to stop a motion that
        // would otherwise turn the next screw in this hole.
        table.Run(0.7f);
        table.Desktop.Clear();
        var hole = table.Holes.HoleList[0];
        hole.CreateScrew(Green);
        Assert.Equal(Quaternion.Identity, hole.ScrewObj!.Rotation);
    }

    [Fact]
    public void The_level_is_lost_when_the_last_screw_has_landed_in_the_last_hole()
    {
        using var table = new TestTable(Order(Red, Blue, Green, Yellow));
        // Neither color has an open box, so the five screws take all five holes. The level isn't
        // lost while the last one flies, but a sixth tap is already refused.
        Assert.True(table.Put(Green, Green, Yellow, Yellow, Green));
        Assert.False(table.IsLost);
        Assert.False(table.Put(Yellow));
        Assert.True(table.Desktop.IsHoleQueueFullFilling());
        table.RunUntilQuiet();
        Assert.True(table.IsLost);
    }

    [Fact]
    public void Taps_count_while_the_screw_in_the_last_hole_can_move_on()
    {
        using var table = new TestTable(Order(Red, Blue, Green, Yellow, Yellow));
        // Red leaves and four Yellow screws fill four holes. Green's box is open but still
        // arriving, so the Green screw takes the fifth hole. That looks like a full table, yet it
        // isn't lost, because the screw moves on once the boxes are at rest.
        table.Put(Red, Red, Red, Yellow, Yellow, Yellow, Yellow);
        Assert.True(table.RunUntil(() => table.OpenBoxes.Contains(Green)));
        Assert.True(table.Put(Green));
        Assert.True(table.Desktop.IsHoleQueueFullFilling());
        Assert.True(table.RunUntil(() => !table.Boxes.IsBoxBusy()));
        Assert.False(table.Desktop.IsHoleQueueFullFilling());
    }

    /// <summary>
    /// With the lock at level 7, level 6 leaves four holes free, level 7 opens the fifth and marks
    /// it as new, and from level 8 on it is simply open.
    /// </summary>
    [Theory]
    [InlineData(6, true, false)]
    [InlineData(7, false, true)]
    [InlineData(8, false, false)]
    public void A_waiting_hole_opens_for_good_when_its_level_is_reached(int level, bool isLocked, bool isNew)
    {
        using var table = new TestTable(Order(Red, Blue));
        GameData.Instance.SetCurId(level, saveToCloud: false);
        var hole = table.Holes.HoleList[0];
        (hole._unlockType, hole._unlockValue) = (Hole.EUnlockType.kLevel, 7);
        // The lock was set after the table had been laid, so the table is cleared and the lock
        // worked out again.
        table.Desktop.Clear();
        hole.InitLock();
        Assert.Equal((isLocked, isNew, isLocked ? 4 : 5), (hole.IsHoleLocked, hole.IsCurLevelUnlocked, table.FreeHoles));
    }

    /// <summary>
    /// The sixth hole opens at level 50 itself, not just above it. A lock of type kRV ignores the
    /// level, so 51 doesn't help there.
    /// </summary>
    [Theory]
    [InlineData(Hole.EUnlockType.kLevel, 49, 5, true)]
    [InlineData(Hole.EUnlockType.kLevel, 50, 6, false)]
    [InlineData(Hole.EUnlockType.kLevel, 51, 6, false)]
    [InlineData(Hole.EUnlockType.kRV, 51, 5, true)]
    public void A_board_can_bring_one_more_waiting_hole_behind_a_lock(Hole.EUnlockType type, int level, int free, bool isLocked)
    {
        using var table = new TestTable(Order(Red, Blue), OfTheGame);
        GameData.Instance.SetCurId(level, saveToCloud: false);
        table.Lay(Order(Red, Blue) with { HoleLock = new() { type = type, level = 50 } });
        Assert.Equal((free, isLocked), (table.FreeHoles, table.Holes.HoleList[5].IsHoleLocked));
        // A board without such a lock takes the sixth hole away again, so nothing is carried over
        // from the board before.
        table.Lay(Order(Red, Blue));
        Assert.Equal((5, false), (table.FreeHoles, table.Holes.HoleList[5].IsHoleLocked));
    }

    [Fact]
    public void Another_hole_is_offered_once_the_last_one_is_free()
    {
        using var table = new TestTable(Order(Red, Blue, Green, Yellow));
        // Three waiting screws leave two holes free, and the fourth leaves one, which brings the
        // offer.
        table.Put(Green, Green, Yellow);
        table.RunUntilQuiet();
        Assert.False(table.IsHoleOffered);
        table.Put(Yellow);
        table.RunUntilQuiet();
        Assert.True(table.IsHoleOffered);
        Assert.True(table.Holes.AddHole() && table.Holes.AddHole());
        Assert.False(table.Holes.AddHole());
        Assert.True(table.Holes.AddRvReviveHole());
        // One free hole, two added and one for the revival make four. The third AddHole is
        // refused, but the revival has a hole of its own.
        Assert.Equal(4, table.FreeHoles);
    }

    [Fact]
    public void Coins_are_taken_only_for_what_opens()
    {
        using var table = new TestTable(Order(Red, Blue, Green, Yellow, Red, Blue, Green) with { OpenBoxCount = 4 });
        var player = GameData.Instance;
        var coins = player.GetPropCount(EPropType.kGold);
        // Reads the variable at each call, so raising coins by the 1000 given below keeps that
        // gift out of the sum.
        int Spent() => coins - player.GetPropCount(EPropType.kGold);
        player.AddPropCount(EPropType.kGold, 1000);
        coins += 1000;

        var (hole, box) = (AddHoleManager.Instance.Price, AddBoxManager.Instance.Price);
        // Four clicks open just two holes, 5 + 2 = 7, and the two refused ones must cost nothing.
        for (var i = 0; i < 4; i++)
            table.Holes.OnClickAddHole();
        Assert.Equal(7, table.FreeHoles);
        Assert.Equal(2 * hole, Spent());

        table.Boxes.TryShowExtraBox();
        var extra = table.Boxes.ScrewBoxList[0];
        Assert.Equal(EBoxState.kExtraLock, extra.BoxState);
        extra.OnClickExtraBox();
        // The second click finds the box already open and must not be paid again.
        extra.OnClickExtraBox();
        Assert.Equal(5, table.OpenBoxes.Count());
        Assert.Equal(2 * hole + box, Spent());
    }

    [Fact]
    public void A_locked_box_opens_after_its_number_of_screws()
    {
        // The last number locks the fourth box for two screws. One Red screw isn't enough; the
        // second opens it, and it takes the next color in line.
        using var table = new TestTable(Order(Red, Green, Blue) with { LockCounts = [0, 0, 0, 2] });
        Assert.Equal([Red], table.OpenBoxes);
        Assert.Equal(2, table.Boxes.ScrewBoxList[3].LockCount);
        table.Put(Red);
        table.RunUntilQuiet();
        Assert.Equal([Red], table.OpenBoxes);
        table.Put(Red);
        table.RunUntilQuiet();
        Assert.Equal([Red, Green], table.OpenBoxes);
    }

    [Fact]
    public void A_box_for_a_video_opens_in_a_color_that_no_other_box_has()
    {
        using var table = new TestTable(Order(Red, Blue, Red, Blue, Green) with { VideoBoxCount = 2 });
        var locked = table.Boxes.FindRVLockBox()!;
        Assert.True(table.Boxes.HasOtherRVLockBox(locked));
        locked.Unlock(VsqPaymentCurrency.rewarded_video);
        table.RunUntilQuiet();
        // Red and Blue come before Green in the line but are open already, so they are passed
        // over.
        Assert.Equal([Green, Red, Blue], table.OpenBoxes);
        Assert.True(table.Boxes.CheckIsUnlockBox());
    }

    [Fact]
    public void The_broom_sends_screws_to_boxes_still_to_come_and_those_arrive_with_them()
    {
        using var table = new TestTable(Order(Red, Blue, Green, Yellow));
        table.Put(Green, Green, Yellow);
        table.RunUntilQuiet();
        table.Holes.CleanScrews(0.3f);
        table.RunUntilQuiet();
        Assert.Empty(table.Waiting);
        // Swept screws aren't gone: they are kept for their boxes until those come.
        Assert.True(table.Boxes.CheckHaveCleanScrew());
        table.Put(Red, Red, Red, Blue, Blue, Blue);
        table.RunUntilQuiet();
        Assert.Equal([Green, Yellow], table.OpenBoxes);
        // Two Green and one Yellow arrive in their boxes, 2 + 1 = 3, and nothing is kept back any
        // more.
        Assert.Equal(3, table.Boxes.BoxFullHoleNum());
        Assert.False(table.Boxes.CheckHaveCleanScrew());
    }

    [Fact]
    public void Screws_that_only_show_the_broom_never_go_into_a_box()
    {
        // The basket is part of the game's own template, so the plain table won't do here.
        using var table = new TestTable(Order(Red, Blue, Green), OfTheGame);
        var basket = table.Desktop.Object.Find("bench/basket/model")!;
        table.Holes.FillCleanScrews();
        Assert.Equal(3, table.Waiting.Count());
        table.Put(Red, Red, Red);
        table.RunUntilQuiet();
        // Green's box has come by now, and it is still empty: screws put there for show never
        // count for a box.
        Assert.Equal(0, table.Boxes.BoxFullHoleNum());
        table.Holes.CleanScrews(0f);
        Assert.True(table.RunUntil(() => basket.IsActive));
        table.RunUntilQuiet();
        Assert.Empty(table.Waiting);
        // Unlike real screws, these leave nothing to be kept, and the basket is hidden again.
        Assert.False(table.Boxes.CheckHaveCleanScrew() || basket.IsActive);
    }

    [Fact]
    public void When_the_timed_hole_goes_its_screw_is_kept_for_its_box()
    {
        using var table = new TestTable(Order(Red, Blue, Green, Yellow));
        // Two Red go into their box; three Green and two Yellow fill the five holes, so just the
        // timed hole can take another screw.
        table.Put(Red, Red, Green, Green, Green, Yellow, Yellow);
        table.Holes.ShowLimitedHolePoint();
        table.Holes.AddLimitedHole();
        // The booster has no time left, so the hole goes as soon as this screw has landed.
        Assert.True(table.Put(Yellow, Red));
        table.RunUntilQuiet();
        Assert.False(table.Holes.IsLimitedHoleUnlock());
        Assert.False(table.IsLost);
        // The last Red sends its box away, Green follows with its three waiting screws, and Yellow
        // is filled by two waiting ones and the one kept from the timed hole. Blue is left with no
        // screw.
        Assert.Equal([Blue], table.OpenBoxes);
        Assert.Empty(table.Waiting);
    }

    [Fact]
    public void The_table_of_the_game_plays_without_a_window()
    {
        using var table = new TestTable(Order(Red, Blue, Green) with { VideoBoxCount = 1, LockCounts = [0, 0, 0, 3] }, OfTheGame);
        Assert.Equal([Red], table.OpenBoxes);
        table.Put(Red, Blue, Red, Red);
        table.RunUntilQuiet();
        // Red leaves, the lock of three opens, and Blue and Green are on the table. They are
        // sorted because their places don't matter here.
        Assert.Equal([Blue, Green], table.OpenBoxes.Order());
        Assert.Empty(table.Waiting);
        // Stricter than the test of the plain table: warnings count too, so a piece missing from
        // the template would show if it were logged.
        Assert.DoesNotContain(table.Log, static entry => entry.Level != JournalLevel.Info);
    }

    /// <summary>
    /// Handed to TestTable as a function, since the template can be loaded only once the app is
    /// there.
    /// </summary>
    static Template? OfTheGame(App app) => app.Content.Load<Template>("Level", "Desktop");
}
