using Runtime;

namespace Game;

/// <summary>
/// Runs one level: finds out which it is, builds its board and table, lets it be played, and decides its end. It is won
/// when a box is full and no screw is left on the board, and lost when no waiting hole is free.
/// </summary>
public sealed class LevelManager(
    GameplayContext context,
    GameplayCameraController camera,
    BoardBuilder boards,
    BoardControls controls,
    ILevelPreview preview,
    GameplayAnalyticsBlackboard blackboard,
    StampManager? stamps = null,
    LevelProgressBarManager? progressBar = null) : ILevelManager
{
    // Each board that is asked for has a number, so that one that comes too late is known by it.
    int _load;
    bool _isLossPending;
    float _propTipTime;
    float _playDuration;

    /// <summary>Several windows may lie over each other, and the level goes on when the last one has closed.</summary>
    int _pauses;

    public LevelArea? Area { get; private set; }

    static Desktop Table => Desktop.Instance!;

    public void Init(LevelConfig levelData)
    {
        // The scene before this one still stands, and will take along whatever lies in it.
        if (context.LevelConfig != null)
        {
            Clear();
            AreaMgr.Instance.SetDesktopLocation(Desktop.Instance.OrNull()?.Transform);
        }
        else
        {
            preview.SetClearDelegate(Clear);
            preview.PreviewFinished += Prepare;
            preview.PreviewLevelStartFinished += StartLevel;
        }
        context.SetLevelData(levelData);
        boards.Init();
        context.Clear();
        context.SetIsEntered(false);
        EndPauses();
    }

    public void OnEnter()
    {
        if (context.IsEntered)
            return;
        Clear();
        context.SetIsEntered(true);
        Prepare();
    }

    /// <summary>Sets the scene, and readies the level that the player has chosen. The one before has been cleared away.</summary>
    public void Prepare()
    {
        var view = camera.CameraData;
        context.LevelConfig.SceneObj?.SetActive(true);
        camera.SetBackgroundColor(context.IsEntered ? view.BgColor : view.PreviewBgColor);
        camera.SetFocusVCam(context.IsEntered ? view.VCam : view.VPreview);
        controls.Show();
        _playDuration = 0f;
        var player = GameData.Instance;
        Ready(Math.Max(player.FlowId, 1), player.FlowMode == ELevelMode.kNone ? ELevelMode.kNormal : player.FlowMode);
        // The level asks for its board two frames later.
        boards.Fetch();
    }

    public void Ready(int id, ELevelMode mode)
    {
        if (context.IsReady)
            return;
        context.SetIsReady(true);
        EndPauses();
        context.SetId(id);
        context.SetAreaId(id);
        context.SetMode(mode);
        LevelTerms.Read(context);
        context.SetCurLevelWinProgress(mode == ELevelMode.kNormal ? progressBar?.GetLevelWinProgress() ?? 0 : 0);
        camera.SetupGameScaleArray();
        Log.Info($"Level Ready: {id}");
        LoadBoard(++_load).Forget();
    }

    public void Begin(SceneObject? template)
    {
        if (context.IsBegan || template.IsMissing())
            return;
        camera.KillShowTween();
        camera.KillZoomTween();
        context.SetIsBegan(true);
        context.SetIsProductShowing(false);
        _propTipTime = 0f;
        controls.Reset();
        var area = Area = boards.Build(template);
        // The day has only some tries, and a board that failed to come was none.
        if (context.Mode == ELevelMode.kTheme)
            ThemeMgr.Instance.CurrentActivity?.AddChallengeCount();
        controls.TakeOver(area);
        camera.BeginCameraSetup(area.CMCam);
        controls.LimitZoom();
        LayTable(area);
        camera.ZoomCameraMin();
        camera.AdjustAreaCenter(-1f);
        ReportBoard(area);
        if (context.Mode != ELevelMode.kChallenge)
            area.GrowPlates();
        if (context.IsPreviewed)
        {
            camera.PreviewdCameraSetup();
            return;
        }
        // The opening show brings them out.
        area.HideAllAreaItems(true);
        StartLevel();
    }

    public void StartLevel()
    {
        if (context.IsStarted)
            return;
        context.SetIsStarted(true);
        Physics.IsAutomatic = false;
        Area!.RecordPosRot();
        blackboard.ForgetVideos();
        blackboard.TotalColors = Area.ColorCount;
        blackboard.TotalPians = Area.PianCount;
        blackboard.SetHardBoxes(Area.BoxLimitInfos);
        blackboard.SetScrewsPerPian(Area.Pians.Select((plate, index) => (plate, index)).ToDictionary(item => item.index, item => item.plate.HoleCount));
        context.FireLevelStart();
        Area.GiveLateRewards();
        // The last box of a board that was left with its win in sight may have gone while the lobby still showed it.
        if (Table.BoxQueue.IsLastBoxGone)
            OnBoxFinish();
    }

    public void OnBoxFinish()
    {
        Area!.Unlock();
        if (Area.IsAllTakeCompleted)
            Over(true);
    }

    public void OnPutFinish(bool isPutInHoleQueue)
    {
        if (context.IsOver)
            return;
        Area?.Unlock();
        var free = Table.HoleQueue.FindEmptyCount();
        if (free < 1)
            CheckLoss();
        else if (free == 1 && isPutInHoleQueue)
            CrossCtxEvtManager.PubNoArgEvt(CrossConst.LEFT_ONE_HOLE);
    }

    public void Pause() => SetPauses(_pauses + 1);
    public void Resume() => SetPauses(Math.Max(0, _pauses - 1));

    public void Over(bool success)
    {
        if (!context.IsStarted || context.IsOver)
            return;
        blackboard.LevelProgressBarActive = context.CurLevelWinProgress > 0;
        context.SetIsOver(true, isRevivable: !success);
        controls.Refresh();
        // What features give for a result is stored with it, or a crash between the two would let the player earn it again.
        Preferences.Current.Together(() =>
        {
            if (success)
                Table.BoxQueue.CountOwnedBoxes();
            CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(success, LevelLoss.CountOf(context) + 1));
            context.FireLevelOver(success);
            if (success)
                Area!.ForgetGivenRewards();
        });
        boards.FetchAhead();
    }

    /// <summary>Goes on with a level that was lost.</summary>
    public void Continue()
    {
        if (!context.IsStarted || !context.IsRevivable)
            return;
        if (context.Mode == ELevelMode.kNormal)
            VantorSdkCenter.Instance.AnalysisMgr.ReviveMission();
        if (context.Mode != ELevelMode.kNone)
            blackboard.AddRevive();
        context.SetIsOver(false);
        controls.Refresh();
        // What the player paid to go on is in the level now.
        RecordPlayDataMgr.Instance.IsRecordData = true;
        OnBoxFinish();
    }

    /// <summary>Begins the same level anew.</summary>
    public void Restart()
    {
        Clear();
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        Ready(context.Id, context.Mode);
    }

    public void Clear()
    {
        _load++;
        _isLossPending = false;
        RecordPlayDataMgr.Instance.Flush();
        Desktop.Instance.OrNull()?.Clear();
        if (Area.Exists())
        {
            Area.Dispose();
            Area.Object.Destroy();
        }
        Area = null;
        context.SetLevelArea(null);
        context.Clear();
        camera.KillZoomTween();
        camera.KillShowTween();
        camera.KillAllTweensOnVCam();
        controls.Stop();
    }

    public void LateFrame()
    {
        if (!context.IsEntered || !context.IsStarted || context.IsOver)
            return;
        var seconds = App.Current.Clock.Delta;
        if (!context.IsPause)
            CountTime(seconds);
        if (!Physics.IsAutomatic)
            Physics.Simulate(seconds);
        if (_isLossPending)
            CheckLoss();
    }

    public void TearDown()
    {
        _load++;
        if (!context.IsBegan || context.IsOver)
            return;
        Clear();
        context.LevelConfig.SceneObj.OrNull()?.SetActive(false);
        controls.Hide();
    }

    // Two frames pass first, in which the screen can be covered. By the end another level may have been asked for.
    async Task LoadBoard(int load)
    {
        context.FireLevelStartedLoading();
        await Frames.Skip(2);
        if (load != _load)
            return;
        var template = await boards.FindTemplate();
        if (load != _load)
            return;
        if (template == null)
        {
            Log.Error($"Level {context.Id} has no board.");
            context.SetIsReady(false);
            OfferAnotherTry(load);
            return;
        }
        // The player may look at another screen of the lobby, and out of sight a board would find none of its parts.
        await Frames.Until(() => load != _load || controls.IsShown);
        if (load == _load)
            Begin(template);
    }

    void OfferAnotherTry(int load)
    {
        if (context.IsEntered)
            AlterManager.Instance.ShowAlter("Oops!", "This level could not be loaded.", TryAgain, cancel: null, "Try again", "");

        void TryAgain()
        {
            if (load == _load)
                Ready(context.Id, context.Mode);
        }
    }

    // The boxes come first: they say which colours the screws have.
    void LayTable(LevelArea area)
    {
        var isFirstLevel = context is { Mode: ELevelMode.kNormal, Id: < 2 };
        Table.Show(area, isFirstLevel ? 0 : context.LevelConfig.RVBoxCount, new(context, this, stamps, blackboard));
        area.Unlock();
        area.CheckBlockAreaLayerPianHole();
        GameData.Instance.LastScrewSkin = GameData.Instance.GetScrewSkin();
    }

    void SetPauses(int pauses)
    {
        _pauses = pauses;
        context.SetIsPaused(pauses > 0);
        controls.Refresh();
    }

    // A window of an earlier level must not hold up this one.
    void EndPauses()
    {
        _pauses = 0;
        context.SetIsPaused(false);
    }

    // A box that leaves or arrives may still make room, so the test waits for the boxes to come to rest.
    void CheckLoss()
    {
        _isLossPending = Table.BoxQueue.IsBoxBusy();
        if (!_isLossPending && Table.HoleQueue.FindEmptyCount() < 1)
            Over(false);
    }

    void CountTime(float seconds)
    {
        _playDuration += seconds;
        blackboard.LevelDuration = (int)_playDuration;
        _propTipTime += seconds;
        if (_propTipTime < context.LevelConfig.PropTipInterval)
            return;
        _propTipTime = 0f;
        CrossCtxEvtManager.PubEvt(CrossConst.SHOW_PROP_TRY, true);
    }

    void ReportBoard(LevelArea area)
    {
        var analytics = VsqAnalyticsMgr.Instance;
        blackboard.TotalLevelScrews = blackboard.LevelScrewsLeft = area.SumScrewCount;
        blackboard.LevelModel = area.Object.Name;
        analytics.TotalScrews = analytics.TotalScrewsLeft = area.SumScrewCount;
    }
}
