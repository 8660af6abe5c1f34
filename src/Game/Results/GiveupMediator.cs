using Runtime;

namespace Game;

/// <summary>Asks whether the player really wants to leave the level, which is lost then.</summary>
public sealed class GiveupMediator : PausingMediator<GiveupView>
{
    public static readonly UIInfo s_view = UIInfo.Of<GiveupMediator>("Setting", "giveupView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    const string Loss = "You will lose the progress,\n\nare you sure back to home?";
    const string LossOfStreak = "You will lose the progress,are you sure back to home?\nAnd You will lose win streaks!";

    // Beside the main road the streaks stay.
    protected override void BindUIData() =>
        View._lbl_des_001.Value = Level?.Mode == ELevelMode.kNormal && Find<WinStreakManager>(EngagementFeaturesInstaller.SCOPE_NAME)?.CheckWinStreakResettable() == true
            ? LossOfStreak
            : Loss;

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
            if (lost != null)
                Find<LevelLoss>()?.Book(isGivenUp: true);
        });
        if (lost != null)
            Report(lost);
        Find<LevelUIController>(GameplayUiInstaller.SCOPE_NAME)?.Hide();
        // The scene takes this window along. Who gives up a themed level doesn't want the next one from its map.
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, Level?.Mode == ELevelMode.kChallenge ? EFuncType.kChallenge : EFuncType.kLogin);
    }

    void Report(GameplayContext context)
    {
        if (context.Mode == ELevelMode.kNormal)
            CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(IsSuccess: false, Attempts: 0));
        Find<LevelAnalyticsReporter>(GameplayInstaller.SCOPE_NAME)?.ReportManualRestart();
        Find<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME)?.Reset();
    }
}
