/*
 * Checks how the boxes of a board are changed, ordered and reported. The first tests build a
 * level, run a DynamicRulesProcessor over its area and compare box and screw counts afterwards;
 * the others ask the area or the box queue directly. The numbers rest on one rule: a box takes
 * three screws, so a board agrees with itself when it has three screws for each box.
 */
using Game;
using static Game.EScrewType;

namespace Tests;

public class BoardRulesTests
{
    [Fact]
    public void Fewer_boxes_take_screws_from_all_plates_but_the_last_of_none()
    {
        using var level = new TestLevel(board => board.Boxes(3, 2)
            .Plate(default, -0.8f, -0.4f, 0, 0.4f, 0.8f)
            .Plate(new(0, 2, 0), -0.8f, -0.4f, 0, 0.4f, 0.8f)
            .Plate(new(0, 4, 0), -0.8f, -0.4f, 0, 0.4f)
            .Plate(new(0, 6, 0), 0));

        // The board starts with 5 + 5 + 4 + 1 = 15 screws for five boxes. Three boxes need 9, so 6
        // have to go: two from each of the first three plates, while the single screw of the last
        // plate stays so that the plate is not left bare.
        Rules(level).Process(new() { StartBoxCount = 3 });

        Assert.Equal([3, 3, 2, 1], level.Plates.Select(plate => plate.HoleCount));
        Assert.Equal([2, 1], level.Area.BoxInfos.Select(info => info.boxCount));
        Assert.Equal(9, level.Area.SumScrewCount);
    }

    [Fact]
    public void Screws_that_free_others_stay_when_boxes_go()
    {
        using var level = new TestLevel(board =>
        {
            board.Boxes(2);
            var holes = board.TiedPlate(default, -0.8f, -0.4f, 0, 0.4f, 0.6f, 0.8f);
            board.Chain(locked: holes[0], link: holes[5]);
        });

        // One box instead of two means that three of the six screws go. The two ends of the chain
        // must be among the three that stay.
        Rules(level).Process(new() { StartBoxCount = 1 });

        Assert.NotNull(level.Hole(0, 5).ScrewObj);
        Assert.NotNull(level.Hole(0, 0).ScrewObj);
        Assert.Equal(3, level.Plates[0].HoleCount);
    }

    [Theory]
    [InlineData(1, null)]
    [InlineData(null, 4)]
    [InlineData(null, 1)]
    public void What_a_board_cannot_do_changes_nothing(int? colors, int? boxes)
    {
        // Three boxes in two colours with nine screws. The cases ask for fewer colours than there
        // are, for more boxes than there are, and for fewer boxes than colours; the counts must
        // stay as they were.
        using var level = new TestLevel(board => board.Boxes(2, 1).Plate(default, [.. Enumerable.Range(0, 9).Select(i => i * 0.1f)]));

        Rules(level).Process(new() { Colors = colors, StartBoxCount = boxes });

        Assert.Equal([2, 1], level.Area.BoxInfos.Select(info => info.boxCount));
        Assert.Equal(9, level.Area.SumScrewCount);
    }

    [Fact]
    public void Hard_boxes_of_the_level_list_replace_those_of_the_board()
    {
        using var level = new TestLevel(board => board.Boxes(2).Plate(default, [.. Enumerable.Range(0, 6).Select(i => i * 0.1f)]));

        // One rule with two probabilities becomes two limits at the same progress, one for each
        // probability.
        Rules(level).Process(new() { DynamicRules = [new() { ProgressionPercentage = 0.3f, ProbabilityToGetHardBox = [0.5f, 1f] }] });

        Assert.Equal([(0.3f, 2, 0.5f), (0.3f, 2, 1f)],
            level.Area.BoxLimitInfos.Select(info => (info.limitProgress, info.boxCount, info.probabilityToGetHardBox)));
    }

    [Fact]
    public void Refreshing_moves_colors_but_keeps_their_numbers()
    {
        using var level = new TestLevel(board => board.Boxes(1, 1).Plate(default, [.. Enumerable.Range(0, 6).Select(i => i * 0.1f)]));
        var before = Colors();

        Assert.True(level.Area.HasRefresheableColors());
        level.Area.RefreshScrew();

        // Compares hole by hole. With three screws in each of two colours, this holds only if the
        // colours trade places completely; the sorted comparison below then shows that the amounts
        // are unchanged.
        Assert.All(before.Zip(Colors()), pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.Equal(before.Order(), Colors().Order());

        EScrewType[] Colors() => [.. level.Area.HoleList.Select(hole => hole.ScrewType)];
    }

    [Theory]
    [InlineData(new[] { kColor4, kColor2 }, new[] { kColor4, kColor2 })]
    [InlineData(new[] { kColor9, kColor3, kColor4, kColor4 }, new[] { kColor3, kColor4 })]
    public void The_authors_order_of_boxes_opens_the_level_as_far_as_there_are_such_boxes(EScrewType[] order, EScrewType[] open)
    {
        using var level = new TestLevel(board =>
        {
            // There is one box of kColor4 and none of kColor9. In the second case the queue
            // therefore skips kColor9, opens kColor3 and kColor4, and has both open places filled
            // before the second kColor4 matters.
            board.Boxes(2, 2, 2, 1).Plate(default, 0);
            (board.Area._openBoxCount, board.Area._isCustomQueue, board.Area._customBoxQueue) = (2, true, [.. order]);
        });

        Assert.Equal(open, level.Table.BoxQueue.ScrewBoxList.Where(box => box.BoxState == EBoxState.kNormal).Select(box => box.ScrewType));
    }

    [Fact]
    public void A_board_is_known_by_its_name_and_boxes()
    {
        using var level = new TestLevel(board => board.Boxes(2, 1).Plate(default, 0));

        Assert.Equal("board_kColor1_2_kColor2_1", level.Area.LevelAreaRecordDataKey());
    }

    [Fact]
    public void An_author_sees_whether_holes_and_boxes_agree()
    {
        using var app = TestApp.New();
        var area = TestLevel.Draft(board =>
        {
            board.TiedPlate(default, 0, 0.4f);
            board.Boxes(2, 1).Plate(default, 0, 0.4f, 0.8f).Plate(2, new(0, 2, 0), 0, 0.4f, 0.8f);
            board.Area._customBoxQueue = [kColor1, kColor3];
        }).Get<LevelArea>()!;

        // Two tied holes and two plates of three make 8 holes, and 8 / 3 is 2.67 boxes; the three
        // boxes set up have 9 holes.
        Assert.Equal("\n 已配置孔位数：8，所需的盒子数：2.67\n 已配置盒子数：3，所有盒子孔位数：9\n", area.EdtAreaInfo());
        // The custom queue uses up one of the two kColor1 boxes, so one kColor1 and one kColor2
        // are left over. Its kColor3 has no box on this board and counts as the one wrong entry.
        Assert.Equal("\n 剩余未配置自定义盒子：2\n 已配置错误的盒子数：1\n", area.EdtCustomInfo());
        Assert.Equal([kColor1, kColor2], area.PopCustomBoxOptions());
    }

    static DynamicRulesProcessor Rules(TestLevel level)
    {
        var rules = new DynamicRulesProcessor(level.Context, new());
        rules.Init(level.Area);
        return rules;
    }
}
