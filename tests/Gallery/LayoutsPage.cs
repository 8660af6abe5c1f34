/*
 * Builds one popup with three samples: a grid with a set pattern of lines, a grid that runs back
 * and forth with arrows between its slots, and a slider with three screens. Each Add method fills
 * its own part of the panel. The finished window is then copied to the high layer, so whatever is
 * to be seen has to be added before that copy.
 */
using Content;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>The grids, and screens that slide. The arrows below them turn the page.</summary>
static class LayoutsPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("layouts");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel(660);
        panel.AddRibbon("Layouts", Paint.Blue);
        AddPattern(panel.AddCard(560, 290));
        AddSnake(panel.AddCard(560, 290));
        AddScreens(panel);
        window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
    });

    static void AddPattern(SceneObject card)
    {
        var grid = card.AddPart("grid", 520, 250);
        // Five pictures in lines of three and two. The longer line takes 3 * 112 + 2 * 14 = 364 of
        // 520, and both lines take 238 of 250 in height.
        grid.Add<PatternGridLayoutGroup>(g =>
        {
            (g._cellSize, g._spacing, g._childAlignment) = (new(112), new(14), Alignment.Center);
            g._layoutPatterns = [new() { ChildCount = 5, LineCellCounts = [3, 2] }];
        });
        foreach (var picture in new[] { "coin", "heart", "hammer", "broom", "shuffle" })
            grid.AddPicture(picture, 112);
    }

    static void AddSnake(SceneObject card)
    {
        var grid = card.AddPart("grid", 520, 250);
        // Three columns take 424 of 520 and two rows 244 of 250, so larger cells or gaps would
        // leave the part.
        grid.Add<AlternatingGridLayout>(g => (g._columns, g._cellSize, g._spacing, g._childAlignment) = (3, new(104), new(56, 36), Alignment.Center));
        for (var i = 0; i < 6; i++)
        {
            var slot = grid.AddChild($"{i + 1}", RectTransform.At(0, 0, 104, 104));
            slot.Add<Image>(image => image._sprite = Art.Sprite(i == 5 ? "card-yellow" : "card-blue"));
            slot.AddTitle($"{i + 1}", 44, 90);
            // The column count of 3 has to match the grid's. The arrows sit in the middle of the
            // gaps: 52 for half a slot and 28 for half a gap make 80 sideways, and 52 + 18 make 70
            // downwards.
            slot.Add<AlternatingFlowArrows>(arrows => (arrows._flowPoint, arrows._flowColumn, arrows._arrowLeft, arrows._arrowRight, arrows._arrowDown) =
                (slot.Transform, 3, Arrow("sign-back", -80, 0), Arrow("sign-next", 80, 0), Arrow("sign-arrow-down", 0, -70)));

            SceneObject Arrow(string sign, float x, float y) => slot.AddSpot(x, y).AddPicture(sign, 44).Object;
        }
    }

    static void AddScreens(SceneObject panel)
    {
        var view = panel.AddPart("screens", 560, 190);
        view.Add<Image>(image => image._sprite = Art.Sprite("panel-inner"));
        var window = view.AddChild("window", RectTransform.Filling(8, 8, 8, 8));
        // Cuts off the screens that lie outside the window while another one is shown.
        window.Add<Mask>();
        var container = window.AddChild("container", new RectTransform());
        // ToArray builds the screens here and once. A bare Select would wait, and would build them
        // anew each time it is read.
        var screens = new[] { "chest-wood", "chest-gold", "trophy" }.Select(picture =>
        {
            var screen = container.AddChild(picture, new RectTransform());
            screen.AddSpot(0, 0).AddPicture(picture, 150);
            return (RectTransform)screen.Transform;
        }).ToArray();
        var slider = window.Add<ScreenSlider>(s => (s._container, s._screens) = ((RectTransform)container.Transform, screens));
        var row = panel.AddRow(84, 60);
        // The numbers are places in the array of screens, so "sign-home" leads to the gold chest
        // in the middle. The call is stored as a target, a method name and an argument, and nameof
        // keeps the name right when the method is renamed.
        foreach (var (sign, screen) in new[] { ("sign-back", 0), ("sign-home", 1), ("sign-next", 2) })
            row.AddRoundButton(sign)._clicked._calls.Add(new() { Target = slider, Method = nameof(ScreenSlider.GoToScreen), Argument = screen });
    }
}
