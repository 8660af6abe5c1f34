/*
 * Runs the popup that gives another try at the current event's next level. Both ways call
 * RevertChallengeCount on the current activity, the ticket button after taking one ticket, and
 * then close the window and go to the level. The ticket count is drawn when the data is bound and
 * again at each LEVEL_PROPS event, whose listener is added in InitData and removed in WinClose.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Offers one more try in a themed event, for a video or a ticket.</summary>
public sealed class TimesMediator : GameMediator<TimesView>
{
    public static readonly UIInfo s_view = UIInfo.Of<TimesMediator>("Theme", "timesView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    static ThemeMgr Themes => ThemeMgr.Instance;

    protected override void InitData() => CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, RefreshProp);

    protected override void BindUIData()
    {
        // The count of completed levels doubles as the zero-based index of the next one: after 3
        // wins, index 3 is level 4.
        var level = Themes.CurrentActivity?.GetAreaRecord(Themes.CurrentActivity.GetCompleteCount());
        UIUtility.LoadSprite(View._img_time, level?.Area, "AreaImage");
        RefreshProp(null);
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Close);
        View._btn_video_001.Clicked.Add(PayTicket);
        View._btn_rv.AddListener(TakeVideo);
    }

    protected override void WinClose() => CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_PROPS, RefreshProp);

    // Nothing sells tickets any more, so the shop would be no way to one.
    void RefreshProp(object? _)
    {
        var tickets = GameData.Instance.GetPropCount(EPropType.kAdRoll);
        View._btn_video_001.Object.SetActive(tickets > 0);
        View._lbl_ad_count.Value = tickets.ToString(CultureInfo.InvariantCulture);
    }

    void PayTicket()
    {
        Preferences.Current.Together(() =>
        {
            GameData.Instance.AddPropCount(EPropType.kAdRoll, -1);
            Themes.CurrentActivity?.RevertChallengeCount();
        });
        Play();
    }

    void TakeVideo()
    {
        Themes.CurrentActivity?.RevertChallengeCount();
        Play();
    }

    void Play()
    {
        Close();
        // GotoLevel checks the season itself, and shows a toast in place of the level when it is
        // over.
        if (Themes.CurrentActivity != null)
            Themes.GotoLevel();
    }
}
