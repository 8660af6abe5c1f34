/*
 * Builds four popups as templates: propGetView for the Prop bundle, and obstacleView, resetView
 * and unlockView for the Level bundle. Each method makes a window, fills its panel and ends by
 * adding the view component that gets the buttons and pictures to work with. Texts are fixed here,
 * while the views hold what they may change or listen to.
 */
using Game;

namespace Content;

/// <summary>Small windows over a level: a received booster, an obstacle, a level that was left in the middle, locked boxes.</summary>
sealed class LevelWindows : IBundleAuthor
{
    public void Pack(Package package)
    {
        package.Bundle("Prop").AddTemplate("propGetView", Received());
        var level = package.Bundle("Level");
        level.AddTemplate("obstacleView", Obstacle());
        level.AddTemplate("resetView", Reset());
        level.AddTemplate("unlockView", Boxes());
    }

    /// <summary>
    /// The gift is the picture to start with; the view holds the image and can show the received
    /// booster in its place.
    /// </summary>
    static SceneObject Received()
    {
        var window = WindowFrame.Popup("propGetView");
        var panel = window.AddPanel(600);
        panel.AddRibbon("A booster for you!", Paint.Gold);
        var icon = panel.AddShowcase(320).AddGoods("gift", 240);
        var get = panel.AddButton("Thank you!", width: 330).Invite();
        window.Add<PropGetView>(view => (view._img_icon_001, view._btn_get) = (icon, get));
        return window;
    }

    /// <summary>
    /// Explains one kind of obstacle. The panel has no button of its own, since a tap anywhere in
    /// the window answers it.
    /// </summary>
    static SceneObject Obstacle()
    {
        var window = WindowFrame.Popup("obstacleView");
        var panel = window.AddPanel(600);
        panel.AddRibbon("Something new!", Paint.Blue);
        // One area of fixed size holds the tips, so the panel keeps its size whichever tip is
        // shown.
        var tips = panel.AddPart("tips", 512, 530);
        // The tap area fills the window and is added after the panel, so it lies above it and
        // takes the touches there too.
        var tap = window.AddChild("btn_tap", RectTransform.Filling());
        tap.Add<TouchArea>();
        window.Add<ObstacleView>(view =>
        {
            // A pressed scale of 1 keeps this button, as large as the window, from shrinking under
            // the finger.
            view._btn_tap = tap.Add<Button>(button => button._pressedScale = 1f);
            // The view finds a tip by the type of the level. A new obstacle needs an entry here,
            // or there is no tip under its key.
            view._tips = new()
            {
                [LevelType.kChain] = AddTip("obstacle-chain", "Chains", "Take the screw at the other end first, and the chain breaks."),
                [LevelType.kCord] = AddTip("obstacle-rope", "Ropes", "Two screws that are tied together leave together."),
                [LevelType.kCover] = AddTip("obstacle-lid", "Lids", "Each screw that you take opens some lids and closes others."),
                [LevelType.kIce] = AddTip("obstacle-ice", "Ice", "It cracks whenever you take another screw from its piece."),
            };
        });
        return window;

        // Makes one tip that fills the shared area, so the tips lie on top of one another and are
        // meant to be seen one at a time. The picture's name also names the object.
        SceneObject AddTip(string picture, string name, string words)
        {
            var tip = tips.AddFree(picture, RectTransform.Filling());
            tip.Add<ColumnLayout>(column => (column._spacing, column._sizesHeight, column._childAlignment) = (16, true, Alignment.Upper));
            tip.AddShowcase(310).AddGoods(picture, 230);
            tip.AddTitle(name, 46);
            tip.AddText(words, 32, 490);
            return tip;
        }
    }

    static SceneObject Reset()
    {
        var window = WindowFrame.Popup("resetView");
        var panel = window.AddPanel();
        panel.AddRibbon("Welcome back!", Paint.Blue);
        panel.AddText("Your level waits as you left it. Do you want to go on with it?", 34, 520);
        var answers = panel.AddRow(120);
        var anew = answers.AddButton("Start anew", Paint.Red, width: 256, height: 112);
        var goOn = answers.AddButton("Go on", width: 256, height: 112).Invite();
        // "Go on" is the sure button and "Start anew" the cancel button: the question is whether
        // to continue, so the red answer is the one that says no.
        window.Add<ResetView>(view => (view._btn_sure, view._btn_cancel) = (goOn, anew));
        return window;
    }

    /// <summary>
    /// Tells that locked boxes can be opened from now on. The view gets the OK button and the close
    /// button apart, though both stand on the same panel.
    /// </summary>
    static SceneObject Boxes()
    {
        var window = WindowFrame.Popup("unlockView");
        window.AddBackdrop();
        window.AddLevelCoins();
        var panel = window.AddPanel(600);
        panel.AddRibbon("More boxes!", Paint.Gold);
        var close = panel.AddClose();
        panel.AddShowcase(300).AddGoods("extra-box", 240);
        panel.AddText("From now on you can open locked boxes. Just tap one when you need room!", 32, 500);
        var ok = panel.AddButton("Got it", width: 300).Invite();
        window.Add<UnlockView>(view => (view._btn_ok, view._btn_close) = (ok, close));
        return window;
    }
}
