/*
 * Builds the popups around the season: an explanation, a greeting, and two forms of the window for
 * rewards left behind. Each public method creates a window, fills it from back to front, connects
 * the parts to a view and returns the finished object. The two windows for leftover rewards begin
 * with AddOwed, which makes what they have in common, and then differ in how they present the
 * goods: as a grid of single rewards, or as a chest whose popup comes from Chest.
 */
using Kit;

namespace Content;

/// <summary>What surrounds a season: how it works, its beginning, and what it still owes at its end.</summary>
static class PassWindows
{
    public static SceneObject Info()
    {
        var window = WindowFrame.Popup("pass info");
        window.AddBackdrop(0.88f);
        var stage = window.AddStage(700, spacing: 26);
        // Made before the ribbon and the steps, so that the rays are drawn behind them.
        stage.AddSpot(Alignment.Upper, 0, -90).AddRays(900, Color.Hex("#FFD98A").WithAlpha(0.6f));
        var ribbon = stage.AddPart("ribbon", 640, 124);
        ribbon.Add<Image>(image => image._sprite = Art.Sprite("ribbon-gold"));
        ribbon.AddHeadline("Season pass", 54, Paint.Gold.Edge(), RectTransform.Filling(92, 38, 92, 14));
        // The calls in this list also add the parts to the stage, so its order sets both their
        // places from top to bottom and their turn in the animation.
        RectTransform[] steps =
        [
            (RectTransform)ribbon.Transform,
            AddStep(stage, "key", "offer-blue", "Win levels, and collect a key in each of them!"),
            AddStep(stage, "gift", "offer-green", "Keys take you from milestone to milestone. Each one has a reward!"),
            AddStep(stage, "crown", "offer-gold", "Premium adds a second, better reward!"),
            AddFoot(stage),
        ];
        stage.Add<PassWindowAnimation>(animation => (animation._order, animation._interval) = (steps, 0.18f));
        // Added after the stage, this fills the window and lies over the rest, so a tap anywhere
        // reaches this one button.
        var tap = window.AddChild("tap", RectTransform.Filling());
        tap.Add<TouchArea>();
        var anywhere = tap.AddClick();
        // A scale of 1 keeps the button from shrinking when pressed, which would make no sense for
        // one as large as the window.
        anywhere._pressedScale = 1f;
        window.Add<PassInfoView>(view => view._button = anywhere);
        return window;
    }

