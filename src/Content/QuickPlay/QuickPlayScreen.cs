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
        var table = safe.AddSpot(Alignment.Lower, 0, 330);
        var ribbon = safe.AddChild("level", RectTransform.At(Alignment.Upper, 0, -22, 270, 78));
        ribbon.Add<Image>(image => image._sprite = Art.Sprite("ribbon-blue"));
        var level = ribbon.AddHeadline("", 36, Paint.Blue.Edge(), RectTransform.Filling(50, 20, 50, 6));
        var coins = safe.AddSpot(Alignment.UpperRight, -112, -56).AddResource("coin");
        var boosters = s_boosters.Select((booster, i) => AddBooster(safe.AddSpot(Alignment.Lower, (i - 2) * 138, 92), booster.Type, booster.Picture)).ToList();
        var (won, lost) = (AddWon(screen), AddLost(screen));
        screen.Add<QuickPlay>(play =>
        {
            (play._levelLabel, play._coinLabel, play._boosters, play._tablePlace) = (level, coins, boosters, table.Transform);
            (play._wonBanner, play._lostBanner) = (won, lost);
        });
        screen.SetLayers(UIRoot2d.RenderLayer);
        return screen;
    }

    static QuickBooster AddBooster(SceneObject place, EPropType type, string picture)
    {
        var button = place.AddPart(picture, 116, 118);
        button.Add<Image>(image => image._sprite = Art.Sprite("button-blue"));
        button.AddSpot(0, 8).AddPicture(picture, 86);
        // The table makes the sound for its holes.
        return type == EPropType.kExtraHole
            ? new() { Type = type, Button = button.Add<Button>() }
            : new() { Type = type, Button = button.AddClick(), Count = button.AddBadge() };
    }

    static QuickBanner AddWon(SceneObject screen)
    {
        var banner = AddBanner(screen, "won");
        banner.AddSpot(0, 330).AddPrize("trophy", 250);
        banner.AddConfetti();
        var panel = banner.AddPanel(560);
        panel.AddRibbon("Well done!", Paint.Gold);
        var reward = panel.AddReward(width: 170)._amount;
        return Finish(banner, panel.AddButton("Next"), reward);
    }

    static QuickBanner AddLost(SceneObject screen)
    {
        var banner = AddBanner(screen, "lost");
        var panel = banner.AddPanel(560, picture: "panel-purple");
        panel.AddRibbon("No holes left!", Paint.Purple);
        panel.AddPicture("extra-hole", 150);
        panel.AddText("Every waiting hole has its screw.", width: 460);
        return Finish(banner, panel.AddButton("Try again", Paint.Yellow, width: 300), null);
    }

    static SceneObject AddBanner(SceneObject screen, string name)
    {
        var banner = WindowFrame.Popup(name);
        banner.SetActive(false);
        // Over the table, which has a canvas of its own.
        banner.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 5));
        banner.Transform.SetParent(screen.Transform, keepWorld: false);
        banner.AddBackdrop(0.7f);
        return banner;
    }

    static QuickBanner Finish(SceneObject banner, Button next, Text? reward) =>
        banner.Add<QuickBanner>(b => (b._button, b._reward) = (next, reward));
}
