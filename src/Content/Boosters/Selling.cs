using Game;

namespace Content;

/// <summary>What windows have in common that sell something.</summary>
static class Selling
{
    /// <summary>The player's coins, just above those that the level shows, and a way to more.</summary>
    public static SceneObject AddPurse(this SceneObject window)
    {
        var area = window.AddLevelArea();
        area.AddCoinsOfLevel(plus: true);
        return area;
    }

    /// <summary>The player's coins, just above those that the level shows.</summary>
    public static PropItem AddLevelCoins(this SceneObject window) =>
        window.AddLevelArea().AddCoinsOfLevel(plus: false);

    /// <summary>The level's own counter. Those of windows cover it, so that its edge doesn't show beside them.</summary>
    public static PropItem AddCoinsOfLevel(this SceneObject area, bool plus) =>
        area.AddSpot(Alignment.UpperRight, -104, -56).AddCoinCounter(176, plus);

    /// <summary>A deep stage for the goods, with turning rays and sparkles behind them.</summary>
    public static SceneObject AddShowcase(this SceneObject panel, float height)
    {
        var stage = panel.AddPart("stage", 512, height);
        stage.Add<Image>(image => image._sprite = Art.Sprite("panel-stage"));
        var light = stage.AddChild("window", RectTransform.Filling(11, 12, 11, 11));
        light.Add<Mask>();
        light.AddRays(820, Color.Hex("#FFE9A0"));
        var place = RectTransform.At(0, 0, 0, 0);
        place._scale = new(100);
        light.AddChild("sparkles", place).Add<Particles>(fx =>
        {
            (fx._isLooping, fx._perSecond, fx._isFlat, fx._shape, fx._shapeSize) = (true, 7, true, ParticleShape.Disc, new(2.2f));
            (fx._speed, fx._life, fx._size, fx._sizeOverLife) = (new(0, 0.2f), new(0.7f, 1.3f), new(0.2f, 0.5f), Curve.Through(0, 0, 0.5f, 1, 1, 0));
            (fx._angle, fx._spin, fx._sprites, fx._isGlowing) = (new(0, 90), new(-60, 60), [Art.Sprite("sparkle")], true);
        });
        return stage;
    }

    /// <summary>Goods on a showcase, which seem to float.</summary>
    public static Image AddGoods(this SceneObject stage, string picture, float size)
    {
        var goods = stage.AddSpot(0, 4);
        goods.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Floating), true));
        return goods.AddPicture(picture, size);
    }

    static AnimatorController Floating() => new AnimatorController("floating goods").State(new AnimationClip("Float")
        .Slide("", new(0, new(0, -4)), new(1.1f, new(0, 12), Ease.InOutSine), new(2.2f, new(0, -4), Ease.InOutSine)).Loop());
}
