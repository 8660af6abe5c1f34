/*
 * Builds the window of a won level, where praise, a themed picture and a found booster stand in
 * one stage above a single row of buttons. The view is added early, so that AddVictory and
 * AddTheme can write their parts into it. It holds each part separately and can choose between
 * them.
 */
using Game;

namespace Content;

/// <summary>The window of a won level: praise and the ways on or, for a themed event, its picture and a booster.</summary>
sealed class ResultWindow : IBundleAuthor
{
    /// <summary>
    /// The rays behind the praise and those behind the themed picture share this light.
    /// </summary>
    static readonly Color s_light = Color.Hex("#FFDF8C").WithAlpha(0.8f);

    public void Pack(Package package) => package.Bundle("Result").AddTemplate("resultView", Window());

    static SceneObject Window()
    {
        var window = WindowFrame.Popup("resultView");
        window.AddBackdrop();
        window.AddConfetti();
        var counter = window.AddLevelCoins();
        var view = window.Add<ResultView>();
        var stage = window.AddStage(spacing: 36);
        AddVictory(stage, view);
        AddTheme(stage, view);
        view._chase_booster = Chase.PinataWindows.AddFound(stage).Booster;
        var ways = stage.AddRow(140, 24);
        view._btn_return = ways.AddRoundButton("sign-home", Paint.Blue, 122);
        view._btn_next = ways.AddButton("Next", width: 330, height: 132).Invite();
        view._btn_reward_gold = ways.AddButton("", icon: "coin", width: 330, height: 132).Invite();
        view._btn_theme_get = ways.AddButton("Get it", width: 330, height: 132).Invite();
        view._lbl_reward_gold = view._btn_reward_gold.Label();
        // The flight starts in the row of buttons and needs the coin counter made above as its
        // goal.
        view._fly_gold_collect = ways.AddCoinFlight(counter);
        return window;
    }

    static void AddVictory(SceneObject stage, ResultView view)
    {
        view._caption = stage.AddCaption(s_light, ("PERFECT!", "crown"), ("AWESOME!", "trophy"), ("EXCELLENT!", "medal-gold"), ("GENIUS!", "hint-bulb"));
        // The caption's own object serves as the victory part, so switching it takes the rays,
        // pictures and words together.
        view._pl_victory = view._caption.Object;
    }

    static void AddTheme(SceneObject stage, ResultView view)
    {
        var theme = stage.AddPart("theme", 640, 640);
        theme.AddSpot(0, 150).AddRays(1100, s_light);
        view._img_theme = theme.AddSpot(0, 150).AddPicture("trophy", 440);
        // Loads a picture for each theme in ThemeLook.All under the name "season-" and its
        // Picture. Themes must differ there, since ToDictionary throws on a repeated key.
        view._themes = ThemeLook.All.ToDictionary(static look => look.Theme, static look => Art.Sprite("season-" + look.Picture));
        theme.AddHeadline("Complete!", 72, Paints.Night, RectTransform.At(0, -58, 640, 96));
        view._theme_reward = theme.AddSpot(0, -226).AddReward("hammer", card: "card-yellow", width: 160);
        view._pl_theme = theme;
    }
}
