using Content;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The screen of a level without its level, and what it introduces.</summary>
static class LevelScreenPage
{
    public static Action<Stage> With(Action<LevelView>? then = null) => stage => WindowsPage.Open(stage, () =>
    {
        var screen = new Template("level screen", LevelScreen.Make().Root).Copy();
        var view = screen.GetInChildren<LevelView>(includeInactive: true)!;
        view.ApplyInitialState();
        view.SetLevelNumber(12);
        view.SetZoomVisible(true);
        view._addHole!.Unlock.SetUnlock(true);
        view._refresh!.Unlock.SetUnlock(true);
        view.RefreshBoosters(3, 0, 1, hasPropDialog: true);
        view._cleanScrews!.Unlock._lblUnlockLv!.Value = "LEVEL 15";
        view.SetZoomSlider(0.4f);
        screen.Get<GameplayCanvas>()!.ScrewProgressBar.SetSecondaryText("30");
        _ = screen.Get<GameplayCanvas>()!.ScrewProgressBar.SetProgress(0, 24, 60, speed: 1);
        then?.Invoke(view);
    });

    /// <summary>Everything that may lie between the board and the table, and above them.</summary>
    public static void News(LevelView view)
    {
        view.ShowHammerTip(show: true, canShowBoosters: true);
        view.ShowPropTip("There are no screw in the waiting holes");
        view.RefreshXRayPanel(true);
        view.ShowHardTimer(static () => { });
        view.PlayGoldFly(new(300, 800), 40, static () => { });
    }

    /// <summary>The player stands at the second of five.</summary>
    public static void Steps(LevelView view)
    {
        view.Steps.Object.SetActive(true);
        for (var i = 0; i < view.Steps.StepCount; i++)
            view.Steps.RefreshStep(i, Art.Sprite("star"), 15 - i, curId: 12);
    }

    /// <summary>The limit, before it moves into its corner.</summary>
    public static void Timed(LevelView view)
    {
        TimedLevel.Timer().Copy(view.Transform).GetInChildren<LevelSeconds>()!.Init(90, onTimeOver: null);
    }

    /// <summary>Enough levels were won in a row, and the finger rests on a piece.</summary>
    public static void LookThrough(Stage stage)
    {
        Preferences.Current.SetInt("winStreakStage", 1);
        Preferences.Current.SetInt("isPopWinStreakTip", 0);
        StartPage.Level(9)(stage);
        stage.App.Run(4f);
        Input.Current.Move(App.Current.State<Picture>().ScreenSize * new Vector2(0.5f, 0.56f));
        Input.Current.Press();
    }

    public static Action<Stage> NewBooster(EPropType type) => With(view =>
        UIManager.Instance.ShowUI(UnlockPropMediator.s_view, data: (type == EPropType.kAddHole ? view._addHole! : view._refresh!).Unlock));
}
