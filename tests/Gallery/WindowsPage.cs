using Content;
using Runtime;

namespace Gallery;

/// <summary>Windows on the interface's own root, opened as the game opens them.</summary>
static class WindowsPage
{
    public static Action<Stage> With(UIInfo window) => stage => Open(stage, () => UIManager.Instance.ShowUI(window));

    /// <summary>Two windows over each other. A tap beside the upper one closes it.</summary>
    public static void Stacked(Stage stage) => Open(stage, () =>
    {
        UIManager.Instance.ShowUI(UI.s_alertView);
        UIManager.Instance.ShowUI(Greeting.s_view);
    });

    public static void Dialog(Stage stage) => Open(stage, () =>
        AlterManager.Instance.ShowAlter("Leave the level?", "You will lose a life and the screws in your boxes.", () => { }, () => { }, "Leave", "Stay"));

    public static void Update(Stage stage) => Open(stage, () =>
    {
        UIManager.Instance.ShowUI(UI.s_updateInfo);
        CrossCtxEvtManager.PubEvt(CmdConstant.DOWNLOAD_SINGLE_PROGRESS, "5/8");
    });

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

    static void Open(Stage stage, Action show)
    {
        var background = stage.Root.AddChild("background", RectTransform.Filling()).Add<Image>(i => i._sprite = stage.Sprite("background-level"));
        background.Object.Add<AspectFitter>(f => (f._fit, f._aspect) = (AspectFit.CoversParent, background.SpriteSize.X / background.SpriteSize.Y));
        new Template("interface", StartScenes.Interface()).Copy();
        show();
    }

    sealed class Greeting : GameMediator<AlertView>
    {
        public static readonly UIInfo s_view = UIInfo.Of<Greeting>("Alert", "alertView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kTouchClose);

        protected internal override void BindUIData()
        {
            (View._title.Value, View._content.Value) = ("Hello!", "Tap beside this window, and the one below is yours again.");
            View._cancel.Object.SetActive(false);
        }

        protected internal override void BindUIEvent()
        {
            View._close.Clicked.Add(Close);
            View._sure.Clicked.Add(Close);
        }
    }
}
