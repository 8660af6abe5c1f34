using Runtime;

namespace Content;

/// <summary>
/// What every window begins with. Things added to a panel stand below each other and the panel grows with them, so a
/// window needs no coordinates:
/// <code>
/// var window = WindowFrame.Popup("giftView");
/// var panel = window.AddPanel();
/// panel.AddRibbon("A gift!");
/// var amount = panel.AddReward("gift");
/// var take = panel.AddButton("Take it");
/// window.Add&lt;GiftView&gt;(view => (view._amount, view._take) = (amount, take));
/// </code>
/// Buttons click by themselves.
/// </summary>
static class WindowFrame
{
    /// <summary>The name of the part that swings when a window appears.</summary>
    public const string Panel = "panel";

    /// <summary>The name of the title's ribbon.</summary>
    public const string Ribbon = "ribbon";

    /// <summary>The name of the button that <see cref="AddClose"/> makes.</summary>
    public const string Close = "btn_close";

    /// <summary>An empty window whose panel swings in and drops away.</summary>
    public static SceneObject Popup(string name) => New(name, Art.Once(WindowMotions.OfPopups));

    /// <summary>An empty window that fades in and out as a whole.</summary>
    public static SceneObject Page(string name) => New(name, Art.Once(WindowMotions.OfPages));

    /// <summary>One that fades in over a scene, and goes at once with it.</summary>
    public static SceneObject Menu(string name) => New(name, Art.Once(WindowMotions.OfMenus));

    /// <summary>The white panel in the middle. A height of 0 makes it as high as its contents.</summary>
    public static SceneObject AddPanel(this SceneObject window, float width = 630, float height = 0, string picture = "panel")
    {
        var panel = window.AddStage(width, height);
        panel.Add<Image>(image => image._sprite = Art.Sprite(picture));
        return panel;
    }

    /// <summary>The same without a panel to be seen, for things that stand on the dark ground itself.</summary>
    public static SceneObject AddStage(this SceneObject window, float width = 690, float height = 0, float spacing = 28)
    {
        var stage = window.AddChild(Panel, RectTransform.At(0, 0, width, height));
        stage.Add<ColumnLayout>(column =>
        {
            (column._padding, column._spacing) = (new(44, 44, 112, 66), spacing);
            (column._sizesHeight, column._childAlignment) = (true, Alignment.Upper);
        });
        if (height == 0)
            stage.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        return stage;
    }

    /// <summary>A picture that stands on the panel's upper edge, before turning rays. Add it before the ribbon.</summary>
    public static Image AddCrest(this SceneObject panel, string picture, float size = 260)
    {
        ((RectTransform)panel.Transform)._anchoredPosition.Y -= size * 0.4f;
        panel.AddDawn(size * 0.5f, size * 2.5f);
        return panel.AddSpot(Alignment.Upper, 0, size * 0.52f).AddPicture(picture, size);
    }

    /// <summary>Turning rays that end at the panel's upper edge, as if it stood before them.</summary>
    /// <param name="height">Of their middle, over the edge.</param>
    public static void AddDawn(this SceneObject panel, float height, float size)
    {
        const float sky = 900;
        var light = panel.AddFree("sky", RectTransform.At(Alignment.Upper, 0, sky, 1600, sky));
        light.Add<Mask>();
        light.AddSpot(Alignment.Lower, 0, height).AddRays(size);
    }

    /// <summary>The ribbon with the title, over the panel's upper edge.</summary>
    public static Text AddRibbon(this SceneObject panel, string title, Paint paint = Paint.Red)
    {
        var width = ((RectTransform)panel.Transform)._sizeDelta.X + 40;
        var ribbon = panel.AddFree(Ribbon, RectTransform.At(Alignment.Upper, 0, 38, width, 118));
        ribbon.Add<Image>(image => image._sprite = Art.Sprite(paint == Paint.Red ? "ribbon" : paint.Of("ribbon")));
        return ribbon.AddHeadline(title, 50, paint.Edge(), RectTransform.Filling(86, 34, 86, 12));
    }

