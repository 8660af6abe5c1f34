/*
 * Lays out one panel that shows texts, buttons, switches, bars, a text field, lists and picture
 * effects together. The static Build makes an instance that holds the stage, and the instance's
 * Build stacks bands in a column and hands each band to the method that fills it. Those methods
 * share the helpers Picture, Label and Headline, which take sprites and the heavy font from the
 * stage. Controls are wired to the pictures made just before them, so a part has to exist before
 * the component that refers to it.
 */
namespace Gallery;

/// <summary>Every part that interfaces are made of, in working order.</summary>
sealed class WidgetsPage(Stage stage)
{
    static readonly Color s_ink = new(0.13f, 0.24f, 0.45f);
    static readonly Color s_navy = new(0.08f, 0.18f, 0.42f);

    public static void Build(Stage stage) => new WidgetsPage(stage).Build();

    void Build()
    {
        var background = Picture(stage.Root, RectTransform.Filling(), "background-lobby");
        // The aspect is width over height of the sprite, so the background covers the whole parent
        // without being distorted. It can only be read once the picture has its sprite.
        background.Object.Add<AspectFitter>(f => (f._fit, f._aspect) = (AspectFit.CoversParent, background.SpriteSize.X / background.SpriteSize.Y));
        var safe = stage.Root.AddChild("safe", RectTransform.Filling());
        safe.Add<SafeArea>();
        var panel = Picture(safe, RectTransform.At(0, -20, 710, 1220), "panel").Object;
        var ribbon = Picture(panel, RectTransform.At(Alignment.Upper, 0, 52, 420, 118), "ribbon").Object;
        Headline(ribbon, RectTransform.Filling(60, 30, 60, 10), "Widgets", 48);

        // The insets leave 1220 - 44 - 74 = 1102 of the panel's height. The eight bands take 962
        // and the seven gaps of 14 take 98, 1060 in all, so a new or taller band has 42 to spare.
        // The width left is 710 - 96 = 614.
        var column = panel.AddChild("column", RectTransform.Filling(48, 44, 48, 74));
        column.Add<ColumnLayout>(c => (c._spacing, c._spreadsWidth, c._sizesWidth, c._childAlignment) = (14, true, true, Alignment.Upper));
        Texts(Band(column, 150));
        ButtonRow(Band(column, 104));
        RoundButtons(Band(column, 96));
        Switches(Band(column, 72));
        Bars(Band(column, 110));
        Fields(Band(column, 70));
        Lists(Band(column, 250));
        Pictures(Band(column, 110));
    }

    void Texts(SceneObject band)
    {
        // The right inset of 306 is the card's width of 290 and a gap of 16.
        var left = Label(band, RectTransform.Filling(0, 0, 306, 0), "Send each <color=#E0262E>red screw</color> into a <size=34>box</size> of its colour. Long texts go on in the next line → like this ❤️", 24);
        left.Alignment = Alignment.Left;
        var card = Picture(band, RectTransform.At(Alignment.Right, 0, 0, 290, 146), "card-yellow").Object;
        Headline(card, RectTransform.At(0, 34, 250, 60), "Level 128", 40);
        // With wrapping off, the text stays on one line and has to shrink from 30, but not below
        // 10, to fit the width of 240.
        var fitted = Label(card, RectTransform.At(0, -26, 240, 44), "Long lines shrink until they fit", 30);
        (fitted.SmallestSize, fitted.Wraps) = (10, false);
    }

    void ButtonRow(SceneObject band)
    {
        band.Add<RowLayout>(r => (r._spacing, r._sizesWidth, r._spreadsWidth, r._childAlignment) = (14, true, true, Alignment.Center));
        foreach (var (color, label, isOn) in new[] { ("green", "Play", true), ("yellow", "Free", true), ("blue", "Locked", false) })
        {
            var button = Picture(band, RectTransform.At(0, 0, 190, 100), $"button-{color}").Object;
            button.Add<Button>(b => b._interactable = isOn);
            // The row sizes its children, so each button states the size it wants. Three times 190
            // and two gaps of 14 make 598, within the band's 614.
            button.Add<LayoutElement>(e => e._preferred = new(190, 100));
            Headline(button, RectTransform.Filling(18, 24, 18, 12), label, 38);
        }
    }

