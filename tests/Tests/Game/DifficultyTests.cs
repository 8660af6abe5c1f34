/*
 * Checks how difficulty reshapes a level's list of boxes per color. The first test applies a
 * single color modifier directly; the second sends a play mode through DynamicDifficultyProcessor
 * with settings from the remote configuration. In both, the total number of boxes must survive.
 */
using Game;
using Services;

namespace Tests;

public class DifficultyTests
{
    const EColorModifierType Add = EColorModifierType.AddColor;
    const EColorModifierType Remove = EColorModifierType.RemoveColor;

    [Theory]
    [InlineData("5", Add, "2 3")]
    [InlineData("1", Add, "0 1")]
    [InlineData("2 6 6", Add, "2 3 6 3")]
    [InlineData("1 1 1 1 1 1 1 1 1 1 1", Add, "1 1 1 1 1 1 1 1 1 1 1")]
    [InlineData("4 1 3 2", Remove, "5 3 2")]
    [InlineData("5 5 5 5", Remove, "7 7 6")]
    [InlineData("5", Remove, "5")]
    public void Colors_come_and_go_but_the_number_of_boxes_stays(string before, EColorModifierType change, string after)
    {
        using var app = TestApp.New();
        var boxes = Boxes(before);

        // Adding splits the first of the largest counts and appends the new color: 2 6 6 becomes 2
        // 3 6 3. Removing drops one color with the smallest count and deals its boxes to the
        // others from the front: 5 5 5 5 becomes 7 7 6. Eleven colors get no twelfth, and a lone
        // color is not removed.
        new ColorDifficultyModifier([change], boxes).Apply();

        Assert.Equal(after, string.Join(' ', boxes.Select(box => box.boxCount)));
        Assert.Distinct(boxes.Select(box => box.screwType));
    }

    [Theory]
    [InlineData(EGamePlayMode.kEasyTransition, 3, "")]
    [InlineData(EGamePlayMode.kEasy, 2, "")]
    [InlineData(EGamePlayMode.kNormal, 3, "0.5:3")]
    [InlineData(EGamePlayMode.kHard, 4, "0.5:4 0.8:2")]
    [InlineData(EGamePlayMode.kExtraHard, 3, "0.5:3")]
    public void Each_play_mode_changes_colors_and_hard_boxes(EGamePlayMode mode, int colors, string hardBoxes)
    {
        using var app = TestApp.New();
        LocalConfig.Current.Set("dynamicDifficultyProperties", """
            {
                "easyConfig": {"colorModifiers": [1], "isHardBoxDisabled": true, "hardBoxModifier": [{"numberOfHardBoxes": 9}]},
                "normalConfig": {},
                "hardConfig": {
                    "colorModifiers": [0],
                    "hardBoxModifier": [{"completionPercentage": 0.8, "numberOfHardBoxes": 2, "isIncreaseBoxesFromExistingTriggers": true}]
                }
            }
            """);
        var (boxes, limits) = (Boxes("4 4 4"), new List<LimitInfo> { new() });
        var processor = new DynamicDifficultyProcessor();

        // Init must come after the settings are stored and before Process.
        processor.Init();
        processor.Process(mode, boxes, limits);

        Assert.Equal((colors, 12), (boxes.Count, boxes.Sum(box => box.boxCount)));
        // The untouched limit reads 0.5:3. The hard mode raises it to 4 and adds 0.8:2, whereas in
        // the easy mode the disabling flag wins over the 9 boxes asked for.
        Assert.Equal(hardBoxes, string.Join(' ', limits.Select(limit => FormattableString.Invariant($"{limit.limitProgress}:{limit.boxCount}"))));
    }

    /// <summary>
    /// Gives each count the next color in order, so the colors start out distinct.
    /// </summary>
    static List<BoxInfo> Boxes(string counts) =>
        [.. counts.Split(' ').Select((count, i) => new BoxInfo { screwType = EScrewType.kColor1 + i, boxCount = int.Parse(count) })];
}
