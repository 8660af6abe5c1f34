/*
 * Checks in which order boxes come and how their screws are dealt out, without any table or
 * frames. OrderOf begins an order with three screws to a box and a fixed seed. Popping takes away
 * from the order, so within a test each call works on what the calls before it have left.
 */
using Game;
using static Tests.TestTable;

namespace Tests;

public sealed class BoxOrderTests
{
    static BoxOrder OrderOf(params EScrewType[] boxes)
    {
        var order = new BoxOrder(3, new Random(1));
        order.Begin(Order(boxes).Boxes, boxes, []);
        return order;
    }

    /// <summary>
    /// Red and Blue are open in the first case, so Green is preferred. Where no other color is
    /// left, or nothing is open, the first box in line comes.
    /// </summary>
    [Theory]
    [InlineData(new[] { Red, Blue }, new[] { Red, Blue, Green }, Green)]
    [InlineData(new[] { Red, Blue, Green }, new[] { Red, Blue, Green }, Red)]
    [InlineData(new[] { Red, Blue }, new[] { Red, Blue }, Red)]
    [InlineData(new EScrewType[0], new[] { Blue, Red }, Blue)]
    public void With_few_colors_open_the_next_box_brings_another_one(EScrewType[] open, EScrewType[] boxes, EScrewType expected) =>
        Assert.Equal(expected, OrderOf(boxes).PopNext(EScrewType.kNone, 0, open)!.screwType);

    /// <summary>
    /// Four boxes hold twelve screws. The first four in order are three Red and one Blue; three
    /// mixed ones then take one of each color. Five remain, so asking for 99 gives five. Mixed
    /// colors are sorted before comparing, as their order is left to chance.
    /// </summary>
    [Fact]
    public void Screws_get_their_colors_in_the_order_of_the_boxes_or_as_mixed_as_can_be()
    {
        var order = OrderOf(Red, Blue, Green, Red);
        var colors = new List<EScrewType>();
        order.PopScrews(4, anywhere: false, colors);
        Assert.Equal([Red, Red, Red, Blue], colors);
        colors.Clear();
        order.PopScrews(3, anywhere: true, colors);
        Assert.Equal([Red, Blue, Green], colors.Order());
        colors.Clear();
        order.PopScrews(99, anywhere: true, colors);
        Assert.Equal([Red, Red, Blue, Green, Green], colors.Order());
    }

    [Fact]
    public void A_box_that_leaves_room_for_waiting_screws_gives_its_own_to_the_next_of_its_color()
    {
        var order = OrderOf(Red, Red);
        Assert.True(order.PutAside(Red) && order.PutAside(Red) && order.PutAside(Red) && order.PutAside(Red));
        // Four screws are set aside for two boxes of three. The first leaves room for two waiting
        // screws and so takes 3 - 2 = 1 along; the other 4 - 1 = 3 fill the second, which has no
        // room left to give.
        Assert.Equal(1, order.PopNext(Red, 2, [])!.screwCount);
        Assert.Equal(3, order.Boxes[0].screwCount);
        Assert.Equal(3, order.PopNext(Red, 2, [])!.screwCount);
    }

    [Fact]
    public void A_hard_box_is_the_one_whose_color_is_hardest_to_reach()
    {
        var order = OrderOf(Blue, Red, Blue, Yellow);
        // Green has no box here, so Red is next. After that Blue is already open and Yellow is
        // preferred, until only Blue boxes are left.
        Assert.Equal(Red, order.PopHard([(Green, 0), (Red, 2), (Blue, 5)], [])!.screwType);
        Assert.Equal(Yellow, order.PopHard([(Blue, 0)], [Blue])!.screwType);
        Assert.Equal(Blue, order.PopHard([(Blue, 0)], [Blue])!.screwType);
    }

    /// <summary>
    /// Below the limit of 0.5 the rule isn't asked and keeps its two boxes. From 0.5 on each draw
    /// costs one, even with a chance of 0, where no hard box comes of it.
    /// </summary>
    [Theory]
    [InlineData(0.49f, 1f, false, 2)]
    [InlineData(0.5f, 1f, true, 1)]
    [InlineData(0.5f, 0f, false, 1)]
    public void A_rule_for_hard_boxes_costs_one_of_its_boxes_each_time_it_is_asked(float progress, float chance, bool isHard, int left)
    {
        var order = new BoxOrder(3, new Random(1));
        order.Begin([], null, [new() { limitProgress = 0.5f, boxCount = 2, probabilityToGetHardBox = chance }]);
        Assert.Equal(isHard, order.DrawHardBox(progress, out _));
        Assert.Equal(left, order.Limits[0].boxCount);
    }
}