    void RoundButtons(SceneObject band)
    {
        // Six buttons of 86 and five gaps of 12 take 576 of the band's 614.
        band.Add<RowLayout>(r => (r._spacing, r._childAlignment) = (12, Alignment.Center));
        foreach (var (color, sign) in new[] { ("red", "close"), ("blue", "settings"), ("green", "plus"), ("orange", "refresh"), ("purple", "music-on"), ("pink", "share") })
        {
            var button = Picture(band, RectTransform.At(0, 0, 86, 91), $"button-round-{color}").Object;
            button.Add<Button>();
            Picture(button, RectTransform.At(0, 5, 46, 46), $"sign-{sign}");
        }
    }

    void Switches(SceneObject band)
    {
        // The row holds the two switches and the three tabs: 2 × 104 + 3 × 96 and four gaps of 18
        // make 568.
        band.Add<RowLayout>(r => (r._spacing, r._childAlignment) = (18, Alignment.Center));
        foreach (var isOn in new[] { true, false })
        {
            var item = band.AddChild("switch", RectTransform.At(0, 0, 104, 58));
            // The item has no picture of its own, only the two marks as children, so this gives it
            // an area to touch.
            item.Add<TouchArea>();
            var (on, off) = (Picture(item, RectTransform.Filling(), "toggle-on").Object, Picture(item, RectTransform.Filling(), "toggle-off").Object);
            Picture(on, RectTransform.At(23, 0, 56, 60), "toggle-knob");
            Picture(off, RectTransform.At(-23, 0, 56, 60), "toggle-knob");
            // Both marks fill the same place, with the knob 23 to the right in one and 23 to the
            // left in the other; the toggle decides which of them is seen.
            item.Add<Toggle>(t => (t._isOn, t._onMark, t._offMark) = (isOn, on, off));
        }
        var group = band.Add<ToggleGroup>();
        for (var i = 0; i < 3; i++)
        {
            var tab = Picture(band, RectTransform.At(0, 0, 96, 70), "tab").Object;
            var chosen = Picture(tab, RectTransform.Filling(), "tab-selected").Object;
            Headline(tab, RectTransform.Filling(4, 8, 4, 12), $"{(char)('A' + i)}", 30);
            // Tab B, at index 1, begins as the chosen one. A tab needs no mark for being off,
            // since its plain picture lies under the chosen one. The loop shares one i among its
            // rounds, so this has to run within Add, before i moves on.
            tab.Add<Toggle>(t => (t._isOn, t._onMark, t._group) = (i == 1, chosen, group));
        }
    }

    void Bars(SceneObject band)
    {
        var track = Picture(band, RectTransform.At(Alignment.UpperLeft, 0, -14, 380, 26), "slider-track").Object;
        var fill = Picture(track, RectTransform.Filling(), "slider-fill");
        var handle = Picture(track, RectTransform.At(0, 0, 56, 60), "slider-knob");
        // Starts at 396, which is the track's 380 and a gap of 16. It is empty until Show fills
        // it.
        var value = Label(band, RectTransform.At(Alignment.UpperLeft, 396, -4, 80, 46), "", 28);
        var slider = track.Add<Slider>(s => (s._fill, s._handle, s._maximum, s._isWhole, s._value) = (fill.Rect, handle.Rect, 100, true, 40));
        slider.Changed.Add(Show);
        // The slider got its 40 before anyone listened to it, so the first label has to be written
        // by hand.
        Show();

        var bar = Picture(band, RectTransform.At(Alignment.LowerLeft, 0, 0, 380, 46), "bar-track").Object;
        var inner = bar.AddChild("inner", RectTransform.Filling(7, 7, 7, 7));
        var part = Picture(inner, RectTransform.Filling(), "bar-fill-green");
        // A slider without a handle serves as a progress bar. Its 0.65 is the 13/20 of the
        // headline, which is fixed text and has to be changed along with it.
        inner.Add<Slider>(s => (s._fill, s._value) = (part.Rect, 0.65f));
        Headline(bar, RectTransform.Filling(), "13/20", 26);

        Picture(band, RectTransform.At(Alignment.Right, 0, 0, 100, 100), "dot-off");
        // Lies exactly over the dim dot, so the 0.7 that is filled looks like a ring of progress
        // and the rest shows the dot below.
        var round = Picture(band, RectTransform.At(Alignment.Right, 0, 0, 100, 100), "dot-on");
        (round.Fill, round.FillAmount) = (ImageFill.Clockwise, 0.7f);

        void Show() => value.Value = $"{slider.Value:0}";
    }

