/*
 * Checks the interface's widgets (scroll views, grids, pages, buttons, sliders, toggles and text
 * fields) by what a user does to them. Each test builds a Sheet, adds a widget, sends it drags,
 * taps, keys or wheel turns, and reads the result from its properties, from content positions or
 * from the batch that a canvas draws. App.Step handles input that was set before it, and App.Run
 * gives glides, springs and page turns time to settle. AddView supplies the view and content for
 * the scrolling tests, whose numbers follow from the sizes passed to it.
 */
namespace Tests;

public class WidgetTests
{
    [Fact]
    public void A_view_scrolls_with_the_finger_glides_on_and_springs_back_from_its_end()
    {
        using var sheet = new Sheet();
        var (view, content) = AddView(sheet, 400, 1000);

        sheet.Drag(view.Object, new(0, 100), steps: 4);
        // The content may lag by up to one of the four steps of 25, as the movement that starts a
        // drag need not scroll. After the release it glides on, at most to 600, which is the
        // length of 1000 less the view's 400.
        Assert.InRange(content.AnchoredPosition.Y, 75, 100);
        sheet.App.Run(1f);
        Assert.InRange(content.AnchoredPosition.Y, 150, 600);

        // 1 is the top and 0 the end. Pulling down from the top drags the content past its limit,
        // to below -20, and the spring has to bring it back to 0.
        view.VerticalPosition = 1f;
        sheet.Drag(view.Object, new(0, -300), steps: 4);
        Assert.True(content.AnchoredPosition.Y < -20);
        sheet.App.Run(2f);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.2f);
        Assert.Equal(1, view.VerticalPosition, 0.01f);

