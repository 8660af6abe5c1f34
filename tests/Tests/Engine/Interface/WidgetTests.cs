namespace Tests;

public class WidgetTests
{
    [Fact]
    public void A_view_scrolls_with_the_finger_glides_on_and_springs_back_from_its_end()
    {
        using var sheet = new Sheet();
        var (view, content) = AddView(sheet, 400, 1000);

        sheet.Drag(view.Object, new(0, 100), steps: 4);
        Assert.InRange(content.AnchoredPosition.Y, 75, 100);
        sheet.App.Run(1f);
        Assert.InRange(content.AnchoredPosition.Y, 150, 600);

        view.VerticalPosition = 1f;
        sheet.Drag(view.Object, new(0, -300), steps: 4);
        Assert.True(content.AnchoredPosition.Y < -20);
        sheet.App.Run(2f);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.2f);
        Assert.Equal(1, view.VerticalPosition, 0.01f);

        view.VerticalPosition = 0.25f;
        Assert.Equal(450, content.AnchoredPosition.Y, 0.2f);
    }

    [Fact]
    public void A_long_list_keeps_few_cells_and_shows_the_right_items_after_scrolling()
    {
        using var sheet = new Sheet();
        var (view, content) = AddView(sheet, 400, 10);
        var template = content.Object.AddChild("cell", RectTransform.At(0, 0, 10, 10));
        template.Add<Text>();
        var grid = view.Object.Add<RecyclingGrid>(g => (g._template, g._cellSize, g._perLine) = (template, new(100, 100), 2));
        grid.Show(1000, (cell, index) => cell.Get<Text>()!.Value = $"{index}");
        sheet.App.Step();

        Assert.Equal(["0", "1", "2", "3", "4", "5", "6", "7"], Shown());
        grid.JumpTo(500);
        Assert.Equal("500", Shown()[0]);
        Assert.InRange(content.ChildCount, 9, 12);
        grid.Show(3, (cell, index) => cell.Get<Text>()!.Value = $"new {index}");
        sheet.App.Run(1f);
        Assert.Equal(["new 0", "new 1", "new 2"], Shown());
        Assert.Empty(sheet.Log);

        string[] Shown() => [.. content.Object.GetAllInChildren<Text>()
            .OrderBy(t => -t.Rect.AnchoredPosition.Y).ThenBy(t => t.Rect.AnchoredPosition.X).Select(t => t.Value)];
    }

    [Fact]
    public void A_short_fling_turns_the_page()
    {
        using var sheet = new Sheet();
        var (view, content) = AddView(sheet, 400, 10);
        (view.IsHorizontal, view.IsVertical) = (true, false);
        var pages = view.Object.Add<PageList>(p => p._template = SceneObject.Dormant("page", new RectTransform()));
        pages.Show(3, (_, _) => { });
        var heard = 0;
        pages.PageChanged.Add(() => heard++);
        sheet.App.Step();

        sheet.Drag(view.Object, new(-80, 0), steps: 3);
        sheet.App.Run(1f);
        Assert.Equal((1, 1), (pages.Page, heard));
        Assert.Equal(-400, content.AnchoredPosition.X, 1f);

        pages.SnapTo(7);
        sheet.App.Run(1f);
        Assert.Equal(2, pages.Page);
        Assert.Equal(-800, content.AnchoredPosition.X, 1f);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        using var sheet = new Sheet();
        var group = sheet.Root.Add<ToggleGroup>();
        var toggles = new[] { -100, 0, 100 }
            .Select(x => sheet.Add("toggle", x, 0, 80, 80).Add<Toggle>(t => t._group = group)).ToArray();

        sheet.Tap(toggles[0].Object);
        sheet.Tap(toggles[2].Object);
        sheet.Tap(toggles[2].Object);

        Assert.Equal([false, false, true], toggles.Select(t => t.IsOn));
    }

    [Fact]
    public void A_slider_follows_the_finger_and_can_be_set_without_a_word()
    {
        using var sheet = new Sheet();
        var slider = sheet.Add("slider", 0, 0, 200, 20).Add<Slider>(s => (s._maximum, s._isWhole) = (10, true));
        var handle = slider.Object.AddChild("handle", RectTransform.At(0, 0, 20, 20));
        slider._handle = (RectTransform)handle.Transform;
        var heard = new List<float>();
        slider.Changed.Add(() => heard.Add(slider.Value));

        slider.SetSilently(2);
        Assert.Equal(-60, handle.Transform.LocalPosition.X, 0.1f);
        sheet.Drag(slider.Object, new(60, 0), steps: 3);

        Assert.Equal([5, 6, 7, 8], heard);
    }

    [Fact]
    public void A_selected_field_takes_what_is_typed()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("field", 0, 0, 300, 60);
        var text = item.AddChild("text", RectTransform.Filling()).Add<Text>();
        var field = item.Add<InputField>(f => (f._text, f._kind, f._limit) = (text, InputKind.Number, 4));
        var ended = 0;
        field.Ended.Add(() => ended++);

        Input.Current.Type("9");
        sheet.Tap(item);
        Input.Current.Type("12x3456");
        Press(Key.Left);
        Press(Key.Backspace);
        Press(Key.Enter);
        Input.Current.Type("7");
        sheet.App.Step();

        Assert.Equal(("124", "124", 1), (field.Value, text.Value, ended));

        void Press(Key key)
        {
            Input.Current.PressKey(key);
            Input.Current.ReleaseKey(key);
            sheet.App.Step();
            sheet.App.Step();
        }
    }

    [Fact]
    public void An_option_is_chosen_from_the_open_list()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("drop", 0, 0, 200, 50);
        var caption = item.AddChild("caption", RectTransform.Filling()).Add<Text>();
        var list = sheet.Add("list", 0, -100, 200, 150, item);
        list.Add<ColumnLayout>();
        var row = sheet.Add("row", 0, 0, 200, 50, list);
        row.Add<Button>();
        row.AddChild("label", RectTransform.Filling()).Add<Text>();
        var drop = item.Add<DropDown>(d => (d._caption, d._list, d._row, d._options) = (caption, list, row, ["a", "b", "c"]));
        sheet.Add("later", 0, -200, 300, 300);

        sheet.Tap(item);
        Assert.True(drop.IsOpen);
        sheet.App.Step();
        sheet.Tap(list.Transform.Children[2].Object);
        Assert.Equal((1, "b", false), (drop.Value, caption.Value, drop.IsOpen));

        sheet.Tap(item);
        sheet.Tap(sheet.Add("elsewhere", 0, 400, 100, 100));
        Assert.False(drop.IsOpen);
        Assert.Empty(sheet.Log);
    }

    static (ScrollView View, RectTransform Content) AddView(Sheet sheet, float size, float length)
    {
        var item = sheet.Add("view", 0, 0, size, size);
        var content = item.AddChild("content", RectTransform.At(Alignment.UpperLeft, 0, 0, size, length));
        return (item.Add<ScrollView>(v => v._content = (RectTransform)content.Transform), (RectTransform)content.Transform);
    }
}
