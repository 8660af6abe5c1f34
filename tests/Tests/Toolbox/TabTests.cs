/*
 * Clicks through a row of three buttons, A, B and C, under three tab components: one that makes
 * the chosen tab higher, one that shows the thing belonging to it and one that reorders the
 * buttons. The constructor builds the row anew for each test, and the test adds the component it
 * is about.
 */
using Toolbox;

namespace Tests;

public sealed class TabTests : IDisposable
{
    readonly Sheet _sheet = new();
    readonly SceneObject _row;
    readonly List<Button?> _buttons;

    public TabTests()
    {
        _row = _sheet.Add("row", 0, 0, 600, 100);
        _buttons = [.. "ABC".Select((name, i) => _sheet.Add($"{name}", i * 150 - 150, 0, 140, 60, _row).Add<Button>())];
    }

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void The_chosen_tab_stands_higher_and_the_light_goes_where_the_player_taps()
    {
        var light = _sheet.Add("light", 0, 0, 10, 10);
        var tabs = _row.Add<ZynTabCRLike>(t =>
        {
            (t.buttons, t._curSelectIndex, t.effect) = (_buttons, 7, light);
            (t.normalSprite, t.selectSprite) = (new() { _area = new(0, 0, 140, 60) }, new() { _area = new(0, 0, 140, 90) });
        });
        // The index 7 fits no button, so none is chosen and they keep the 60 of the normal sprite;
        // the chosen one grows to the 90 of the other.
        Assert.Equal([60, 60, 60], Heights());
        _buttons[1]!.Click();
        Assert.Equal([60, 90, 60], Heights());
        Assert.Same(_buttons[1]!.Transform, light.Transform.Parent);
        tabs.SetCurrentIndex(2);
        // An index past the end leaves the choice at 2.
        tabs.SetCurrentIndex(3);
        Assert.Equal([60, 60, 90], Heights());
        _buttons[0]!.Click();
        // No frame runs between the two clicks, so the first change is overtaken before it has
        // begun to show.
        _buttons[2]!.Click();
        Assert.Equal([60, 60, 90], Heights());

        List<float> Heights()
        {
            // Heights change over time, and 0.3 seconds lets them come to rest.
            _sheet.App.Run(0.3f);
            return [.. _buttons.Select(button => MathF.Round(button!.Rect.Height, 2))];
        }
    }

    [Fact]
    public void Each_tab_shows_its_own_thing()
    {
        List<SceneObject?> things = [.. "abc".Select(name => _sheet.Add($"{name}", 0, 0, 10, 10))];
        _row.Add<ZynTabListCtrl>(t => (t.tabBtnList, t.selectTabList, t.initSelectIndex) = (_buttons, things, 1));
        Assert.Equal("b", Shown());
        _buttons[2]!.Click();
        // A second click on the chosen tab must not hide its thing.
        _buttons[2]!.Click();
        Assert.Equal("c", Shown());

        string Shown() => string.Concat(things.Where(thing => thing!.IsActive).Select(thing => thing!.Name));
    }

    [Fact]
    public void The_clicked_folder_lies_before_the_others()
    {
        _row.Add<ZynSwichPage>(s => s.PageButtonTab = [.. _buttons!]);
        _buttons[1]!.Click();
        // The clicked B becomes the last sibling, and the others stand before it in falling order.
        Assert.Equal("CAB", string.Concat(_row.Transform.Children.Select(child => child.Name)));
    }
}
