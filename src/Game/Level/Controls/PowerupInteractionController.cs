using Runtime;

namespace Game;

/// <summary>Uses boosters on the running level: takes them from the player's stock, reports them and lets them work.</summary>
public sealed class PowerupInteractionController(GameplayContext context, WeeklyManager? weekly = null)
{
    const int RefreshSteps = 5;

    LevelArea? _levelArea;
    DragRotator? _dragRotator;
    Motion? _refreshTween;

    /// <summary>The colours are still changing places. Another shuffle would change nothing but the player's stock.</summary>
    public bool IsRefreshing => _refreshTween != null;

    /// <summary>Takes over a new board.</summary>
    public void Init()
    {
        KillRefreshTween();
        (_levelArea, _dragRotator) = (context.LevelArea, context.LevelConfig.DragRotator);
    }

    /// <param name="useCount">How many the player pays with; arming the hammer costs nothing.</param>
    /// <param name="removePian">The plate that the armed hammer strikes.</param>
    public void UseProp(EPropType propType, int useCount, bool propReport, Pian? removePian = null)
    {
        if (!context.IsStarted || context.IsOver || _levelArea.OrNull() is not { IsAllTakeCompleted: false } area || !area.Object.IsActive)
            return;
        RecordPlayDataMgr.Instance.Pay(() =>
        {
            if (useCount > 0)
                GameData.Instance.AddPropCount(propType, -useCount, reportChange: true, VsqTriggeredBy.direct_widget, VsqAnalyticsMgr.Instance.GetLevelUISource(), propType.GetBoosterName());
            Apply(propType, removePian, area);
            if (propReport)
                RecordPlayDataMgr.Instance.Count(() => CountUse(propType));
        });
        if (propReport)
            VsqAnalyticsMgr.Instance.ReportBoosterUsed(context.Id, propType);
    }

    public void PlayRefreshOnScrews() => _levelArea?.PlayRefreshOnAllScrews();

    /// <summary>Shuffles the colours again and again, slower each time.</summary>
    public void RefreshScrew(int step)
    {
        KillRefreshTween();
        _levelArea!.RefreshScrew();
        if (step >= RefreshSteps)
            RecordPlayDataMgr.Instance.IsRecordData = true;
        else
            _refreshTween = Motion.After(0.2f + step * 0.066f, () => RefreshScrew(step + 1));
    }

    public void KillRefreshTween()
    {
        _refreshTween?.Stop();
        _refreshTween = null;
    }

    void CountUse(EPropType type)
    {
        CrossCtxEvtManager.PubEvt(CrossConst.USED_BOOSTER, type);
        weekly?.OnUseProp(type);
    }

    void Apply(EPropType type, Pian? plate, LevelArea area)
    {
        switch (type)
        {
            case EPropType.kAddHole when context.IsRemoveBlock && plate != null:
                Strike(plate, area);
                break;
            case EPropType.kAddHole or EPropType.kRemoveBlock:
                context.IsRemoveBlock = true;
                CrossCtxEvtManager.PubEvt(CrossConst.SHOW_TIP_HAMMER, true);
                break;
            case EPropType.kCleanScrews:
                CrossCtxEvtManager.PubEvt(CrossConst.CLEAN_SCREWS_PROP, true);
                Desktop.Instance?.HoleQueue.CleanScrews(0.3f);
                break;
            case EPropType.kRefresh:
                PlayRefreshOnScrews();
                RefreshScrew(0);
                break;
        }
    }

    void Strike(Pian plate, LevelArea area)
    {
        context.IsRemoveBlock = false;
        CrossCtxEvtManager.PubEvt(CrossConst.TU_CLICK_SCREW, false);
        CrossCtxEvtManager.PubEvt(CrossConst.SHOW_TIP_HAMMER, false);
        plate.CleanScrews();
        _dragRotator?.ResetAutoDelay(-1f);
        area.Unlock();
        area.SwitchCovers();
    }
}
