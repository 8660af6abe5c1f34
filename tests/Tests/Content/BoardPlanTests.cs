/*
 * Checks that a BoardPlan becomes a board, or an ArgumentException that tells its author what is
 * wrong. The tests start a TestApp, describe plates, screws and layers on a plan and hand it to
 * BoardWriter.Write, which yields a template. They then read that template directly, or put its
 * root into a TestLevel and play it by taking screws.
 */
using Content;
using Content.Boards;
using Game;
using Runtime;
using static Content.Boards.Hues;

namespace Tests;

public class BoardPlanTests
{
    [Theory]
    [InlineData("has 4 screws")]
    [InlineData("can't have 3 colours")]
    [InlineData("no hold")]
    [InlineData("let it hang")]
    [InlineData("ice needs 2 bare screws")]
    public void An_author_hears_what_makes_a_board_impossible(string complaint)
    {
        using var app = TestApp.New();
        var plan = complaint is "can't have 3 colours" ? new BoardPlan("tray", Red, Blue, Green) : new BoardPlan("tray", Red);
        var plate = plan.Plate(Outline.Rectangle(4, 1), Cream);
        _ = complaint switch
        {
            "has 4 screws" => plate.Screws(Places.Row(4, 0.8f)),
            "no hold" => plate.Screws((0, 0), (1, 0), (9, 0)),
            "let it hang" => plan.Plate(Outline.Rectangle(4, 1), Cream).At(0, 3).Screws((1.5f, 0)),
            "ice needs 2 bare screws" => plate.Screws(Places.Row(3, 1)).Ice(0, 1),
            _ => plate.Screws(Places.Row(3, 1)),
        };
        // The hanging plate has one screw, so these two bring the board to three and the count
        // gives no cause for complaint.
        if (complaint is "let it hang")
            plate.Screws(Places.Row(2, 1));

        // Only Write runs inside Throws, so an exception raised while the plan is being described
        // would fail the test.
        Assert.Contains(complaint, Assert.Throws<ArgumentException>(() => BoardWriter.Write(plan)).Message);
    }

    [Fact]
    public void Layers_wear_their_own_colours_in_the_toy_and_so_in_its_picture()
    {
        using var app = TestApp.New();
        var plan = new BoardPlan("layers", Red) { LayerColours = [Sky, Sun] };
        plan.Plate(Outline.Rectangle(4, 1), "FFFFFF").Screws(Places.Row(3, 1));
        plan.Layer();
        plan.Plate(Outline.Rectangle(4, 1), "FFFFFF").At(0, 2).Screws(Places.Row(3, 1));
        var plates = BoardWriter.Write(plan).Root.Get<LevelArea>()!._areaWrapper.prefabs;
        // Both plates were given FFFFFF, so finding Sky and then Sun shows that the colour of the
        // layer wins over that of the plate.
        Assert.Equal([Color.Hex(Sky), Color.Hex(Sun)], plates.Select(plate => plate.GetInChildren<MeshRenderer>(includeInactive: true)!._mesh!.Colors[0]));
    }

    [Fact]
    public void A_board_brings_its_boxes_its_presents_and_its_surprise()
    {
        using var app = TestApp.New();
        var plan = new BoardPlan("trays", Red, Blue, Green) { LateBox = 0.5f, FirstBoxes = [Green, Red] };
        // Four plates with three screws make 12, and a LateBox of 0.5 puts the lock at half of
        // them, the 6 expected below.
        for (var i = 0; i < 4; i++)
            plan.Plate(Outline.Rectangle(4, 1), Cream).At(0, i * 1.2f).Screws(Places.Row(3, 1));
        plan.Pieces[0].Present(ERewardType.kGold, 10, Side.Front).Bursts(LevelEffects.Hearts);
        plan.Hide(Solids.Ball(1), Sun);
        using var level = new TestLevel(app, () => BoardWriter.Write(plan).Root);
        var boxes = level.Table.BoxQueue.ScrewBoxList;
        Assert.Equal([Green, Red], boxes.Where(box => box.BoxState == EBoxState.kNormal).Select(box => box.ScrewType));
        Assert.Equal(6, Assert.Single(boxes, box => box.BoxState == EBoxState.kScrewLock).LockCount);

        var (shown, paid) = ("", 0);
        CrossCtxEvtManager.AddEvtListener(CrossConst.PLAY_LEVEL_EFFECT, effect => shown = (string)effect!);
        // Adds up rather than stores, so a reward paid twice would show as 20 instead of 10.
        CrossCtxEvtManager.AddEvtListener(CrossConst.PIAN_DROP_REWARD, plate => paid += ((Pian)plate!).DropReward?.num ?? 0);
        for (var i = 0; i < 3; i++)
            Assert.True(level.Take(0, i));
        Assert.Equal(("hearts#2.00", 10, false), (shown, paid, level.Plates[0].Object.IsActive));

        var isOver = false;
        // The toy is left turned by 140 degrees on purpose: the surprise must still face along Z
        // at the end, however the player turned the board.
        level.Area.Transform.Rotation = Angles.Around(Vector3.UnitY, 140);
        level.Area.PlayAreaOver(() => isOver = true);
        Assert.True(level.RunUntil(() => isOver));
        var figure = level.Area.Object.Find("surprise")!;
        Assert.True(figure.Find("figure")!.IsActive);
        Assert.True(Vector3.Distance(Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, figure.Transform.Rotation)) < 0.01f);
    }
}
