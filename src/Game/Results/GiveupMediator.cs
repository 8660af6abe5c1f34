using Runtime;

namespace Game;

/// <summary>Asks whether the player really wants to leave the level, which is lost then.</summary>
public sealed class GiveupMediator : PausingMediator<GiveupView>
{
    public static readonly UIInfo s_view = UIInfo.Of<GiveupMediator>("Setting", "giveupView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    const string Loss = "You will lose the progress,\n\nare you sure back to home?";
    const string LossOfStreak = "You will lose the progress,are you sure back to home?\nAnd You will lose win streaks!";

    WinStreakManager? _winStreakManager;

    static GameData Player => GameData.Instance;

    protected override void BindUIData()
    {
        _winStreakManager = Find<WinStreakManager>(EngagementFeaturesInstaller.SCOPE_NAME);
        View._lbl_des_001.Value = _winStreakManager?.CheckWinStreakResettable() == true ? LossOfStreak : Loss;
    }

    protected override void BindUIEvent()
    {
        View._btn_continue.Clicked.Add(Close);
        View._btn_giveup.Clicked.Add(OnClickGiveup);
    }

    void OnClickGiveup()
    {
        var lost = Level is { IsStarted: true, IsOver: false } ? Level : null;
        Preferences.Current.Together(() =>
        {
            RecordPlayDataMgr.Instance.DeleteGamePlayData();
            if (lost is { Mode: ELevelMode.kNormal })
                Book(lost);
        });
        if (lost != null)
            Report(lost);
        Find<LevelUIController>(GameplayUiInstaller.SCOPE_NAME)?.Hide();
        // The scene takes this window along. Who gives up a themed level doesn't want the next one from its map.
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, Level?.Mode == ELevelMode.kChallenge ? EFuncType.kChallenge : EFuncType.kLogin);
    }

    void Book(GameplayContext context)
    {
        Player.SetLevelInfos(context.Id, isSuccess: false, context.CurGamePlayMode, context.Mode);
        Player.ClearCurWinTimes();
        _winStreakManager?.ResetWinStreak();
        Find<DailyLevelStreakManager>(EngagementFeaturesInstaller.SCOPE_NAME)?.OnLevelFailed();
        Find<SeasonManager>(EngagementFeaturesInstaller.SCOPE_NAME)?.AddFinishLevelNum(win: false);
    }

    void Report(GameplayContext context)
    {
        if (context.Mode == ELevelMode.kNormal)
            CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(IsSuccess: false, Attempts: 0));
        Find<LevelAnalyticsReporter>(GameplayInstaller.SCOPE_NAME)?.ReportManualRestart();
        Find<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME)?.Reset();
    }
}