    /// <summary>The round button on the panel's upper right corner.</summary>
    public static Button AddClose(this SceneObject panel) =>
        panel.AddFree(Close, RectTransform.At(Alignment.UpperRight, 10, 42, 80, 85)).MakeRound("sign-close", Paint.Red);

    /// <summary>Darkens what lies behind a window that has no shade of its own.</summary>
    public static Image AddBackdrop(this SceneObject window, float opacity = 0.8f) =>
        window.AddChild("backdrop", RectTransform.Filling()).Add<Image>(image => image._color = UIRoot2d.Shade.WithAlpha(opacity));

    /// <summary>Makes what lies around a panel, or behind a page, lead out of the window.</summary>
    public static Button MakeExit(this Image ground)
    {
        var exit = ground.Object.AddClick();
        (exit._pressedScale, exit._greysOut) = (1f, false);
        return exit;
    }

    /// <summary>Fills the window with a picture, whatever the screen's shape.</summary>
    public static Image AddBackground(this SceneObject window, string picture)
    {
        var sprite = Art.Sprite(picture);
        var background = window.AddChild("background", RectTransform.Filling());
        background.Add<AspectFitter>(fitter => (fitter._fit, fitter._aspect) = (AspectFit.CoversParent, sprite.Size.X / sprite.Size.Y));
        return background.Add<Image>(image => image._sprite = sprite);
    }

    /// <summary>A recess or card whose contents stand below each other, or side by side with <see cref="AddRow"/> in it.</summary>
    public static SceneObject AddCard(this SceneObject parent, float width, float height, string picture = "panel-inner")
    {
        var card = parent.AddPart("card", width, height);
        card.Add<Image>(image => image._sprite = Art.Sprite(picture));
        card.Add<ColumnLayout>(column =>
        {
            (column._padding, column._spacing) = (new(20, 20, 16, 20), 8);
            (column._sizesHeight, column._childAlignment) = (true, Alignment.Center);
        });
        return card;
    }

    /// <summary>Lays what is added to it side by side.</summary>
    public static SceneObject AddRow(this SceneObject parent, float height = 110, float spacing = 22)
    {
        var row = parent.AddPart("row", 0, height);
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (spacing, Alignment.Center));
        return row;
    }

    /// <summary>A child of a fixed size, which rows and columns keep to.</summary>
    public static SceneObject AddPart(this SceneObject parent, string name, float width, float height)
    {
        var part = parent.AddChild(name, RectTransform.At(0, 0, width, height));
        part.Add<LayoutElement>(element => element._preferred = new(-1, height));
        return part;
    }

    /// <summary>A child that lies where it is put, outside the order of its neighbours.</summary>
    public static SceneObject AddFree(this SceneObject parent, string name, RectTransform place)
    {
        var part = parent.AddChild(name, place);
        part.Add<LayoutElement>(element => element._ignoresLayout = true);
        return part;
    }

    /// <summary>A point that lies so far from the middle of its parent, outside the order of its neighbours, for one thing to stand on.</summary>
    public static SceneObject AddSpot(this SceneObject parent, float x, float y) => parent.AddFree("spot", RectTransform.At(x, y, 0, 0));

    /// <summary>The same, counted from an edge or corner.</summary>
    public static SceneObject AddSpot(this SceneObject parent, Alignment edge, float x, float y) => parent.AddFree("spot", RectTransform.At(edge, x, y, 0, 0));

    static SceneObject New(string name, AnimatorController motions)
    {
        var window = SceneObject.Dormant(name, RectTransform.Filling());
        window.Layer = UIRoot2d.RenderLayer;
        window.Add<CanvasGroup>();
        window.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (motions, true));
        window.Add<ZynAudio>(audio => (audio._clip, audio._givesWay) = (Art.Clip("popup"), true));
        return window;
    }
}
