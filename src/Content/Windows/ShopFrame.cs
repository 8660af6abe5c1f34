namespace Content;

/// <summary>What every shop is built of: an awning over a long page, and sections of goods with a sign above them.</summary>
static class ShopFrame
{
    public const float Width = 702;

    const float Awning = 130;

    /// <summary>Makes a window a shop, and gives the page for its sections.</summary>
    public static (ScrollView Page, Button Close, Text Title) AddShop(this SceneObject window)
    {
        window.AddBackground("background-level");
        var page = AddPage(window);
        var awning = window.AddChild("awning", Strip(0, Awning));
        awning.Add<Image>(image => (image._sprite, image._kind) = (Art.Sprite("awning"), ImageKind.Tiled));
        awning.AddFree("sign", RectTransform.At(0, 4, 270, 110)).Add<Image>(image => image._sprite = Art.Sprite("ribbon-blue"));
        var title = awning.AddHeadline("Shop", 48, Paint.Blue.Edge(), RectTransform.At(0, 14, 190, 70));
        awning.AddSpot(Alignment.Left, 136, 12).AddCoinCounter(plus: false);
        var close = awning.AddFree(WindowFrame.Close, RectTransform.At(Alignment.Right, -22, 10, 80, 85)).MakeRound("sign-close", Paint.Red);
        return (page, close, title);
    }

    /// <summary>A section, as high as what is added to it.</summary>
    public static (SceneObject Section, Text Title) AddShopSection(this SceneObject parent, string title)
    {
        var section = parent.AddChild("section", RectTransform.At(0, 0, Width, 100));
        section.Add<ColumnLayout>(column => (column._spacing, column._childAlignment) = (18, Alignment.Upper));
        section.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        var header = section.AddPart("header", Width, 84);
        header.AddFree("sign", RectTransform.At(0, 0, 420, 92)).Add<Image>(image => image._sprite = Art.Sprite("banner"));
        return (section, header.AddHeadline(title, 40, Paint.Orange.Edge(), RectTransform.At(0, 3, 320, 60)));
    }

    /// <summary>The name of what a card sells, over its upper edge.</summary>
    public static Text AddNameRibbon(this SceneObject card, string name)
    {
        var sign = card.AddFree("name", RectTransform.At(Alignment.UpperRight, -34, 16, 390, 92));
        sign.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon-purple"), false));
        return sign.AddHeadline(name, 34, Paint.Purple.Edge(), RectTransform.Filling(60, 26, 60, 10));
    }

    static ScrollView AddPage(SceneObject window)
    {
        var frame = window.AddChild("page", RectTransform.Filling(top: 40));
        frame.Add<Mask>();
        frame.Add<TouchArea>();
        var content = frame.AddChild("content", Strip(0, 100));
        content.Add<ColumnLayout>(column =>
        {
            (column._padding, column._spacing) = (new(0, 0, 128, LobbyScreen.BarHeight + 40), 34);
            column._childAlignment = Alignment.Upper;
        });
        content.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        return frame.Add<ScrollView>(view => view._content = (RectTransform)content.Transform);
    }

    /// <summary>As wide as the window, so far below its upper edge.</summary>
    static RectTransform Strip(float y, float height)
    {
        var strip = RectTransform.At(Alignment.Upper, 0, -y, 0, height);
        (strip._anchorMin, strip._anchorMax) = (new(0, 1), new(1, 1));
        return strip;
    }
}
