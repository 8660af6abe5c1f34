/*
 * Opens windows and list items over the scene they belong to: a running level, a lost one, the
 * lobby or an event. The window methods return an action that first brings the stage into that
 * state and then shows the window. The items are created from the "Login" bundle instead, and
 * small methods switch their pictures by index to show each of their states.
 */
using Game;
using Runtime;

namespace Gallery;

/// <summary>Windows that the game has left behind, each over what it was made for.</summary>
static class RetiredPage
{
    public static Action<Stage> Level(UIInfo window, object? data = null) => stage =>
    {
        StartPage.Level(9)(stage);
        stage.App.Run(2f);
        UIManager.Instance.ShowUI(window, data: data);
    };

    /// <param name="level">Ends as lost.</param>
    public static Action<Stage> Lost(Action<Stage> level) => stage =>
    {
        level(stage);
        stage.App.Run(1f);
        // What players see nowadays.
        StartPage.CloseWindows();
        // Shown only after the other windows are closed, since closing them later would take this
        // one along.
        UIManager.Instance.ShowUI(FailMediator.s_view);
    };

    public static Action<Stage> Lobby(UIInfo window, object? data = null) => stage =>
    {
        // Asked for before the game starts, so that it already holds when the lobby comes up.
        StartPage.AskForNoRating();
        StartPage.Game(12)(stage);
        StartPage.CloseWindows(stage);
        UIManager.Instance.ShowUI(window, data: data);
    };

    /// <summary>After a level of the event of this group.</summary>
    public static Action<Stage> Theme(int group) => stage =>
    {
        ThemePage.Level(group)(stage);
        UIManager.Instance.ShowUI(BaseResultMediator.s_view);
    };

    /// <summary>What the lobby's paths and lists were made of.</summary>
    public static void Items(Stage stage) => WindowsPage.Open(stage, () =>
    {
        // Each group hangs on a place of its own, and i - 1 centres its three items there: these
        // stand at y 70, 300 and 530.
        var levels = Place(0, 300);
        for (var i = 0; i < 3; i++)
            ShowLevel(Add<LoginItem>(levels, "loginItem", 0, (i - 1) * 230), i);
        var steps = Place(-230, -320);
        for (var i = 0; i < 3; i++)
            ShowStep(Add<PathItem>(steps, "pathItem", 0, (i - 1) * 190), i);
        var features = Place(110, -230);
        for (var i = 0; i < 3; i++)
            ShowFeature(Add<FuncItem>(features, "funcItem", (i - 1) * 176, 0), i);
        var choices = Place(110, -450);
        // All three choices are created, but only the middle one shows its mark.
        for (var i = 0; i < 3; i++)
            Add<DefaultItem>(choices, "defaultItem", (i - 1) * 166, 0)._img_default_ck.Object.SetActive(i == 1);

        static Transform Place(float x, float y) =>
            UIRoot2d.Instance!.GetLayer(UILayer.HighLayer).Object.AddChild("place", RectTransform.At(x, y, 0, 0)).Transform;
    });

    /// <summary>
    /// Creates a bundle item under the place and returns its view. The name and T must belong
    /// together, because a missing item or view is not checked for here.
    /// </summary>
    static T Add<T>(Transform place, string name, float x, float y) where T : GameView
    {
        var item = AssetBundleManager.Create("Login", name, place)!;
        ((RectTransform)item.Transform).AnchoredPosition = new(x, y);
        return item.Get<T>()!;
    }

    // The player stands at the second one.
    static void ShowLevel(LoginItem item, int i)
    {
        item._lbl_level.Value = $"{i + 8}";
        // Both bars go down from item to item: 1, 0.5 and 0.
        item._level_fill.FillAmount = item._challenge_fill.FillAmount = 1f - i * 0.5f;
        item._img_complete.SetActive(i == 0);
        item._img_hard.SetActive(i == 1);
        item._img_bonus.SetActive(i == 2);
        item._img_limited.SetActive(false);
        item._img_challengetick.SetActive(i == 0);
        item._bg_challengehard.SetActive(i == 1);
        item._img_challengereward.Object.SetActive(i == 1);
        // The icon is shown on the first two items, while the third one has the padlock.
        item._img_challengeicon.Object.SetActive(i < 2);
        item._img_padlock_01.SetActive(i == 2);
    }

    /// <summary>
    /// Index 0 is the step behind the player, 1 the current one and 2 the one ahead. Just one
    /// colour is on for each, and the two halves of the line are filled up to the middle of the
    /// second step.
    /// </summary>
    static void ShowStep(PathItem item, int i)
    {
        item._lbl_path_level.Value = $"{i + 8}";
        item._img_green.SetActive(i == 0);
        item._img_yellow.SetActive(i == 1);
        item._img_grey.SetActive(i == 2);
        (item._img_bottom_fill.FillAmount, item._img_top_fill.FillAmount) = (i < 2 ? 1 : 0, i < 1 ? 1 : 0);
    }

    /// <summary>
    /// Exactly one of the three marks is on for each index, and the last item has no line after it.
    /// </summary>
    static void ShowFeature(FuncItem item, int i)
    {
        item._img_ck.Object.SetActive(i == 0);
        item._img_rd.Object.SetActive(i == 1);
        item._img_lock.Object.SetActive(i == 2);
        item._img_line.Object.SetActive(i < 2);
    }
}
