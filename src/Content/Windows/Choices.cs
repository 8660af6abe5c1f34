/*
 * Builds the controls a player operates and hangs them under a given parent. A method first makes
 * the outer part through AddPart, or AddRow for tabs, so the parent's layout knows its height,
 * then adds pictures and inner objects, and at the end a component that is handed references to
 * them. That component is what the caller gets back to wire into a window, except for scrolling
 * rows, where the inner object that takes the rows is returned. The two scrolling builders share
 * one nesting: frame, masked window inset in it, and moving content inside the window.
 */
namespace Content;

/// <summary>What the player turns, picks and scrolls.</summary>
static class Choices
{
    /// <summary>An on-off switch.</summary>
    public static Toggle AddSwitch(this SceneObject parent, bool isOn = true)
    {
        var item = parent.AddPart("switch", 104, 58);
        // The pictures belong to the two states below, not to the switch itself, so it carries a
        // touch area of its own.
        item.Add<TouchArea>();
        var (on, off) = (AddState("toggle-on", 23), AddState("toggle-off", -23));
        return item.Add<Toggle>(toggle => (toggle._isOn, toggle._onMark, toggle._offMark) = (isOn, on, off));

        SceneObject AddState(string picture, float knob)
        {
            var state = item.AddChild(picture, RectTransform.Filling());
            state.Add<Image>(image => image._sprite = Art.Sprite(picture));
            // The knob's middle lies 23 from the centre and half its width is 28, so it reaches 51
            // of the 52 units to the end of the 104 wide switch.
            state.AddChild("knob", RectTransform.At(knob, 0, 56, 60)).Add<Image>(image => image._sprite = Art.Sprite("toggle-knob"));
            return state;
        }
    }

    /// <summary>A line that the player writes.</summary>
    public static InputField AddInput(this SceneObject parent, string hint, int limit = 20, float width = 420)
    {
        var frame = parent.AddPart("input", width, 68);
        frame.Add<Image>(image => image._sprite = Art.Sprite("input-field"));
        // Both lines fill the same place, so the hint lies exactly where the written text appears.
        // The field takes the first as a text and the second as a whole object.
        var (text, grey) = (AddLine(""), AddLine(hint));
        grey._color = Paints.Ink.WithAlpha(0.5f);
        return frame.Add<InputField>(input => (input._text, input._hint, input._limit) = (text, grey.Object, limit));

        Text AddLine(string value)
        {
            // The width is reduced by the insets of 24 on either side: 420 leaves 372.
            var line = frame.AddChild("line", RectTransform.Filling(24, 4, 24, 4)).AddText(value, 30, width - 48);
            line._alignment = Alignment.Left;
            return line;
        }
    }

    /// <summary>A value to drag, from 0 to 1.</summary>
    public static Slider AddSlider(this SceneObject parent, float width = 320)
    {
        var track = parent.AddPart("slider", width, 26);
        track.Add<Image>(image => image._sprite = Art.Sprite("slider-track"));
        var fill = track.AddChild("fill", RectTransform.Filling()).Add<Image>(image => image._sprite = Art.Sprite("slider-fill"));
        // The middle of the track agrees with the starting value of 0.5 set below.
        var knob = track.AddChild("knob", RectTransform.At(0, 0, 56, 60)).Add<Image>(image => image._sprite = Art.Sprite("toggle-knob"));
        return track.Add<Slider>(slider => (slider._fill, slider._handle, slider._value) = (fill.Rect, knob.Rect, 0.5f));
    }

    /// <summary>Tabs side by side, the first one chosen. They stand on what is added next.</summary>
    public static Toggle[] AddTabs(this SceneObject parent, float width, params string[] names)
    {
        var row = parent.AddRow(78, 4);
        var room = row.Get<LayoutElement>()!;
        // Claims only 46 of the 78 units of height. With the tabs aligned to the top, their lower
        // 32 reach beyond the row towards whatever follows it.
        room._minimum = room._preferred = new(-1, 46);
        row.Get<RowLayout>()!._childAlignment = Alignment.Upper;
        var group = row.Add<ToggleGroup>();
        // Keeps the order of the names, so an index in the result is the index of the name.
        // Without names the result is empty.
        return [.. names.Select(AddTab)];

        Toggle AddTab(string name, int index)
        {
            // The 4 must equal the spacing given to AddRow above. Three tabs in a width of 542 get
            // (542 - 8) / 3 = 178 each.
            var tab = row.AddPart("tab", (width - 4 * (names.Length - 1)) / names.Length, 78);
            tab.Add<Image>(image => image._sprite = Art.Sprite("tab"));
            var chosen = tab.AddChild("chosen", RectTransform.Filling());
            chosen.Add<Image>(image => image._sprite = Art.Sprite("tab-selected"));
            tab.AddHeadline(name, 30, Paints.Night, RectTransform.Filling(14, 4, 14, 14));
            return tab.Add<Toggle>(toggle => (toggle._isOn, toggle._onMark, toggle._group) = (index == 0, chosen, group));
        }
    }

    /// <summary>
    /// A long list that scrolls. <paramref name="makeCell"/> builds one cell on an empty object of the size of a cell;
    /// show items with <see cref="RecyclingGrid.Show"/>.
    /// </summary>
    public static RecyclingGrid AddList(this SceneObject parent, float width, float height, Vector2 cellSize, Action<SceneObject> makeCell, int perLine = 1)
    {
        var frame = parent.AddPart("list", width, height);
        frame.Add<Image>(image => image._sprite = Art.Sprite("panel-inner"));
        var window = frame.AddChild("window", RectTransform.Filling(8, 8, 8, 8));
        window.Add<Mask>();
        var content = window.AddChild("content", new RectTransform());
        var cell = content.AddChild("cell", RectTransform.At(0, 0, cellSize.X, cellSize.Y));
        // Runs once here, on the single cell that the grid receives as its template, so it should
        // build the look of a cell and not the content of one item.
        makeCell(cell);
        frame.Add<ScrollView>(view => (view._viewport, view._content) = ((RectTransform)window.Transform, (RectTransform)content.Transform));
        return frame.Add<RecyclingGrid>(grid =>
            (grid._template, grid._cellSize, grid._perLine, grid._spacing, grid._padding) = (cell, cellSize, perLine, new(10), new(10, 10, 10, 10)));
    }

    /// <summary>A recess for a few rows below each other, which scroll when there are more than fit in.</summary>
    /// <returns>Where the rows belong.</returns>
    public static SceneObject AddScrollingRows(this SceneObject parent, float width, float height, float gap)
    {
        var frame = parent.AddPart("list", width, height);
        frame.Add<Image>(image => image._sprite = Art.Sprite("panel-inner"));
        var window = frame.AddChild("window", RectTransform.Filling(12, 12, 12, 12));
        window.Add<Mask>();
        // Stretches across the window and hangs from its upper edge with the pivot there, so added
        // rows make it grow downwards. The height of 100 is only a start, as the fitter below sets
        // it from the contents.
        var rows = window.AddChild("rows", new RectTransform { _anchorMin = new(0, 1), _anchorMax = new(1, 1), _pivot = new(0.5f, 1), _sizeDelta = new(0, 100) });
        rows.Add<ColumnLayout>(column => (column._spacing, column._childAlignment) = (gap, Alignment.Upper));
        rows.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        frame.Add<ScrollView>(view => (view._viewport, view._content) = ((RectTransform)window.Transform, (RectTransform)rows.Transform));
        return rows;
    }
}
