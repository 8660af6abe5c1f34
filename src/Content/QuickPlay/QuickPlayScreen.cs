using Game;
using Runtime;

namespace Content;

/// <summary>The level's number, the coins, the boosters and two banners, until the level screen exists.</summary>
static class QuickPlayScreen
{
    static readonly (EPropType Type, string Picture)[] s_boosters =
    [
        (EPropType.kAddHole, "hammer"), (EPropType.kCleanScrews, "broom"), (EPropType.kRefresh, "shuffle"),
        (EPropType.kXRay, "xray-glasses"), (EPropType.kExtraHole, "extra-hole"),
    ];

    public static SceneObject Make()
    {
        var screen = SceneObject.Dormant("quick play", new RectTransform());
        screen.Add<Canvas>(canvas => canvas._sortingOrder = -10);
        var safe = screen.AddChild("safe area", RectTransform.Filling());
        safe.Add<SafeArea>();
        Art.Once(TableTemplate.Make).Root.Copy(safe.AddChild("table", RectTransform.At(Alignment.Lower, 0, 185, 750, 290)).Transform);
        var level = safe.AddChild("level", RectTransform.At(Alignment.Upper, 0, -22, 260, 76));
        AddPicture(level, "ribbon-blue");
        var coins = safe.AddChild("coins", RectTransform.At(Alignment.UpperRight, -24, -28, 190, 60));
        AddPicture(coins, "resource-bar");
        coins.AddChild("coin", RectTransform.At(-78, 0, 64, 64)).Add<Image>(image => image._sprite = Art.Sprite("coin"));
        var boosters = s_boosters.Select((booster, i) => AddBooster(safe, booster.Type, booster.Picture, (i - 2) * 138)).ToList();
        screen.Add<QuickPlay>(play =>
        {
            (play._levelLabel, play._coinLabel, play._boosters) = (AddLabel(level, "Level 1", 0, 6, 220, 50, 36), AddLabel(coins, "0", 18, 0, 120, 44, 32), boosters);
            play._wonBanner = AddBanner(screen, "Well done!", "ribbon-gold", "button-green", "Next", hasReward: true);
            play._lostBanner = AddBanner(screen, "No holes left!", "ribbon-purple", "button-yellow", "Try again", hasReward: false);
        });
        screen.SetLayers(UIRoot2d.RenderLayer);
        return screen;
    }

    static QuickBooster AddBooster(SceneObject parent, EPropType type, string picture, float x)
    {
        var button = parent.AddChild(picture, RectTransform.At(Alignment.Lower, x, 34, 116, 116));
        AddPicture(button, "button-blue");
        button.AddChild("picture", RectTransform.At(0, 8, 86, 86)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(picture), false));
        var badge = type == EPropType.kExtraHole ? null : button.AddChild("count", RectTransform.At(Alignment.LowerRight, 8, -8, 46, 46));
        if (badge != null)
            AddPicture(badge, "badge");
        return new() { Type = type, Button = button.Add<Button>(), Count = badge == null ? null : AddLabel(badge, "0", 0, 0, 40, 36, 26) };
    }

    static QuickBanner AddBanner(SceneObject screen, string title, string ribbon, string button, string action, bool hasReward)
    {
        var banner = screen.AddChild(title, RectTransform.Filling());
        banner.SetActive(false);
        banner.Add<Image>(image => image._color = new(0.05f, 0.08f, 0.25f, 0.6f));
        var card = banner.AddChild("card", RectTransform.At(0, 60, 600, 420));
        AddPicture(card, "panel");
        var head = card.AddChild("head", RectTransform.At(0, 190, 640, 130));
        AddPicture(head, ribbon);
        AddLabel(head, title, 0, 12, 480, 80, 54);
        var next = card.AddChild("next", RectTransform.At(0, -130, 300, 110));
        AddPicture(next, button);
        AddLabel(next, action, 0, 8, 260, 70, 44);
        Text? reward = null;
        if (hasReward)
        {
            card.AddChild("coin", RectTransform.At(-80, 30, 120, 120)).Add<Image>(image => image._sprite = Art.Sprite("coin"));
            reward = AddLabel(card, "+0", 70, 30, 200, 90, 64);
        }
        return banner.Add<QuickBanner>(b => (b._group, b._card, b._button, b._reward) = (banner.Add<CanvasGroup>(), card.Transform, next.Add<Button>(), reward));
    }

    static void AddPicture(SceneObject item, string picture) => item.Add<Image>(image => image._sprite = Art.Sprite(picture));

    static Text AddLabel(SceneObject parent, string text, float x, float y, float width, float height, float size) =>
        parent.AddChild("label", RectTransform.At(x, y, width, height)).Add<Text>(label =>
        {
            (label._value, label._fontSize, label._smallestSize, label._wraps, label._isTouchable) = (text, size, size / 2, false, false);
            (label._font, label._outline, label._outlineColor) = (Art.Font("heavy"), size / 12, Color.Hex("#22305C"));
        });
}
