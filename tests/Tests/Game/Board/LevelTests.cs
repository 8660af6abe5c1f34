/*
 * Plays whole levels from start to end and across being left and entered again. A test drafts a
 * board, takes or taps screws, lets game time run, and then looks at the area, the table or the
 * results sent out. Tests that need packed content use Start, which writes boards to a temporary
 * folder and opens an app on it. xUnit makes a new instance for each test, so that folder is not
 * shared and goes away in Dispose.
 */
using Content;
using Game;
using Newtonsoft.Json;
using Runtime;

namespace Tests;

public sealed class LevelTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("boards-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_level_is_won_when_every_screw_has_found_its_box()
    {
        using var level = new TestLevel(board => board
            .Boxes(2, 1, 1)
            .Plate(default, -0.8f, 0, 0.8f)
            .Plate(new(0, 2, 0), -0.8f, 0, 0.8f)
            .Plate(new(0, 4, 0), -0.8f, 0, 0.8f)
            .Plate(new(0, 6, 0), -0.8f, 0, 0.8f));
        var results = Results();

        // Four boxes need the twelve screws of the four plates. The limit of 200 rounds of 0.2
        // seconds ends the test after 40 seconds of play if no result comes.
        for (var taps = 0; taps < 200 && results.Count == 0; taps++)
        {
            // Taps just those screws that an open box can take at once, leaving the waiting holes
            // empty so that the level can't be lost. When there is none, the round merely lets
            // time pass until the next box is ready.
            var next = level.Area.HoleList.FirstOrDefault(hole => hole is { IsScrewTaking: false } && hole.ScrewObj != null
                && level.Table.FindPutHole(hole.ScrewType, includeHoleQueue: false) != null);
            if (next != null)
                level.Tap(next);
            level.Run(0.2f);
        }

        Assert.Equal([new(true, 1)], results);
        Assert.True(level.Context.IsOver);
    }

    [Fact]
    public void A_level_is_lost_when_no_waiting_hole_is_free_and_the_boxes_are_at_rest()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1, 1, 1, 1).Plate(default, [.. Enumerable.Range(0, 15).Select(i => i * 0.1f)]), waitingHoles: 3);
        var results = Results();

        // ToArray fixes the choice before the first tap, because taps change what FindPutHole
        // answers. These screws match no open box and so crowd into the three waiting holes.
        foreach (var hole in level.Area.HoleList.Where(hole => level.Table.FindPutHole(hole.ScrewType, false) == null).ToArray())
            level.Tap(hole);
        level.Run(3f);

        Assert.Equal([new(false, 1)], results);
    }

    [Fact]
    public void A_pause_is_no_time_of_play()
    {
        using var level = new TestLevel(board => board.Plate(default, 0));
        level.Run(3f);
        level.Manager.Pause();
        level.Run(20f);
        level.Manager.Resume();
        level.Run(3f);
        // Two stretches of 3 seconds make 6, and the range leaves room for some time spent around
        // them. With the pause counted it would be at least 26.
        Assert.InRange(level.Blackboard.LevelDuration, 6, 8);
    }

    [Fact]
    public void A_level_begun_anew_leaves_nothing_of_the_one_before()
    {
        using var level = new TestLevel(board => board.Plate(default, -0.8f, 0, 0.8f).Plate(new(0, 2, 0), -0.8f, 0.8f));
        level.Take(0, 0);
        level.Take(0, 1);

        level.Manager.Clear();
        level.Run(1f);

        Assert.Null(App.Current.Scenes.FindAll<LevelArea>().FirstOrDefault());
        Assert.Empty(App.Current.Scenes.FindAll<Pian>());
        // Holes may outlive the board, such as those of the table, but none may still hold a
        // screw.
        Assert.DoesNotContain(App.Current.Scenes.FindAll<Hole>(), hole => hole.ScrewObj != null);
    }

    [Fact]
    public void The_next_level_shows_no_collectables_of_the_one_before()
    {
        using var level = new TestLevel(board => board.Plate(default, -0.8f, 0, 0.8f));
        // The prefab has to be there before SetChaseTheme is called, since the check below expects
        // a booster on each screw in place of its skin model.
        level.Table.ScrewLibrary._chaseBoosterData = new() { boosterPrefab = SceneObject.Dormant("egg") };
        foreach (var hole in level.Area.HoleList)
            hole.SetChaseTheme("spring");
        Assert.All(Screws(), screw => Assert.Equal((true, false), (screw.ChaseBooster?.IsActive, screw.SkinModel!.IsActive)));

        level.Area.HideAllAreaItems(true);
        level.Reenter();

        Assert.All(Screws(), screw => Assert.Equal((null, true), (screw.ChaseBooster, screw.SkinModel!.IsActive)));

        // Runs anew on each call, so after Reenter it reads the screws of the new area and not
        // those seen before.
        IEnumerable<ScrewObject> Screws() => level.Area.HoleList.Select(hole => hole.ScrewObj!.Get<ScrewObject>()!);
    }

    [Fact]
    public void A_level_that_was_left_goes_on_as_it_stood()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1, 1).Plate(default, -0.8f, 0, 0.8f).Plate(new(0, 2, 0), 0).Plate(new(0, 4, 0), -0.8f, -0.4f, 0, 0.4f, 0.8f));
        level.Context.SetReward(40);
        level.Take(1, 0);
        var last = level.Hole(2, 4);
        level.Tap(last);
        // Waits only until the screw has left its hole, so that the level is left soon after the
        // tap and the screw still has to turn up in what is restored.
        Assert.True(level.RunUntil(() => last.ScrewObj == null));
        var before = Look();
        level.Manager.Clear();
        // A different reward is set in between, so that the 40 checked below can come only from
        // the saved level.
        level.Context.SetReward(10);

        level.Reenter();

        Assert.Equal((before, 40), (Look(), level.Context.Reward));
        // Plate 1 had a single screw, which was taken, so it must come back inactive. The total
        // below stays 3 + 1 + 5 = 9, because it counts the screws taken as well.
        Assert.Equal([true, false, true], level.Plates.Select(plate => plate.Object.IsActive));
        Assert.Equal(9, level.Area.SumScrewCount);

        // Lists the colours of the screws in the waiting holes and on the board, then the material
        // names of the plates. One string thus shows a lost screw, a changed colour or a repainted
        // plate.
        string Look() => string.Join(' ', level.Table.HoleQueue.HoleList.Concat(level.Area.FindAllHoles()).Where(hole => hole.ScrewObj != null).Select(hole => $"{hole.ScrewType}")
            .Concat(level.Plates.Select(plate => plate.PainRenderer!.Material!.Name)));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(3, 3)]
    [InlineData(3, 5)]
    public void A_level_left_while_its_last_box_closes_or_leaves_is_won_when_it_goes_on(int gone, int announced)
    {
        using var level = new TestLevel(board => board.Boxes(1).Plate(default, -0.8f, 0, 0.8f));
        // The total can be set higher than the three screws the board has. In the last case it is
        // 5, and the level must be won all the same.
        level.Area.UpdateSumScrewCount(announced);
        var results = Results();
        for (var i = 0; i < 3; i++)
            level.Tap(level.Hole(0, i));
        // Picks the moment of leaving: all screws are taken, and either none or all three of them
        // have been counted yet.
        Assert.True(level.RunUntil(() => level.Area.IsAllTakeCompleted && level.Area.CurScrewCount == gone));
        RecordPlayDataMgr.Instance.IsRecordData = true;

        level.Reenter();
        level.Run(3f);

        Assert.Equal([new(true, 1)], results);
    }

    [Fact]
    public void Boxes_stand_in_their_places_when_a_level_goes_on()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1, 1, 1, 1).Plate(default, [.. Enumerable.Range(0, 15).Select(i => i * 0.1f)]));
        // The second place gets its next box before the first one.
        var first = OpenBoxes();
        // Emptying the second place first makes the order in which boxes arrive differ from the
        // order of their places. A restore that went by arrival would swap them, and the
        // comparison of next with OpenBoxes would fail.
        Fill(first[1]);
        level.Run(0.2f);
        Fill(first[0]);
        level.Run(5f);
        var next = OpenBoxes();

        level.Reenter();
        level.Run(3f);

        Assert.Equal(next, OpenBoxes());

        void Fill(EScrewType color)
        {
            foreach (var hole in level.Area.HoleList.Where(hole => hole.ScrewType == color).ToArray())
                level.Tap(hole);
        }

        EScrewType[] OpenBoxes() => [.. level.Table.BoxQueue.ScrewBoxList.Where(box => box.BoxState == EBoxState.kNormal).Select(box => box.ScrewType)];
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.6f)]
    [InlineData(2f)]
    public void What_the_hammer_has_freed_stays_free_and_counts_for_locks_however_soon_the_game_ends(float seconds)
    {
        using var level = new TestLevel(board =>
        {
            board.Boxes(1, 1, 1, 1).Plate(default, -0.4f, 0, 0.4f).Plate(new(0, 2, 0), [.. Enumerable.Range(0, 9).Select(i => i * 0.1f)]);
            // The third box opens at half of the screws. The board has 3 + 9 = 12, so it needs 6;
            // the three that the hammer frees leave a LockCount of 3.
            board.Area._boxUnlockValues = [0, 0, 0.5f];
        });
        level.Context.IsRemoveBlock = true;
        level.Powerups.UseProp(EPropType.kAddHole, useCount: 1, propReport: false, level.Plates[0]);
        // Leaves at once, after 0.6 seconds or after 2, so the outcome must not depend on how far
        // the hammer's effect has played.
        level.Run(seconds);

        level.Reenter();

        Assert.Equal((9, false, 3), (level.Area.GetLeftScrewCount(), level.Plates[0].Object.IsActive, level.Table.BoxQueue.ScrewBoxList[2].LockCount));
    }

    [Fact]
    public void A_level_begins_anew_when_its_board_has_changed_since_it_was_left()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1).Plate(default, -0.4f, 0, 0.4f).Plate(new(0, 2, 0), -0.4f, 0, 0.4f));
        level.Take(0, 0);
        level.Manager.Clear();

        // The new draft lacks one hole of the second plate. Its five screws must all be there; a
        // level that went on with the first screw taken would show four.
        level.Manager.Begin(TestLevel.Draft(board => board.Boxes(1, 1).Plate(default, -0.4f, 0, 0.4f).Plate(new(0, 2, 0), -0.4f, 0)));

        Assert.Equal(5, level.Area.GetLeftScrewCount());
    }

    [Fact]
    public void A_lost_level_goes_on_after_a_revive_even_when_the_game_ends_at_once()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1).Plate(default, -0.5f, -0.3f, -0.1f, 0.1f, 0.3f, 0.5f));
        var pivot = level.Context.LevelConfig.DragRotator!;
        level.Take(0, 0);
        level.Manager.Over(false);
        // With the record deleted, the five screws found at the end can come only from a save made
        // after this point. A fresh board would show six.
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        level.Manager.Pause();
        // Resuming from a pause must not wake a lost level, so the rotator stays off until
        // Continue.
        level.Manager.Resume();
        Assert.False(pivot.Enabled);

        Assert.True(level.Table.HoleQueue.AddRvReviveHole());
        level.Manager.Continue();
        Assert.True(pivot.Enabled);
        level.Run(0.1f);
        level.Reenter();

        Assert.Equal(5, level.Area.GetLeftScrewCount());
        Assert.False(level.Table.HoleQueue.HasRvReviveHole());
    }

    [Fact]
    public void The_basket_and_a_hole_opened_by_a_video_are_there_again_when_the_level_goes_on()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1, 1, 1, 1).Plate(default, [.. Enumerable.Range(0, 15).Select(i => i * 0.1f)]));
        var isBasketShown = false;
        // Keeps the last value sent.
        CrossCtxEvtManager.AddEvtListener(CrossConst.UPDATE_BASKET, shown => isBasketShown = (bool)shown!);
        var holes = level.Table.HoleQueue;
        var hole = holes.HoleList[0];
        (hole._unlockType, hole._btnRV) = (Hole.EUnlockType.kRV, hole.Object.AddChild("video").Add<IAPRVButton>());
        hole.InitLock();
        hole.OnClickRV();
        level.Reenter();
        Assert.False(hole.IsHoleLocked);
        TimeLimitedBoostersManager.Instance.AddTimeLimitedHole(1);
        var body = holes.ShowLimitedHolePoint()!.ChildNamed("cube")!.Object;
        TakeOne();
        // Clears the first screw out of the waiting holes, which is what fills the basket. The
        // second TakeOne then puts a new screw there, so both the basket and an occupied hole have
        // to be restored.
        holes.CleanScrews(0f);
        level.Run(2f);
        TakeOne();

        level.Reenter();

        Assert.True(isBasketShown);
        Assert.True(body.IsActive);
        Assert.False(hole.IsHoleLocked);
        // Looks the hole up by the colour of its own screw, so this also shows that the opened
        // hole got its screw back.
        Assert.Equal(hole, holes.FindScrewHole(hole.ScrewType));

        void TakeOne()
        {
            // Chooses a screw that fits no open box, so that it has to go to a waiting hole.
            level.Tap(level.Area.HoleList.First(screw => !screw.IsHoleEmpty && level.Table.FindPutHole(screw.ScrewType, includeHoleQueue: false) == null));
            level.Run(2f);
        }
    }

    [Fact]
    public void What_was_paid_in_a_level_is_saved_in_one_step_with_what_it_brought()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1, 1, 1, 1).Plate(default, [.. Enumerable.Range(0, 15).Select(i => i * 0.1f)]), waitingHoles: 4);
        var data = GameData.Instance;
        data.AddPropCount(EPropType.kGold, 100);
        data.AddPropCount(EPropType.kCleanScrews, 1);
        // Hides the fourth waiting hole, so that there is one to buy.
        level.Table.HoleQueue.HoleList[3].Object.SetActive(false);
        level.Tap(level.Area.HoleList.First(hole => level.Table.FindPutHole(hole.ScrewType, includeHoleQueue: false) == null));
        level.Run(2f);

        level.Table.HoleQueue.OnClickAddHole();
        // No time runs between the purchase and this check, so the payment of 65 gold and the
        // fourth open hole must be in the saved record as soon as the click returns.
        Assert.Equal((35, 1, 4), (data.GetPropCount(EPropType.kGold), Saved().Count(hole => hole.screwType != EScrewType.kNone), Saved().Count(hole => hole.isUnlock)));
        level.Powerups.UseProp(EPropType.kCleanScrews, useCount: 1, propReport: false);
        Assert.Equal((0, 0), (data.GetPropCount(EPropType.kCleanScrews), Saved().Count(hole => hole.screwType != EScrewType.kNone)));

        // Reads the stored text afresh on each call, and so sees what was written rather than what
        // the level holds in memory.
        static HoleQueueData[] Saved() =>
            JsonConvert.DeserializeObject<GamePlayData>(Preferences.Current.GetText("recordPlayData"))!.holeQueuePlayData!.holeQueueDataArray;
    }

    [Fact]
    public void A_packed_board_plays_like_the_one_its_author_made()
    {
        var app = Start(out var log, ("house", board =>
        {
            var holes = board.TiedPlate(default, -0.8f, 0, 0.8f);
            board.Chain(locked: holes[0], link: holes[2]).Plate(new(0, 3, 0), -0.8f, 0.8f).Block(new(0, 3, 0.4f), Vector3.One);
        }));
        using var level = new TestLevel(app, () => app.Content.Load<Template>("house")!.Root);

        // The chain locks the first hole until the screw at its other end, hole 2, is taken. This
        // shows that references between objects survive packing and loading.
        Assert.False(level.Take(0, 0));
        Assert.True(level.Take(0, 2));
        Assert.True(level.Take(0, 0));
        Assert.True(level.Take(1, 0));
        Assert.DoesNotContain(log, entry => entry.Level == JournalLevel.Error && !entry.Text.Contains("Prop"));
    }

    [Fact]
    public void Of_two_levels_asked_for_the_last_one_comes_and_a_missing_one_can_be_tried_again()
    {
        var app = Start(out _, ("house", board => board.Plate(default, 0)), ("rocket", board => board.Plate(default, 0).Plate(new(0, 2, 0), 0)));
        using var level = new TestLevel(app, new LevelListService(new()
        {
            _areaLevelList = new() { Levels = [new() { AssetAddress = "house" }, new() { AssetAddress = "rocket" }] },
        }));

        level.Manager.Ready(1, ELevelMode.kNormal);
        // Gives the first level a moment to start loading before it is dropped for the second.
        app.Run(0.02f);
        level.Manager.Clear();
        level.Manager.Ready(2, ELevelMode.kNormal);
        Assert.True(level.RunUntil(() => level.Context.IsStarted));
        // Leaves time for a late first board to appear. Assert.Single would then find two areas,
        // and the two plates tell rocket from house, which has one.
        app.Run(0.5f);
        Assert.Equal(2, Assert.Single(app.Scenes.FindAll<LevelArea>()).PianCount);

        level.Area.HideAllAreaItems(false);
        level.Tap(level.Area.HoleList[0]);
        app.Run(2f);
        Assert.Equal(1, level.Area.GetLeftScrewCount());
        level.Manager.Restart();
        Assert.True(level.RunUntil(() => level.Context.IsStarted));
        Assert.Equal(2, level.Area.GetLeftScrewCount());

        level.Manager.Clear();
        level.Manager.Ready(3, ELevelMode.kChallenge);
        // The list holds two normal levels and no third one. Once IsReady has fallen back, a new
        // call to Ready must work again.
        Assert.True(level.RunUntil(() => !level.Context.IsReady));
        level.Manager.Ready(1, ELevelMode.kNormal);
        Assert.True(level.RunUntil(() => level.Context.IsStarted));
        Assert.Equal(1, level.Area.PianCount);
    }

    App Start(out List<JournalEntry> log, params (string Name, Action<BoardDraft> Build)[] boards)
    {
        // The boards are drafted and packed while a first app is alive, and that app is gone
        // before the second one opens the same folder. Each board's name serves as its bundle,
        // template and address, so tests load it by that name.
        using (TestApp.New())
        {
            var package = new Package();
            foreach (var (name, build) in boards)
                package.Bundle(name).AddTemplate(name, TestLevel.Draft(build), name);
            package.Write(_folder.FullName, _folder.FullName);
        }
        var app = TestApp.New(out log, new AppOptions { ContentFolder = _folder.FullName, DataFolder = _folder.FullName });
        TestPlayer.OpenConfig(_folder.FullName);
        return app;
    }

    static List<LevelFinishContext> Results()
    {
        var results = new List<LevelFinishContext>();
        // Call this before anything that can end the level, as results sent earlier are not
        // collected.
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_RESULT, result => results.Add((LevelFinishContext)result!));
        return results;
    }
}