    void Fields(SceneObject band)
    {
        var field = Picture(band, RectTransform.Filling(0, 2, 0, 2), "input-field").Object;
        var text = Label(field, RectTransform.Filling(22, 4, 22, 4), "", 28);
        // Shares the rectangle and alignment of the typed text, so the hint stands just where the
        // first letter will appear.
        var hint = Label(field, RectTransform.Filling(22, 4, 22, 4), "Your name", 28);
        (text.Alignment, hint.Alignment, hint.Opacity) = (Alignment.Left, Alignment.Left, 0.5f);
        field.Add<InputField>(f => (f._text, f._hint, f._limit) = (text, hint.Object, 14));
    }

    void Lists(SceneObject band)
    {
        // The left half is a long list with a scroll bar, the right half a pager with dots. Both
        // get their frame from View and build a template in its content, which the grid or the
        // page list then uses for its cells.
        var (view, content) = View(band, RectTransform.At(Alignment.Left, 0, 0, 330, 250));
        // The size of 10 by 10 is only a placeholder, as the grid is given its own cell size of
        // 280 by 74. The parts inside are anchored to the edges or stretched, so they follow the
        // real size.
        var row = Picture(content, RectTransform.At(0, 0, 10, 10), "card-blue").Object;
        Picture(row, RectTransform.At(Alignment.Left, 14, 2, 48, 48), "coin");
        Label(row, RectTransform.Filling(70, 6, 14, 4), "", 24).Alignment = Alignment.Left;
        var track = Picture(view.Object, RectTransform.At(Alignment.Right, -8, 0, 16, 226), "scroll-track").Object;
        view._verticalBar = Picture(track, RectTransform.Filling(), "scroll-handle").Rect;
        // A cell of 280 with 10 on either side is 300 wide. The window inside the frame has 330 -
        // 12 = 318, and the scroll track begins 300 into it, so rows and bar do not overlap.
        var grid = view.Object.Add<RecyclingGrid>(g => (g._template, g._cellSize, g._spacing, g._padding) = (row, new(280, 74), new(0, 4), new(10, 10, 10, 10)));
        // The callback gets an index from zero and writes everything that differs between rows,
        // here \"1. reward\" to \"500. reward\". Anything else that varies by row must be set here
        // too, for a cell may have shown another index before.
        grid.Show(500, (cell, index) => cell.GetInChildren<Text>()!.Value = $"{index + 1:N0}. reward");

        var (pager, pages) = View(band, RectTransform.At(Alignment.Right, 0, 0, 270, 250));
        (pager.IsHorizontal, pager.IsVertical) = (true, false);
        var page = pages.AddChild("page", RectTransform.At(0, 0, 10, 10));
        Picture(page, RectTransform.At(0, 22, 150, 150), "gift");
        Label(page, RectTransform.At(Alignment.Lower, 0, 30, 240, 40), "", 26);
        // The view sits on the frame, whose parent is the band. Added there after the pager, the
        // dots lie over it and stay put while the pages move.
        var dots = view.Object.Transform.Parent!.Object.AddChild("dots", RectTransform.At(Alignment.LowerRight, 0, 6, 270, 24));
        dots.Add<RowLayout>(r => (r._spacing, r._childAlignment) = (6, Alignment.Center));
        // One dot for each page: the 4 has to match the count given to Show below.
        var marks = Enumerable.Range(0, 4).Select(_ => Picture(dots, RectTransform.At(0, 0, 24, 24), "dot-off")).ToArray();
        var list = pager.Object.Add<PageList>(p => p._template = page);
        list.Show(4, (cell, index) => cell.GetInChildren<Text>()!.Value = $"Page {index + 1}");
        list.PageChanged.Add(Mark);
        // The event tells only of changes, so the dot of the first page is lit by hand. This must
        // come after the list exists, because Mark reads its page.
        Mark();

        void Mark()
        {
            // Sets all the dots anew, which also puts out the one lit before; no earlier page has
            // to be remembered.
            for (var i = 0; i < marks.Length; i++)
                marks[i].Sprite = stage.Sprite(i == list.Page ? "dot-on" : "dot-off");
        }
    }

