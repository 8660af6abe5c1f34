using Content;
using Content.Boards;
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
        if (complaint is "let it hang")
            plate.Screws(Places.Row(2, 1));

        Assert.Contains(complaint, Assert.Throws<ArgumentException>(() => BoardWriter.Write(plan)).Message);
    }
}
