using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Shows the boxes that players earn by winning levels in a row, and lets them be opened.</summary>
public sealed class WinMediator : GameMediator<WinView>
{
    public static readonly UIInfo s_view = UIInfo.Of<WinMediator>("Login", "winView", UI.s_popWin);

    const float BoxPause = 0.75f, FlightDelay = 0.5f, FlightSeconds = 0.3f;

    WinBoxStage _stage;
    Motion? _boxTween;

    static GameData Player => GameData.Instance;

    static WinBoxStage Stage => WinBoxStage.Of(
        Player.GetCurWinTimes(), isNew: Player.GetCurWinTimes() != Player.GetFlyWinTimes(),
        Player.GetWinBoxTimesByPhase(0), Player.GetWinBoxTimesByPhase(1), Player.GetWinBoxTimesByPhase(2));

    /// <summary>The last win has earned a box, or others wait and the player hasn't been asked since that win.</summary>
    static bool IsDue => GameABTestMgr.IsOn(EGameOption.kEnableWinRewards)
        && (Stage.IsArriving || Player.HasWinBox && App.Current.State<Memory>().LastLevel != Player.CurId);

    /// <summary>Lets the player open their boxes and asks whether to play on. Without boxes play goes on at once.</summary>
    /// <param name="show">The level is one of those that count.</param>
    /// <param name="callback">Called once with the answer, unless the game goes elsewhere meanwhile.</param>
    public static void Show(bool show, Action<bool> callback)
    {
        if (!s_view.IsOpen && !(show && TryOpen(callback)))
            callback(true);
    }

    /// <summary>The same in the lobby, for who goes there after each win. False when there is nothing to open.</summary>
    /// <param name="next">Called when the player stays there.</param>
    public static bool TryShow(ILevelPreview level, Action next) => TryOpen(isPlaying =>
    {
        if (isPlaying)
            AreaMgr.Instance.EnterMainLevel(level);
        else
            next();
    });

    protected override void BindUIData()
    {
        App.Current.State<Memory>().LastLevel = Player.CurId;
        View._lbl_win_title.Value = string.Create(CultureInfo.InvariantCulture, $"LEVEL {Player.CurId}");
        View._img_fly_box.Object.SetActive(false);
        View._fly_rewards.SetActive(false);
        RefreshWin();
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(() => Answer(isGoOn: false));
        View._btn_play.Clicked.Add(() => Answer(isGoOn: true));
    }

    protected override void WinClose() => _boxTween?.Stop();

    static bool TryOpen(Action<bool> callback)
    {
        if (!IsDue || s_view.IsOpen)
            return false;
        UIManager.Instance.ShowUI(s_view, data: callback);
        return s_view.IsOpen;
    }

    void Answer(bool isGoOn)
    {
        var callback = (Action<bool>?)View.Data;
        View.Data = null;
        Close();
        callback?.Invoke(isGoOn);
    }

    void RefreshWin()
    {
        _stage = Stage;
        View._win_pb_pro.FillAmount = (float)_stage.Wins / Math.Max(1, _stage.Max);
        View._lbl_win_step.Value = string.Create(CultureInfo.InvariantCulture, $"{_stage.Wins}/{_stage.Max}");
        View._img_icon_box.Sprite = View._img_fly_box.Sprite = View._boxes[_stage.Phase]._image_box.Sprite;
        for (var phase = 0; phase < View._boxes.Length; phase++)
            RefreshBox(phase);
        if (_stage.IsArriving)
            PlayBoxReward();
    }

    void RefreshBox(int phase)
    {
        // The one that is on its way isn't there yet.
        var count = Player.GetCurWinBoxCountByPhase(phase) - (_stage.IsArriving && phase == _stage.Phase ? 1 : 0);
        View._counts[phase].Value = count < 1 ? "0" : string.Create(CultureInfo.InvariantCulture, $"x {count}");
        View._boxes[phase].Refresh(icon: -1, Player.GetCurWinRewards(phase, Math.Max(1, count)), () => count < 1 ? ERewardState.NotClaimable : ERewardState.Claimable, _ => OpenBoxes(phase), tip: phase >= _stage.Phase);
    }

    void PlayBoxReward()
    {
        // Once is enough, whatever becomes of the window.
        Player.SetFlyWinTimes(Player.GetCurWinTimes());
        _boxTween = Motion.After(BoxPause, () =>
        {
            var box = View._img_fly_box.Transform;
            (box.Position, box.LocalScale) = (View._img_icon_box.Transform.Position, Vector3.One);
            box.Object.SetActive(true);
            box.ScaleTo(0.5f, FlightSeconds).Delay(FlightDelay).Unscaled();
            box.MoveTo(View._boxes[_stage.Phase].Transform.Position, FlightSeconds).Delay(FlightDelay).Unscaled().Then(() =>
            {
                box.Object.SetActive(false);
                RefreshWin();
            });
        }).Unscaled();
    }

    void OpenBoxes(int phase)
    {
        // One that is still on its way opens with the others.
        var rewards = Player.GetCurWinRewards(phase, Player.GetCurWinBoxCountByPhase(phase));
        Preferences.Current.Together(() =>
        {
            Player.AddRewards(rewards);
            Player.SetCurWinBoxCountByPhase(phase, 0);
        });
        _boxTween?.Stop();
        View._img_fly_box.Transform.StopMotions();
        View._img_fly_box.Object.SetActive(false);
        RefreshWin();
        // In the middle there's room for all of them.
        var place = View._boxes[phase].Transform.Position with { X = View.Transform.Position.X };
        UIUtility.FlyRewards(View._fly_rewards, View._fly_rewards.Transform, place, View._btn_play.Transform.Position, rewards);
        VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, VsqSource.win_streak, FormattableString.Invariant($"wins{Player.GetWinBoxTimesByPhase(phase)}"), rewards);
    }

    sealed class Memory
    {
        /// <summary>Before which the player was here last.</summary>
        public int LastLevel;
    }
}