        // Position counts from the end while the content's Y counts from the top: (1 - 0.25) * 600
        // = 450.
        view.VerticalPosition = 0.25f;
        Assert.Equal(450, content.AnchoredPosition.Y, 0.2f);
    }

    [Fact]
    public void Of_two_fingers_the_first_moves_the_view()
    {
        using var sheet = new Sheet();
        var (view, content) = AddView(sheet, 400, 1000);
        sheet.App.Step();
        var start = sheet.PixelOf(view.Object);
        Put(1, start);
        // These 50 units only turn the touch into a drag and do not scroll. That is why the
        // content stands at 10, not 60, after the next move of this finger.
        Move(1, start += new Vector2(0, 50));
        Put(2, start - new Vector2(0, 100));
        // The second finger also travels 50 units, far enough for a drag of its own. If the view
        // listened to it, the 10 expected below would be wrong.
        Move(2, start - new Vector2(0, 50));
        Move(1, start += new Vector2(0, 10));
        Assert.Equal(10, content.AnchoredPosition.Y, 0.1f);
        // Lifting the second finger must not end the drag of the first, which goes on from 10 to
        // 20.
        Input.Current.LiftFinger(2);
        Move(1, start + new Vector2(0, 10));
        Assert.Equal(20, content.AnchoredPosition.Y, 0.1f);

        void Put(int finger, Vector2 place)
        {
            Input.Current.PutFinger(finger, place);
            sheet.App.Step();
        }

        void Move(int finger, Vector2 place)
        {
            Input.Current.MoveFinger(finger, place);
            sheet.App.Step();
        }
    }

    [Fact]
    public void A_row_in_a_list_leaves_the_way_that_it_does_not_go_to_the_list()
    {
        using var sheet = new Sheet();
        var (list, content) = AddView(sheet, 400, 1000);
        var row = sheet.Add("row", 0, 0, 400, 200, content.Object);
        // 1000 wide and set 300 to the right of the middle, the offers begin at -200, level with
        // the left edge of the row, and so have 600 to scroll.
        var offers = (RectTransform)sheet.Add("offers", 300, 0, 1000, 200, row).Transform;
        row.Add<ScrollView>(v => (v._content, v._isHorizontal, v._isVertical) = (offers, true, false));
        // Half way down, the middle of the content, where the row lies, comes into view, and the
        // list has room to move both ways.
        list.VerticalPosition = 0.5f;

        sheet.Drag(row, new(-100, 0));
        Assert.Equal((0.5f, true), (MathF.Round(list.VerticalPosition, 2), offers.AnchoredPosition.X < 250));
        // The row's view scrolls sideways only, so it must hand this drag to the list around it.
        // 100 of 600 units take the list from 0.5 to about 0.33, and gliding may take it further.
        sheet.Drag(row, new(0, 100));
        Assert.InRange(list.VerticalPosition, 0f, 0.4f);
        // Ends the glide, so that the change measured next can come from the wheel alone.
        list.Stop();
        var before = list.VerticalPosition;
        Input.Current.TurnWheel(1);
        sheet.App.Step();
        Assert.True(list.VerticalPosition > before);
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

        // Four lines of 100 fit into the height of 400, and with two cells to a line that makes
        // eight.
        Assert.Equal(["0", "1", "2", "3", "4", "5", "6", "7"], Shown());
        grid.JumpTo(500);
        Assert.Equal("500", Shown()[0]);
        // The template and the eight visible cells make 9, which leaves room for a few spare ones.
        // A cell for each of the 1000 items would go far beyond that.
        Assert.InRange(content.ChildCount, 9, 12);
        // Fewer items than cells: the cells left over must vanish and the others must be filled
        // anew, with no old number left behind.
        grid.Show(3, (cell, index) => cell.Get<Text>()!.Value = $"new {index}");
        sheet.App.Step();
        Assert.Equal(["new 0", "new 1", "new 2"], Shown());
        Assert.Empty(sheet.Log);

        // Sorts by place, from the top down and from left to right, because a cell that is used
        // again may stand anywhere among the children.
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

        // 80 is only a fifth of the 400 wide page, so the nearest page is still the first. The
        // speed of the fling has to turn it.
        sheet.Drag(view.Object, new(-80, 0), steps: 3);
        sheet.App.Run(1f);
        Assert.Equal((1, 1), (pages.Page, heard));
        Assert.Equal(-400, content.AnchoredPosition.X, 1f);

        // There is no page 7; the target is held to the last of the three, page 2, at -2 * 400 =
        // -800.
        pages.SnapTo(7);
        sheet.App.Run(1f);
        Assert.Equal(2, pages.Page);
        Assert.Equal(-800, content.AnchoredPosition.X, 1f);
    }

    [Theory]
    [InlineData("a step of the wheel", 1)]
    [InlineData("a part of a step", 0)]
    [InlineData("a jump between pages", 1)]
    [InlineData("a wider view", 0)]
    public void Pages_come_to_rest_whatever_moved_them(string cause, int page)
    {
        using var sheet = new Sheet();
        var (view, content) = AddView(sheet, 400, 10);
        (view.IsHorizontal, view.IsVertical) = (true, false);
        var pages = view.Object.Add<PageList>(p => p._template = SceneObject.Dormant("page", new RectTransform()));
        pages.Show(4, (_, _) => { });
        // For the wider view the expected page is overwritten here, so the 0 in its data does not
        // count. It starts on page 2 and must stay there, as page 0 would lie at 0 for any width
        // and prove nothing.
        pages.ShowPage(cause == "a wider view" ? page = 2 : 0);
        sheet.App.Step();

        switch (cause)
        {
            case "a wider view":
                view.Rect.Width = 600;
                break;
            case "a jump between pages":
                // Four pages of 400 in a view of 400 leave 1200 to scroll, so 0.3 stands at 360.
                // That is nearest to page 1 at 400.
                view.HorizontalPosition = 0.3f;
                break;
            default:
                Input.Current.Move(sheet.PixelOf(view.Object));
                Input.Current.TurnWheel(cause == "a step of the wheel" ? -1 : -0.4f);
                break;
        }
        sheet.App.Run(1f);

        Assert.Equal(page, pages.Page);
        // Uses the present width: after the widening to 600, page 2 has to rest at -1200 and no
        // longer at -800.
        Assert.Equal(-page * view.Rect.Width, content.AnchoredPosition.X, 1f);
    }

    [Theory]
    [InlineData("a locked group", false)]
    [InlineData("a button that is off", true)]
    [InlineData("a button that is off and keeps its colours", false)]
    public void Only_what_is_off_itself_turns_grey(string thing, bool isGrey)
    {
        using var sheet = new Sheet();
        var button = sheet.Add("button", 0, 0, 100, 100).Add<Button>();
        if (thing == "a locked group")
            sheet.Root.Add<CanvasGroup>().Interactable = false;
        else
            (button.Interactable, button.GreysOut) = (false, isGrey);

        Assert.False(button.IsUsable);
        Assert.Equal(isGrey ? "grey" : "", Assert.Single(sheet.Canvas.Batch(sheet.Camera).Parts.ToArray()).Shader);
    }

    [Fact]
    public void A_partly_filled_picture_shows_that_share_of_itself_also_in_a_wider_place()
    {
        using var sheet = new Sheet();
        var image = sheet.Add("clock", 0, 0, 200, 100).Get<Image>()!;
        image.Sprite = Sprite.Of(Texture.FromPixels("square", 1, 1, new byte[4]));
        (image.KeepsAspect, image.Fill, image.FillAmount) = (true, ImageFill.FromLeft, 0.25f);
        sheet.App.Step();
        var edges = sheet.Canvas.Batch(sheet.Camera).Vertices.ToArray().Select(v => sheet.Camera.WorldToScreen(v.Position).X).Order().ToArray();
        Assert.Equal(25, edges[^1] - edges[0], 0.1f);
    }

    [Fact]
    public void A_bar_and_a_canvas_in_a_button_lose_their_colours_with_it()
    {
        using var sheet = new Sheet();
        var button = sheet.Add("button", 0, 0, 100, 100).Add<Button>();
        sheet.Add("bar", 0, 0, 80, 20, button.Object).Add<Slider>();
        // The badge sorts itself and so is drawn in a batch of its own. The grey has to reach it
        // across the border between the two canvases.
        var badge = sheet.Add("badge", 50, 50, 20, 20, button.Object).Add<Canvas>(c => c._sortsItself = true);
        Assert.Equal(["", ""], Shaders());
        button.Interactable = false;
        Assert.Equal(["grey", "grey"], Shaders());
        // Interactable is still false here, but a button component that is switched off no longer
        // greys anything.
        button.Enabled = false;
        Assert.Equal(["", ""], Shaders());

        // Assert.Single also checks that the bar changes along with its button: if only one of
        // them were grey, the sheet's canvas would need two parts.
        string[] Shaders() => [.. new[] { sheet.Canvas, badge }.Select(c => Assert.Single(c.Batch(sheet.Camera).Parts.ToArray()).Shader)];
    }

    [Fact]
    public void A_progress_bar_leaves_touches_to_what_lies_in_it_and_around_it()
    {
        using var sheet = new Sheet();
        var (view, content) = AddView(sheet, 400, 1000);
        var bar = sheet.Add("bar", 0, 0, 300, 40, content.Object);
        var gift = sheet.Add("gift", 100, 0, 40, 40, bar);
        // At 0.5 the handle sits in the middle of the bar, just where the drag below begins, so
        // the touch starts on the gift that lies in it.
        var slider = bar.Add<Slider>(s => (s._handle, s._value, s._showsOnly) = ((RectTransform)gift.Transform, 0.5f, true));
        view.VerticalPosition = 0.5f;

        sheet.Drag(bar, new(40, 60), steps: 4);

        Assert.Equal(0.5f, slider.Value);
        // Half of the 600 is 300, and the drag adds 60, less up to a step of 15 for its start. A
        // slider that took the touch would have followed the 40 units sideways instead.
        Assert.InRange(content.AnchoredPosition.Y, 340, 370);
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
        // The second tap on a toggle that is on must not switch it off, or the group would be left
        // with none.
        sheet.Tap(toggles[2].Object);

        Assert.Equal([false, false, true], toggles.Select(t => t.IsOn));

        // Hidden while it is on, this toggle misses the change to another one. When it comes back
        // it has to give way, or two would be on at once.
        toggles[2].Object.SetActive(false);
        sheet.Tap(toggles[0].Object);
        toggles[2].Object.SetActive(true);
        Assert.Equal([true, false, false], toggles.Select(t => t.IsOn));
    }

    [Fact]
    public void A_button_switched_off_under_the_finger_springs_back()
    {
        using var sheet = new Sheet();
        var button = sheet.Add("button", 0, 0, 100, 100).Add<Button>();
        sheet.App.Step();
        Input.Current.Move(sheet.PixelOf(button.Object));
        Input.Current.Press();
        sheet.App.Run(0.1f);
        Assert.True(button.Rect.CurrentSwell < 1f);

        // The finger is still down and no release follows, so the button itself has to undo its
        // swell when it is switched off.
        button.Enabled = false;
        sheet.App.Run(1f);
        Assert.Equal(1f, button.Rect.CurrentSwell);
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
        // The slider is 200 wide and goes to 10, so each whole value takes 20 units: -100 + 2 * 20
        // = -60.
        Assert.Equal(-60, handle.Transform.LocalPosition.X, 0.1f);
        sheet.Drag(slider.Object, new(60, 0), steps: 3);

        // Pressing the middle sets 5, and each of the three steps of 20 adds one. The 2 set before
        // is missing, as SetSilently does not raise Changed.
        Assert.Equal([5, 6, 7, 8], heard);

        // Also beyond the interface.
        sheet.Drag(slider.Object, new(40, 300), steps: 3);
        Assert.Equal(7, slider.Value);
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

        // Nothing is selected yet, so this 9 must be lost and not kept for the field that is
        // tapped next.
        Input.Current.Type("9");
        sheet.Tap(item);
        // The number field drops the x and the limit of 4 cuts off 56, which leaves 1234. The
        // letters and Key.Left arrive in one step and the letters must go first: Left then puts
        // the caret before the 4, and Backspace removes the 3.
        Input.Current.Type("12x3456");
        Press(Key.Left);
        Press(Key.Backspace);
        Press(Key.Enter);
        Input.Current.Type("7");
        sheet.App.Step();

        Assert.Equal(("124", "124", 1), (field.Value, text.Value, ended));

        // A field that was hidden waits to be touched again.
        sheet.Tap(item);
        item.SetActive(false);
        item.SetActive(true);
        Input.Current.Type("8");
        sheet.App.Step();
        Assert.Equal("124", field.Value);
        sheet.Tap(item);
        // Selecting the field marks its whole text, so the 9 replaces 124. Escape then brings back
        // the value from before the selection.
        Input.Current.Type("9");
        sheet.App.Step();
        Assert.Equal("9", field.Value);
        Press(Key.Escape);
        Assert.Equal(("124", false), (field.Value, field.IsSelected));
        sheet.Tap(item);
        // Right gives up the marking and leaves the caret at the end, so the next 9 is added to
        // 124 and does not replace it.
        Press(Key.Right);
        Input.Current.Type("9");
        sheet.App.Step();
        Assert.Equal("1249", field.Value);
        field.SetSilently("12");
        field.Interactable = false;
        Input.Current.Type("3");
        sheet.App.Step();
        Assert.Equal("12", field.Value);

        // Press and release come before the same step, so a key must count even if it is already
        // up when the field looks at it.
        void Press(Key key)
        {
            Input.Current.PressKey(key);
            Input.Current.ReleaseKey(key);
            sheet.App.Step();
            sheet.App.Step();
        }
    }

    [Fact]
    public void Only_one_field_is_selected_also_when_leaving_one_selects_another()
    {
        using var sheet = new Sheet();
        var fields = Enumerable.Range(0, 3).Select(i =>
        {
            var item = sheet.Add($"{i}", 0, i * 100, 300, 60);
            var text = item.AddChild("text", RectTransform.Filling()).Add<Text>();
            return item.Add<InputField>(f => f._text = text);
        }).ToArray();
        sheet.Tap(fields[0].Object);
        // Runs while the tap on field 2 is taking the selection away from field 0. This inner
        // selection has to win, and field 2 may not be selected on top of it once the handler
        // returns.
        fields[0].Ended.Add(() => TouchDispatcher.Current.Select(fields[1].Object));
        sheet.Tap(fields[2].Object);
        Assert.Equal([fields[1]], fields.Where(f => f.IsSelected));
    }

    [Fact]
    public void The_mouse_places_the_caret_and_marks_letters()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("field", 0, 0, 300, 60);
        var text = item.AddChild("text", RectTransform.Filling()).Add<Text>(t => t._alignment = Alignment.Center);
        var field = item.Add<InputField>(f => (f._text, f._value) = (text, "mmmmmm"));

        sheet.Tap(item);
        // The first tap selects the field, and only the second places the caret. The text is
        // centred and its letters are equally wide, so the middle of the field falls between the
        // third and the fourth.
        sheet.Tap(item);
        Type("-");
        Assert.Equal("mmm-mmm", field.Value);
        // Marks from the middle to beyond the last letter. The drag starts at the dash, which may
        // fall on either side of the mark, so the check leaves it out.
        sheet.Drag(item, new(300, 0));
        Type("!");
        Assert.Equal("mmm!", field.Value.Replace("-", ""));
        Input.Current.PressKey(Key.LeftShift);
        Input.Current.PressKey(Key.Home);
        sheet.App.Step();
        Type("?");
        Assert.Equal("?", field.Value);

        void Type(string letters)
        {
            Input.Current.Type(letters);
            sheet.App.Step();
        }
    }

    [Fact]
    public void A_letter_right_after_a_command_is_only_a_letter()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("field", 0, 0, 300, 60);
        var text = item.AddChild("text", RectTransform.Filling()).Add<Text>();
        var field = item.Add<InputField>(f => f._text = text);

        sheet.Tap(item);
        Input.Current.PressKey(Key.LeftControl);
        sheet.App.Step();
        Input.Current.Type("a");
        Input.Current.PressKey(Key.A);
        // The letter, the key and the release of Control fall into one step. If A were still taken
        // for "select all", the b typed next would replace the a and leave only "b".
        Input.Current.ReleaseKey(Key.LeftControl);
        sheet.App.Step();
        Input.Current.Type("b");
        sheet.App.Step();
        Assert.Equal("ab", field.Value);
    }

    [Fact]
    public void A_password_shows_a_dot_for_each_letter_even_for_signs_that_take_two_places()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("field", 0, 0, 300, 60);
        var text = item.AddChild("text", RectTransform.Filling()).Add<Text>();
        var field = item.Add<InputField>(f => (f._text, f._kind, f._limit) = (text, InputKind.Password, 5));

        sheet.Tap(item);
        // Each face takes two places in a string. With one the value has 4 of its 5 places filled;
        // the second does not fit and must be left out whole, not cut in half.
        Input.Current.Type("ab🙂🙂");
        sheet.App.Step();
        Assert.Equal(("ab🙂", "•••"), (field.Value, text.Value));
        Input.Current.PressKey(Key.Backspace);
        sheet.App.Step();
        Assert.Equal(("ab", "••"), (field.Value, text.Value));
        // The key is still held, and repeats itself.
        Input.Current.PressKey(Key.Backspace);
        sheet.App.Step();
        Assert.Equal("a", field.Value);
    }

    /// <summary>
    /// Hangs the content from the upper left corner, so its position is 0 at the start, and
    /// scrolling makes Y grow or X fall. The content is as wide as the view, and the way to scroll
    /// down is length less size.
    /// </summary>
    static (ScrollView View, RectTransform Content) AddView(Sheet sheet, float size, float length)
    {
        var item = sheet.Add("view", 0, 0, size, size);
        var content = item.AddChild("content", RectTransform.At(Alignment.UpperLeft, 0, 0, size, length));
        return (item.Add<ScrollView>(v => v._content = (RectTransform)content.Transform), (RectTransform)content.Transform);
    }
}