    void Pictures(SceneObject band)
    {
        // Six items, five of them 90 wide and one 72, with five gaps of 16 take 602 of the band's
        // 614.
        band.Add<RowLayout>(r => (r._spacing, r._childAlignment) = (16, Alignment.Center));
        Picture(band, RectTransform.At(0, 0, 90, 90), "chest-gold");
        Picture(band, RectTransform.At(0, 0, 90, 90), "chest-gold").IsGrey = true;
        Picture(band, RectTransform.At(0, 0, 90, 90), "chest-gold").Color = new(0.6f, 1, 0.7f);
        band.AddChild("round", RectTransform.At(0, 0, 90, 90)).Add<PolygonImage>(i => (i._sprite, i._points) = (stage.Sprite("avatar-fox"), PolygonImage.Round()));
        // The mask is 60 high and the picture in it 90, so 15 are cut off at the top and at the
        // bottom.
        var mask = band.AddChild("mask", RectTransform.At(0, 0, 90, 60));
        mask.Add<Mask>();
        Picture(mask, RectTransform.At(0, 0, 90, 90), "avatar-cat");
        var tiles = Picture(band, RectTransform.At(0, 0, 72, 72), "dot-on");
        tiles.Kind = ImageKind.Tiled;
    }

    (ScrollView View, SceneObject Content) View(SceneObject parent, RectTransform place)
    {
        // Three levels: the frame carries the picture and the ScrollView, the window clips, and
        // the content moves within it. What must not be clipped, such as the scroll track, goes on
        // the frame; what scrolls goes into the content.
        var frame = Picture(parent, place, "panel-inner").Object;
        var window = frame.AddChild("window", RectTransform.Filling(6, 6, 6, 6));
        window.Add<Mask>();
        var content = window.AddChild("content", new RectTransform());
        return (frame.Add<ScrollView>(v => (v._viewport, v._content) = ((RectTransform)window.Transform, (RectTransform)content.Transform)), content);
    }

    /// <summary>
    /// Only the height matters here, since the column is set to size the width of its children.
    /// </summary>
    static SceneObject Band(SceneObject column, float height) => column.AddChild("band", RectTransform.At(0, 0, 600, height));

    /// <summary>
    /// The name serves both as that of the sprite and as that of the new object, so it must be one
    /// the stage knows.
    /// </summary>
    Image Picture(SceneObject parent, RectTransform place, string name) =>
        parent.AddChild(name, place).Add<Image>(image => image._sprite = stage.Sprite(name));

    Text Label(SceneObject parent, RectTransform place, string value, float size)
    {
        var text = parent.AddChild("label", place).Add<Text>();
        (text.Value, text.FontSize, text.Color) = (value, size, s_ink);
        return text;
    }

    /// <summary>
    /// Outline and shadow grow with the letters: at size 48 the outline is 4 and the shadow falls 3
    /// down. Text too long for its place may shrink to 12.
    /// </summary>
    void Headline(SceneObject parent, RectTransform place, string value, float size) => parent.AddChild("headline", place).Add<Text>(text =>
    {
        (text._value, text._fontSize, text._font, text._smallestSize) = (value, size, stage.Heavy, 12);
        (text._outline, text._outlineColor, text._shadow, text._shadowColor) = (size / 12, s_navy, new(0, -size / 16), s_navy.WithAlpha(0.5f));
    });
}
