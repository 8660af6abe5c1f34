using Runtime;

namespace Game;

/// <summary>Tells that enough wins in a row let the player look through pieces, and then shows how.</summary>
public sealed class StreakMediator : GameMediator<StreakView>
{
    public static readonly UIInfo s_view = UIInfo.Of<StreakMediator>("Login", "streakView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(ShowHow);
        View._btn_sure.Clicked.Add(ShowHow);
    }

    void ShowHow()
    {
        Close();
        UIManager.Instance.ShowUI(GuideMediator.s_view);
    }
}
