/*
 * Plays whole levels on small boards built in code and checks how they end, are cleared, are
 * resumed and are loaded from a package. TestLevel sets up the board and gives access to its area,
 * table and plates; Tap and Take act on screws, and Run lets the game's time pass. Results are
 * gathered from the game's own events, so listening has to begin before the level can end.
 */
using Content;
using Game;
using Runtime;

namespace Tests.Board;

public class LevelTests
{
    [Fact]
    public void A_level_is_won_when_every_screw_has_found_its_box()
    {
        // The boxes add up to 2 + 1 + 1 = 4, and the four plates hold three screws each. Twelve
        // screws at three to a box come out even, without which the level could not be won.
        using var level = new TestLevel(board => board
            .Boxes(2, 1, 1)
            .Plate(default, -0.8f, 0, 0.8f)
            .Plate(new(0, 2, 0), -0.8f, 0, 0.8f)
            .Plate(new(0, 4, 0), -0.8f, 0, 0.8f)
            .Plate(new(0, 6, 0), -0.8f, 0, 0.8f));
        var results = Results();

        // The limit of 200 rounds of 0.2 seconds stops the test after 40 seconds of game time if
        // the level never ends.
        for (var taps = 0; taps < 200 && results.Count == 0; taps++)
        {
            // Picks only a screw that a box can take at once. The waiting holes are left out of
            // the search, so the level cannot be lost by filling them.
            var next = level.Area.HoleList.FirstOrDefault(hole => hole is { IsScrewTaking: false } && hole.ScrewObj != null
                && level.Table.FindPutHole(hole.ScrewType, includeHoleQueue: false) != null);
            if (next != null)
                level.Tap(next);
            // Time passes even when nothing could be tapped, for the next box may still be on its
            // way.
            level.Run(0.2f);
        }

        Assert.Equal([new(true, 1)], results);
        Assert.True(level.Context.IsOver);
    }

    [Fact]
    public void A_level_is_lost_when_no_waiting_hole_is_free_and_the_boxes_are_at_rest()
    {
        // Fifteen screws for five boxes, but only three waiting holes, so screws without a box
        // soon fill them.
        using var level = new TestLevel(board => board.Boxes(1, 1, 1, 1, 1).Plate(default, [.. Enumerable.Range(0, 15).Select(i => i * 0.1f)]), waitingHoles: 3);
        var (results, warnings) = (Results(), 0);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LEFT_ONE_HOLE, () => warnings++);

        // The array fixes the choice before the first tap. Tapping changes the table that the
        // condition asks, so a lazy query would choose differently as it went along.
        foreach (var hole in level.Area.HoleList.Where(hole => level.Table.FindPutHole(hole.ScrewType, false) == null).ToArray())
            level.Tap(hole);
        level.Run(3f);

        Assert.Equal([new(false, 1)], results);
    }

    [Fact]
    public void A_level_begun_anew_leaves_nothing_of_the_one_before()
    {
        using var level = new TestLevel(board => board.Plate(default, -0.8f, 0, 0.8f).Plate(new(0, 2, 0), -0.8f, 0.8f));
        // The name is read now, because the area is gone after Clear.
        var template = level.Area.Object.Name;
        level.Take(0, 0);
        level.Take(0, 1);

        level.Manager.Clear();
        level.Run(1f);

        Assert.Equal("board", template);
        Assert.Null(App.Current.Scenes.FindAll<LevelArea>().FirstOrDefault());
        Assert.Empty(App.Current.Scenes.FindAll<Pian>());
        // Holes may still be there after clearing, but none of them may hold a screw.
        Assert.DoesNotContain(App.Current.Scenes.FindAll<Hole>(), hole => hole.ScrewObj != null);
    }

    [Fact]
    public void A_level_that_was_left_goes_on_as_it_stood()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1, 1).Plate(default, -0.8f, 0, 0.8f).Plate(new(0, 2, 0), 0).Plate(new(0, 4, 0), -0.8f, -0.4f, 0, 0.4f, 0.8f));
        level.Take(1, 0);
        // The single screw of the second plate is already out, and this takes one of five from the
        // third. Only the second plate is left without screws, which is why just the middle one is
        // inactive below.
        level.Take(2, 4);
        var before = Screws();

        level.Reenter();

        Assert.Equal(before, Screws());
        Assert.Equal([true, false, true], level.Plates.Select(plate => plate.Object.IsActive));
        // The sum still counts all 3 + 1 + 5 screws of the level, not the seven left on the
        // plates.
        Assert.Equal(9, level.Area.SumScrewCount);

        // Lists the screw types of the waiting holes first and then those on the board, in order.
        // A screw that came back in another hole order or with another type would change the text.
        string Screws() => string.Join(' ', level.Table.HoleQueue.HoleList.Concat(level.Area.FindAllHoles()).Where(hole => hole.ScrewObj != null).Select(hole => hole.ScrewType));
    }

    [Fact]
    public void A_packed_board_plays_like_the_one_its_author_made()
    {
        var folder = Directory.CreateTempSubdirectory("boards");
        // The first app only writes the package and is closed before the second one opens the same
        // folder, so the board can come from nowhere but the files.
        using (TestApp.New())
        {
            var package = new Package();
            package.Bundle("boards").AddTemplate("house", TestLevel.Draft(board =>
            {
                // The first hole is chained to the third, so its screw stays locked until the
                // third has been taken.
                var holes = board.TiedPlate(default, -0.8f, 0, 0.8f);
                board.Chain(locked: holes[0], link: holes[2]).Plate(new(0, 3, 0), -0.8f, 0.8f).Block(new(0, 3, 0.4f), Vector3.One);
            }), "boards/house");
            package.Write(folder.FullName, folder.FullName);
        }
        using var level = new TestLevel(
            TestApp.New(out var log, new AppOptions { ContentFolder = folder.FullName, DataFolder = folder.FullName }),
            () => App.Current.Content.Load<Template>("boards/house")!.Root);

        // The same move fails here and succeeds two lines on, once the linked screw is out. That
        // shows the chain has survived being packed.
        Assert.False(level.Take(0, 0));
        Assert.True(level.Take(0, 2));
        Assert.True(level.Take(0, 0));
        Assert.True(level.Take(1, 0));
        Assert.DoesNotContain(log, entry => entry.Level == JournalLevel.Error && !entry.Text.Contains("Prop"));
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// Only results that come after this call are heard, so it has to run before the level can end.
    /// The returned list goes on filling while the level runs.
    /// </summary>
    static List<LevelFinishContext> Results()
    {
        var results = new List<LevelFinishContext>();
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_RESULT, result => results.Add((LevelFinishContext)result!));
        return results;
    }
}
