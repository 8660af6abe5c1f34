/*
 * Plays small test levels with pointer presses, direct taps and boosters, and checks screws,
 * plates, materials and counters afterwards. Level builds the board and adds the main camera,
 * which Press needs to turn a place in the world into a pixel. Press and TapAt step the app after
 * changing the input, so that the game sees the change. Flights and shakes take longer, and the
 * tests let them go on with level.Run before the last checks.
 */
using Game;
using Runtime;

namespace Tests;

public sealed class TapTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no case inherits input,
    /// preferences or listeners through this field.
    /// </summary>
    readonly App _app = TestApp.New();

    public void Dispose() => _app.Dispose();

    [Fact]
    public void A_tapped_screw_leaves_within_the_same_frame_and_the_next_tap_need_not_wait()
    {
        using var level = Level(board => board.Plate(default, -0.8f, 0, 0.8f));
        Tap(level.Hole(0, 0));
        // No time is run between the tap and this check beyond the two frames of the tap itself,
        // so a start that waits for a flight or a timer would fail here.
        Assert.True(level.Hole(0, 0).IsScrewTaking);
        Tap(level.Hole(0, 1));
        Assert.True(level.Hole(0, 1).IsScrewTaking);

        level.Run(3f);
        // Three screws less two taps leave one filled hole, and each tap counts as one move.
        Assert.Equal((1, 2), (level.Area.HoleList.Count(hole => !hole.IsHoleEmpty), level.Blackboard.Moves));
    }

    /// <summary>
    /// With block 0 the covered screw is refused, and with block 1 the same screw on the same board
    /// comes out.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_plate_over_the_screw_holds_it_only_where_plates_lie_still(int block, bool isTaken)
    {
        // The upper plate covers the left screw of the lower one and leaves a gap through which it can be seen from aside.
        using var level = Level(board => board.Plate(default, -0.8f, 0.8f).Plate(new(-1.4f, 0.2f, -0.5f), 0, 0.2f), block);
        var hole = level.Hole(0, 0);
        // The controller is called directly, so no pixel or ray decides which hole is meant, only
        // the rule about covering plates.
        var controller = new ScrewInteractionController(level.Context, new(level.Context), level.Powerups, level.Blackboard);
        controller.Init();

        Assert.Equal(isTaken, controller.TakeScrewFromHole(hole));
        level.Run(1f);
        // A screw that was taken leaves an empty hole and no blocked move; a refused one stays in
        // its hole and counts as one blocked move.
        Assert.Equal((isTaken, isTaken ? 0 : 1), (hole.IsHoleEmpty, level.Blackboard.BlockedMoves));
        // The right screw is not covered and has to come out in both cases, also just after a
        // refusal.
        Assert.True(controller.TakeScrewFromHole(level.Hole(0, 1)));
    }

    [Fact]
    public void A_tapped_screw_in_ice_shakes_with_it_and_both_come_to_rest_however_often_that_happens()
    {
        using var level = Level(board =>
        {
            // Ice has to be asked for while the board is drafted: the flag marks the hole, and the
            // area's template supplies the ice with its two stages.
            board.TiedPlate(default, -0.8f, 0, 0.8f)[0]._isIceUsed = true;
            board.Area._iceTemplate = Parts.Ice(stages: 2);
        });
        var (screw, ice) = (level.Hole(0, 0).ScrewObj!, level.Hole(0, 0).HoleIce!.Transform);
        var rest = (screw.LocalRotation, ice.LocalRotation);

        // A slow machine draws but ten frames a second.
        foreach (var frame in (float[])[0.05f, 0.05f, 0.1f])
        {
            // The next tap comes at most 0.1 seconds and a few frames after the last one, so a new
            // shake can begin while the old one still has both parts tilted.
            Tap(level.Hole(0, 0));
            _app.Step(frame);
            Assert.True(IsTurned(screw, rest.Item1) && IsTurned(ice, rest.Item2));
        }
        level.Run(1f);
        // The comparison is exact. If a shake took the tilt left by the one before as its place of
        // rest, the error would still be there after this second.
        Assert.Equal(rest, (screw.LocalRotation, ice.LocalRotation));

        // The dot product of two rotations is the cosine of half the angle between them, so 0.999
        // stands for about 5 degrees. The absolute value is needed because a quaternion and its
        // negative are the same rotation.
        static bool IsTurned(Transform item, Quaternion rest) => MathF.Abs(Quaternion.Dot(item.LocalRotation, rest)) < 0.999f;
    }

    [Fact]
    public void A_screw_that_is_taken_while_it_shakes_flies_like_any_other()
    {
        using var level = Level(board =>
        {
            var hole = board.TiedPlate(default, -0.8f, 0, 0.8f)[0];
            (hole._isIceUsed, hole._rotOutDuration) = (true, 0.1f);
            board.Area._iceTemplate = Parts.Ice(stages: 2);
        });
        // The undisturbed flight is recorded first as the measure. Reentering the level puts the
        // screw back, and the second flight has to match it in each of its samples.
        var usual = Fly(isShaken: false);
        level.Reenter();
        Assert.Equal(usual, Fly(isShaken: true));

        List<(Vector3, Quaternion)> Fly(bool isShaken)
        {
            var hole = level.Hole(0, 0);
            var (screw, way) = (hole.ScrewObj!, new List<(Vector3, Quaternion)>());
            if (isShaken)
                Tap(hole);
            // The order matters: the first tap meets the ice and only shakes the screw, then the
            // ice is ended by hand, and the second tap takes the screw while the shake is still
            // under way.
            hole.HoleIce!.End();
            Tap(hole);
            // Twenty samples, 0.05 seconds apart, cover the first second of the flight.
            for (var step = 0; step < 20; step++)
            {
                level.Run(0.05f);
                way.Add((screw.Position, screw.Rotation));
            }
            return way;
        }
    }

    [Fact]
    public void A_finger_that_rests_on_a_piece_looks_through_it()
    {
        using var level = Level(board => board.Plate(default, -0.8f, 0.8f));
        var (own, glass) = (level.Plates[0].PainRenderer!.Material, new Material());
        level.Context.LevelConfig.TransparentMaterial = glass;
        Preferences.Current.SetInt("winStreakStage", 1);
        var winStreak = new WinStreakManager();
        winStreak.Begin();
        new DragInteractionController(level.Context, new(level.Context), winStreak).Init();

        // The finger is not lifted here. The plate keeps its own material for 0.2 seconds, has the
        // glass one after 0.4, and gets its own back in the frame after the release.
        Press(level.Plates[0].Transform.Position);
        level.Run(0.2f);
        Assert.Same(own, level.Plates[0].PainRenderer!.Material);
        level.Run(0.2f);
        Assert.Same(glass, level.Plates[0].PainRenderer!.Material);
        Input.Current.Release();
        _app.Step();
        Assert.Same(own, level.Plates[0].PainRenderer!.Material);
    }

    [Fact]
    public void Nothing_is_taken_once_the_level_is_over_or_paused()
    {
        using var level = Level(board => board.Plate(default, -0.8f, 0, 0.8f));
        // One check at the end serves both taps, the one during the pause and the one after the
        // level is over.
        level.Manager.Pause();
        Tap(level.Hole(0, 0));
        level.Manager.Resume();
        level.Manager.Over(false);
        Tap(level.Hole(0, 0));
        Assert.False(level.Hole(0, 0).IsScrewTaking);
    }

    [Fact]
    public void The_hammer_is_paid_for_when_it_strikes_and_clears_a_whole_plate()
    {
        using var level = Level(board => board.Plate(default, -0.6f, 0.6f).Plate(new(0, 2, 0), -0.6f, 0.6f));
        var (player, used) = (GameData.Instance, 0);
        player.SetPropCount(EPropType.kAddHole, 2, saveToCloud: false);
        CrossCtxEvtManager.AddEvtListener(CrossConst.USED_BOOSTER, _ => used++);

        // Choosing the hammer twice must neither pay for it nor put it away: the mode is on, both
        // hammers are left and no use has been announced.
        level.Powerups.UseProp(EPropType.kAddHole, useCount: 0, propReport: false);
        level.Powerups.UseProp(EPropType.kAddHole, useCount: 0, propReport: false);
        Assert.Equal((true, 2, 0), (level.Context.IsRemoveBlock, player.GetPropCount(EPropType.kAddHole), used));

        // The middle of the plate lies between its screws at -0.6 and 0.6, so the tap meets the
        // plate. Only now does the count fall from 2 to 1.
        TapAt(level.Plates[0].Transform.Position);
        Assert.Equal((false, 1, 1), (level.Context.IsRemoveBlock, player.GetPropCount(EPropType.kAddHole), used));

        // The next one is not wasted on a plate whose screws are coming out.
        level.Powerups.UseProp(EPropType.kAddHole, useCount: 0, propReport: false);
        TapAt(level.Plates[0].Transform.Position);
        level.Run(3f);
        // The mode is still on and one hammer is left, so the second strike was refused and the
        // player can aim again.
        Assert.Equal((true, 1, 1), (level.Context.IsRemoveBlock, player.GetPropCount(EPropType.kAddHole), used));
        Assert.Equal((0, 2), (level.Plates[0].HoleCount, level.Plates[1].HoleCount));
    }

    [Fact]
    public void The_broom_empties_the_waiting_holes()
    {
        using var level = Level(board => board.Boxes(1, 1, 1, 1, 1).Plate(default, [.. Enumerable.Range(0, 15).Select(i => i * 0.1f)]));
        // A null result means that no box takes this color now, so the screw must go to a waiting
        // hole. ToArray settles the choice before the first tap, because each tap changes the
        // table that the query asks.
        foreach (var hole in level.Area.HoleList.Where(hole => level.Table.FindPutHole(hole.ScrewType, includeHoleQueue: false) == null).Take(3).ToArray())
            level.Tap(hole);
        level.Run(2f);
        // Three of the five waiting holes are filled, which leaves two.
        Assert.Equal(2, level.Table.HoleQueue.FindEmptyCount());

        level.Powerups.UseProp(EPropType.kCleanScrews, useCount: 0, propReport: false);
        level.Run(3f);
        Assert.Equal(5, level.Table.HoleQueue.FindEmptyCount());
    }

    [Fact]
    public void Each_screw_counts_as_unscrewed_once_however_it_leaves_the_board()
    {
        using var level = Level(board => board.Boxes(1, 1, 1).Plate(default, 0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f).Plate(new(0, 2, 0), 0, 0.1f, 0.2f));
        var unscrewed = 0;
        // The event carries a number for each color, so one event can stand for several screws,
        // and the sum is what counts.
        CrossCtxEvtManager.AddEvtListener(CrossConst.SCREW_UNSCREWED, counts => unscrewed += ((Dictionary<EScrewType, int>)counts!).Values.Sum());
        for (var i = 0; i < 6; i++)
            Assert.True(level.Tap(level.Hole(0, i)));
        level.Run(4f);
        level.Powerups.UseProp(EPropType.kCleanScrews, useCount: 0, propReport: false);
        level.Run(2f);
        // The six screws were counted when they left the plate; the broom moves those that wait
        // and must not count them again.
        Assert.Equal(6, unscrewed);
        level.Context.IsRemoveBlock = true;
        // The mode is set by hand and the plate is passed along, so the hammer strikes without a
        // tap. Its three screws make 6 + 3 = 9 and empty the board, which ends the level.
        level.Powerups.UseProp(EPropType.kAddHole, useCount: 0, propReport: false, level.Plates[1]);
        level.Run(4f);
        Assert.Equal((9, true), (unscrewed, level.Context.IsOver));
    }

    [Fact]
    public void Shuffled_screws_keep_their_number_of_each_color()
    {
        using var level = Level(board => board.Boxes(1, 1, 1).Plate(default, [.. Enumerable.Range(0, 9).Select(i => i * 0.1f)]));
        var before = Colors();
        level.Powerups.UseProp(EPropType.kRefresh, useCount: 0, propReport: false);
        level.Run(3f);
        // The order has to differ while the sorted lists agree. Colors copies into a new list, so
        // the first one keeps the state before the shuffle.
        Assert.NotEqual(before, Colors());
        Assert.Equal(before.Order(), Colors().Order());

        List<EScrewType> Colors() => [.. level.Area.HoleList.Select(hole => hole.ScrewType)];
    }

    /// <summary>
    /// The caller owns the level and disposes it. The camera stands at z -10, so plates with a
    /// smaller z are nearer to it and cover others.
    /// </summary>
    TestLevel Level(Action<BoardDraft> build, int block = 1)
    {
        var level = new TestLevel(_app, () => TestLevel.Draft(build), block);
        new SceneObject("eye").Add<Camera>(camera => camera._isMain = true).Transform.Position = new(0, 0, -10);
        return level;
    }

    void Tap(Hole hole) => TapAt(hole.ScrewPoint.Position);

    void TapAt(Vector3 place)
    {
        Press(place);
        Input.Current.Release();
        _app.Step();
    }

    /// <summary>
    /// Leaves the finger down; the caller has to release it. The pointer moves before it presses,
    /// so that the press begins at the right pixel.
    /// </summary>
    void Press(Vector3 place)
    {
        var pixel = Camera.Main!.WorldToScreen(place);
        Input.Current.Move(new(pixel.X, pixel.Y));
        Input.Current.Press();
        _app.Step();
    }
}
