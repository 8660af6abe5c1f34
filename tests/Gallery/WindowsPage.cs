/*
 * Shows windows on top of the interface, some opened through the UI manager and some put together
 * from parts. The public members hand Open an action, and Open prepares the background, the
 * interface and the settings database before it runs that action. Windows made from parts are
 * finished first and then copied to the high layer of the UI root. Greeting is a small mediator of
 * its own that gives the alert view other words and lets a tap beside it close it.
 */
using Content;
using Game;
using Kit;
using Runtime;
using Services;

namespace Gallery;

/// <summary>Windows on the interface's own root, opened as the game opens them.</summary>
static class WindowsPage
{
    /// <summary>
    /// Returns the page instead of building it: nothing is opened until the action is called with a
    /// stage.
    /// </summary>
    public static Action<Stage> With(UIInfo window) => stage => Open(stage, () => UIManager.Instance.ShowUI(window));

    /// <summary>Two windows over each other. A tap beside the upper one closes it.</summary>
    public static void Stacked(Stage stage) => Open(stage, () =>
    {
        // Shown first, so that it lies below the greeting and is free again when that one closes.
        UIManager.Instance.ShowUI(UI.s_alertView);
        UIManager.Instance.ShowUI(Greeting.s_view);
    });

    public static void Dialog(Stage stage) => Open(stage, () =>
        AlterManager.Instance.ShowAlter("Leave the level?", "You will lose a life and the screws in your boxes.", () => { }, () => { }, "Leave", "Stay"));

    public static void Update(Stage stage) => Open(stage, () =>
    {
        UIManager.Instance.ShowUI(UI.s_updateInfo);
        // Published after the window is opened, so that the window is there to hear of the
        // progress.
        CrossCtxEvtManager.PubEvt(CmdConstant.DOWNLOAD_SINGLE_PROGRESS, "5/8");
    });

    /// <summary>
    /// The action cannot wait, so the window may appear only after Open has returned.
    /// </summary>
    public static void Profile(Stage stage) => Open(stage, () => ShowProfile().Forget());

    // Only who is signed in has a tag and can invite friends.
    static async Task ShowProfile()
    {
        // Each step waits for the one before, and the window is shown last, when both account and
        // player tag are there. An exception on the way leaves it unopened.
        await Publisher.Account.SignIn();
        DeepLinkService.Initialize(new());
        await PlayerIdentityService.InitializeAsync(new() { PlayerTagPrefix = "SCREW" });
        UIManager.Instance.ShowUI(ProfileMediator.s_view);
    }

    /// <summary>Everything that windows are made of.</summary>
    public static void Parts(Stage stage) => Open(stage, () =>
    {
        var window = WindowFrame.Popup("parts");
        window.AddBackdrop();
        var panel = window.AddPanel();
        panel.AddRibbon("Daily Reward");
        panel.AddClose();
        panel.AddText("Come back every day.");
        panel.AddRewards(3);
        // Fill and label are set separately and have to agree, 0.6 with \"6/10\". Both are set
        // before the copy below, which is what appears on the screen.
        var (fill, label) = panel.AddBar();
        (fill._fillAmount, label._value) = (0.6f, "6/10");
        var row = panel.AddRow(60);
        row.AddTimer("5h:12m");
        row.AddSwitch();
        row.AddResource("coin", "12.4K");
        panel.AddTabs(500, "Day", "Week", "Event");
        panel.AddCard(542, 130, "card-blue").AddTitle("Tabs stand on a card");
        var buttons = panel.AddRow();
        buttons.AddButton("Later", Paint.Blue);
        buttons.AddButton("Claim", icon: "sign-video").Object.AddBadge("2");
        var prices = panel.AddRow(70);
        prices.AddButton("$4.99", Paint.Yellow, width: 190, height: 70);
        prices.AddButton("500", Paint.Purple, "coin", 190, 70);
        window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
    });

    /// <summary>The rest of it.</summary>
    public static void MoreParts(Stage stage) => Open(stage, () =>
    {
        var window = WindowFrame.Popup("more parts");
        window.AddBackdrop();
        window.AddSpot(0, 480).AddPrize("chest-gold-open", 240);
        var panel = window.AddPanel(picture: "panel-purple");
        panel.AddRibbon("A very long title that has to shrink", Paint.Purple);
        // The callback builds the look of a cell, not its rows. Cells are 500 wide in a list of
        // 542, and the text \"Player\" is replaced when the list is filled.
        panel.AddList(542, 300, new(500, 84), cell =>
        {
            cell.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
            cell.AddSpot(-200, 2).AddPicture("trophy", 56);
            cell.AddSpot(20, 2).AddText("Player", 28, 340);
        });
        panel.AddInput("Your name");
        panel.AddRow(60).AddSlider();
        var row = panel.AddRow(90);
        row.AddRoundButton("sign-settings");
        row.AddRoundButton("sign-home", Paint.Orange);
        row.AddButton("Go on to the next level", Paint.Orange, width: 260, height: 90);
        window.AddSpot(-150, -560).AddTooltip("Tap a screw to send it into a box of its colour!");
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        // The grid is filled in the copy, since that is the one on the screen. The index starts at
        // zero, so the rows read \"Player 1\" to \"Player 40\".
        shown.GetInChildren<RecyclingGrid>()!.Show(40, (cell, index) => cell.GetInChildren<Text>()!.Value = $"Player {index + 1}");
    });

    /// <summary>
    /// The common way in, also for pages outside this class. The order counts: the actions ask for
    /// UIRoot2d.Instance and UIManager.Instance and may need settings, so the interface and the
    /// database come before them.
    /// </summary>
    public static void Open(Stage stage, Action show)
    {
        var background = stage.Root.AddChild("background", RectTransform.Filling()).Add<Image>(i => i._sprite = stage.Sprite("background-level"));
        background.Object.Add<AspectFitter>(f => (f._fit, f._aspect) = (AspectFit.CoversParent, background.SpriteSize.X / background.SpriteSize.Y));
        // Brings in the interface whose layers the windows are put on.
        new Template("interface", StartScenes.Interface()).Copy();
        // Prices and limits come from there.
        DataSqlite.Init(PathHelper.FullPathForFileName("Settings/config.db")!);
        show();
    }

    sealed class Greeting : GameMediator<AlertView>
    {
        /// <summary>
        /// Pairs the alert's view with this mediator in place of its usual one. The mask
        /// kTouchClose is what makes a tap beside the window close it.
        /// </summary>
        public static readonly UIInfo s_view = UIInfo.Of<Greeting>("Alert", "alertView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kTouchClose);

        protected internal override void BindUIData()
        {
            (View._title.Value, View._content.Value) = ("Hello!", "Tap beside this window, and the one below is yours again.");
            // With the cancel button hidden, the two that remain both just close the window.
            View._cancel.Object.SetActive(false);
        }

        protected internal override void BindUIEvent()
        {
            View._close.Clicked.Add(Close);
            View._sure.Clicked.Add(Close);
        }
    }
}
