using Game;
using Runtime;

namespace Tests.Board;

public class LevelTests
{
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

        for (var taps = 0; taps < 200 && results.Count == 0; taps++)
        {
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
        var (results, warnings) = (Results(), 0);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LEFT_ONE_HOLE, () => warnings++);

        foreach (var hole in level.Area.HoleList.Where(hole => level.Table.FindPutHole(hole.ScrewType, false) == null).ToArray())
            level.Tap(hole);
        level.Run(3f);

        Assert.Equal([new(false, 1)], results);
    }

    [Fact]
    public void A_level_begun_anew_leaves_nothing_of_the_one_before()
    {
        using var level = new TestLevel(board => board.Plate(default, -0.8f, 0, 0.8f).Plate(new(0, 2, 0), -0.8f, 0.8f));
        var template = level.Area.Object.Name;
        level.Take(0, 0);
        level.Take(0, 1);

        level.Manager.Clear();
        level.Run(1f);

        Assert.Equal("board", template);
        Assert.Null(App.Current.Scenes.FindAll<LevelArea>().FirstOrDefault());
        Assert.Empty(App.Current.Scenes.FindAll<Pian>());
        Assert.DoesNotContain(App.Current.Scenes.FindAll<Hole>(), hole => hole.ScrewObj != null);
    }

    static List<LevelFinishContext> Results()
    {
        var results = new List<LevelFinishContext>();
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_RESULT, result => results.Add((LevelFinishContext)result!));
        return results;
    }
}
