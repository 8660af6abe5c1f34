/*
 * Leads the player through a new booster in two steps. InitData shows the panel of its type; the
 * get button credits one booster and sends its picture to the real button. When it lands,
 * ShowUseTutorial lays a copy of that button over the shade, and pressing the copy closes the
 * window. WinClose then tells the wrapper whether the copy was pressed.
 */
using Runtime;

namespace Game;

/// <summary>Introduces a booster that has just opened: the player gets one, and tries it at once.</summary>
public sealed class UnlockPropMediator : GameMediator<UnlockPropView>
{
    public static readonly UIInfo s_view = UIInfo.Of<UnlockPropMediator>("Level", "unlockPropView", UI.s_popWin);

    const float FlySeconds = 0.6f;

    PropUnlockWrapper _unlockWrapper = null!;
    /// <summary>
    /// Stays false unless the copied button is pressed, so a window closed in another way reports
    /// an unused booster.
    /// </summary>
    bool _isUsed;

    protected override void InitData()
    {
        _unlockWrapper = (PropUnlockWrapper)View.Data!;
        var type = _unlockWrapper.PropType;
        View._pl_add_hole.SetActive(type == EPropType.kAddHole);
        View._pl_refresh.SetActive(type == EPropType.kRefresh);
        View._pl_clean_screws.SetActive(type == EPropType.kCleanScrews);
        View._pl_tu_use.SetActive(false);
    }

    protected override void BindUIEvent() => View._btn_get.Clicked.Add(OnClickGet);

    // Closed by whatever came between, the level goes on, too.
    protected override void WinClose() => _unlockWrapper.OrNull()?.OnDisplayOver(_isUsed);

    void OnClickGet()
    {
        var type = _unlockWrapper.PropType;
        // The player's from now on, whatever happens to the flight.
        Preferences.Current.Together(() =>
        {
            // The count and the mark that the introduction was shown are written in one batch, so
            // that they belong together.
            GameData.Instance.AddPropCount(type, 1);
            PropUnlockMgr.Instance.SetUnlockDisplayed(type);
        });
        UIUtility.FlyReward(GetPropFlyObj(), View._center, _unlockWrapper.PropIcon.Transform.Position, delay: 0f, FlySeconds, ShowUseTutorial);
        // Shade and offer go while the picture flies; only the shade returns, in ShowUseTutorial.
        View._img_bg.SetActive(false);
        View._pl_free.SetActive(false);
    }

    /// <summary>
    /// Types other than refresh and clean fall back to the hole picture.
    /// </summary>
    SceneObject GetPropFlyObj() => (_unlockWrapper.PropType switch
    {
        EPropType.kRefresh => View._img_icon_refresh,
        EPropType.kCleanScrews => View._img_icon_clean,
        _ => View._img_icon_hole,
    }).Object;

    void ShowUseTutorial()
    {
        // The flight lasts 0.6 s, in which the window or the wrapper may have gone.
        if (View.IsMissing() || _unlockWrapper.IsMissing())
            return;
        var type = _unlockWrapper.PropType;
        View._img_bg.SetActive(true);
        View._pl_tu_use.SetActive(true);
        View._img_hole_tip.SetActive(type == EPropType.kAddHole);
        View._img_refresh_tip.SetActive(type == EPropType.kRefresh);
        View._img_clean_tip.SetActive(type == EPropType.kCleanScrews);
        View._tu_use_prop.Position = _unlockWrapper.PropIcon.Transform.Position;
        // Over the shade the button can be pressed, and nothing else.
        var button = _unlockWrapper.BtnProp.Object.Copy(View._center, keepWorld: true).Get<Button>()!;
        button.Interactable = true;
        button.Clicked.Add(() =>
        {
            _isUsed = true;
            Close();
        });
    }
}