    public static SceneObject Start()
    {
        var window = WindowFrame.Popup("pass start");
        var exit = window.AddBackdrop().MakeExit();
        window.AddConfetti();
        var panel = window.AddPanel(picture: "panel-gold");
        panel.AddCrest("pass", 300);
        var title = panel.AddRibbon("A new season!", Paint.Gold);
        var words = panel.AddText("Fresh milestones, fresh rewards. Collect keys, and get them all!", 33, 500);
        var rewards = panel.AddShowcase(210);
        // Neighbours overlap a little, and later ones are drawn over earlier ones. Measured from
        // their centres, the bag reaches to -75 and the chest begins at -93, so 18 units of the
        // bag lie behind the chest.
        foreach (var (picture, x, size) in new[] { ("coin-bag", -150f, 150f), ("chest-gold-open", 0f, 186f), ("hammer", 150f, 140f) })
            rewards.AddSpot(x, 0).AddPicture(picture, size);
        var time = panel.AddRow(56);
        var left = time.AddTimer();
        var go = panel.AddButton("Let's go!", width: 320).Invite();
        var close = panel.AddClose();
        window.Add<PassStartWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._timeLeftObject, view._timerTexts) = ([title], [words], time, [left]);
            (view._ctaButton, view._closeButton, view._backgroundClose) = (go, close, exit);
        });
        return window;
    }

    public static SceneObject Unclaimed()
    {
        var (window, exit, panel, title, words) = AddOwed();
        var samples = window.AddSamples();
        // The sample is as large as a grid cell, 126, so the two numbers belong together.
        var reward = samples.AddRewardSample<PassRewardView>(126, 38).Get<PassRewardView>()!;
        // The height of 190 is that of a single row: 126 plus the padding of 30 and 34.
        var card = panel.AddChild("rewards", RectTransform.At(0, 0, 560, 190));
        card.Add<Image>(image => image._sprite = Art.Sprite("panel-stage"));
        // Three columns need 3 × 126 + 2 × 30 + 2 × 24 = 486 of the 560 units, and the centred
        // alignment shares out the rest.
        card.Add<GridLayout>(grid =>
        {
            (grid._cellSize, grid._spacing, grid._padding, grid._childAlignment) = (new(126), new(30, 26), new(24, 24, 30, 34), Alignment.Center);
            (grid._constraint, grid._constraintCount) = (GridConstraint.Columns, 3);
        });
        // Lets the card grow with its rows: four rewards make two rows, and so 2 × 126 + 26 + 64 =
        // 342 units.
        card.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        var take = panel.AddButton("Collect", width: 320).Invite();
        var close = panel.AddClose();
        window.Add<PassUnclaimedWindowViewWithRewards>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._holder, view._rewardViewTemplate) = ([title], [words], card.Transform, reward);
            (view._ctaButton, view._closeButton, view._backgroundClose) = (take, close, exit);
        });
        return window;
    }

    public static SceneObject UnclaimedChest()
    {
        var (window, exit, panel, title, words) = AddOwed();
        panel.AddShowcase(260).AddGoods("chest-gold", 210);
        var take = panel.AddButton("Open", width: 320).Invite();
        var close = panel.AddClose();
        // This view gets no holder and no reward template, unlike the one in Unclaimed; it gets
        // the chest popup as a template instead.
        window.Add<PassUnclaimedWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts) = ([title], [words]);
            (view._ctaButton, view._closeButton, view._backgroundClose, view._chestPopup) = (take, close, exit, Art.Once(Chest));
        });
        return window;
    }

    /// <summary>
    /// Returns the parts loose because the two callers attach different views. What they add to the
    /// panel afterwards follows the text.
    /// </summary>
    static (SceneObject Window, Button Exit, SceneObject Panel, Text Title, Text Words) AddOwed()
    {
        var window = WindowFrame.Popup("pass rewards");
        var exit = window.AddBackdrop().MakeExit();
        var panel = window.AddPanel(660, picture: "panel-purple");
        var title = panel.AddRibbon("Season's end", Paint.Purple);
        var words = panel.AddText("You left these rewards in the season pass. Here they are!", 32, 530);
        return (window, exit, panel, title, words);
    }

    static Template Chest()
    {
        var popup = SceneObject.Dormant("pass chest", RectTransform.Filling());
        popup.AddBackdrop();
        // Without keepWorld the chest keeps its local layout, so its root, made to fill its
        // parent, fills the popup. The layers are set only after this, when the chest is already
        // part of the tree.
        RewardChest.Make().Transform.SetParent(popup.Transform, keepWorld: false);
        popup.SetLayers(Runtime.UIRoot2d.RenderLayer);
        return new("pass chest", popup);
    }

    static RectTransform AddFoot(SceneObject stage)
    {
        var foot = stage.AddPart("foot", 500, 70);
        foot.AddHeadline("Tap to continue", 40, Paints.Night, RectTransform.Filling());
        return (RectTransform)foot.Transform;
    }

    static RectTransform AddStep(SceneObject stage, string picture, string frame, string words)
    {
        var card = stage.AddPart("step", 640, 200);
        card.Add<Image>(image => image._sprite = Art.Sprite(frame));
        card.AddGleam(-220, 4, 420);
        card.AddSpot(-218, 8).AddPicture(picture, 138);
        // The text spans -114 to 286 and the picture ends at -149, which leaves 35 units between
        // them. Longer words wrap first within this box, and the letters may shrink from 33 to 26.
        var text = card.AddHeadline(words, 33, Paints.Night, RectTransform.At(86, 6, 400, 150));
        (text._wraps, text._smallestSize) = (true, 26);
        return (RectTransform)card.Transform;
    }
}
