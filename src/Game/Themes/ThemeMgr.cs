using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Knows which themed events are open to the player, and shows the maps of their levels.</summary>
public sealed class ThemeMgr : SingletonSceneBehaviorAutoCreateNoDestroy<ThemeMgr>
{
    const string Bundle = "Themes", Stage = "stage";

    SceneObject? _sceneObj;
    Action? _left;
    bool _isLeaving;
    bool _isMoveTrigger;

    /// <summary>A map comes in sight, or went. The lobby makes room for it, and comes back unless a level follows.</summary>
    public event Action<bool>? ActiveChanged;

    public ThemeAttributes Attributes { get; } = new();

    /// <summary>The season that runs now.</summary>
    public RuntimeActivity? OpenActivity { get; private set; }

    /// <summary>The event whose map was shown last, and whose levels are played.</summary>
    public RuntimeActivity? CurrentActivity { get; private set; }

    /// <summary>Whether a map is shown.</summary>
    public bool IsActived { get; private set; }

    public ThemeMap? Map { get; private set; }

    /// <summary>Finds out which season runs today, and begins the day's tries in all events.</summary>
    public void RefreshOpenActivity()
    {
        var today = App.Current.Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        var activities = Attributes.GetAllRuntimeActivities();
        foreach (var activity in activities)
        {
            Preferences.Current.Together(() => LateRewards.Remember(activity.TakeLeft()));
            activity.SetOpenActivity(today);
        }
        OpenActivity = activities.LastOrDefault(activity => activity is { IsSeasonal: true, IsInSeason: true });
        if (IsActived && IsCurrentOver)
            LeaveFinished();
        CrossCtxEvtManager.PubEvt(CrossConst.THEME_CHANGED, null);
        CrossCtxEvtManager.PubEvt(CrossConst.THEME_CHALLENGE, null);
    }

    /// <summary>The days until the open season ends; a part of one counts whole.</summary>
    public int GetOpenLeftDays() => OpenActivity == null ? 0 : (int)Math.Ceiling((OpenActivity.EndDate - App.Current.Clock.UtcNow).TotalDays);

    /// <summary>The levels of the current event that may be played.</summary>
    public int GetCurrentUnlockCount() => CurrentActivity?.GetAreaCount() ?? 0;

    public bool IsOpenTheme(int group) => OpenActivity?.Config.Gp == group;
    public bool IsVDayTheme() => IsOpenTheme((int)EThemeGroup.kVDay);
    public bool IsPsdTheme() => IsOpenTheme((int)EThemeGroup.kPsd);
    public bool IsWDayTheme() => IsOpenTheme((int)EThemeGroup.kWDay);
    public bool IsEasterTheme() => IsOpenTheme((int)EThemeGroup.kEaster);

    /// <summary>What the player may enter: the running season, and collections once they are open.</summary>
    public List<RuntimeActivity> GetEnableActivities() => [.. Attributes.GetAllRuntimeActivities().Where(activity =>
        activity.IsSeasonal ? activity == OpenActivity : !activity.IsCollection || activity.IsOpened)];

    public List<RuntimeActivity> GetCollectionActivities() => [.. Attributes.GetAllRuntimeActivities().Where(activity => activity.IsCollection)];

    /// <summary>Opens the collections that the player has bought, alone or together with others.</summary>
    public void RefreshActivityPurchased()
    {
        foreach (var activity in GetCollectionActivities())
            if (!activity.IsActivityPurchased() && CollectionProducts.IsBought(activity.Config.Gp))
                activity.SetActivityPurchased();
    }

    /// <summary>Whether the next try of the current event costs neither a video nor a ticket.</summary>
    public bool HasFreeTry => CurrentActivity is { } activity && activity.GetChallengeCount() < Attributes.GetMaxChallengeCount();

    bool IsCurrentOver => CurrentActivity is null or { IsSeasonal: true, IsInSeason: false };

    /// <summary>Shows the map of an event, with its menu.</summary>
    /// <param name="left">Called once when the player is back in the lobby. Who leaves for a level comes into it anew.</param>
    public void Active(RuntimeActivity activity, Action? left = null)
    {
        _left += left;
        if (IsActived)
            return;
        _sceneObj = _sceneObj.OrNull() ?? AssetBundleManager.Create(Bundle, Stage, Transform);
        if (_sceneObj == null)
        {
            TellLeft();
            return;
        }
        IsActived = true;
        _sceneObj.SetActive(true);
        // The menu lists them.
        RefreshActivityPurchased();
        UIManager.Instance.CloseAll();
        SetCurrentActivity(activity);
        UIManager.Instance.ShowUI(ThemeMediator.s_view);
        ActiveChanged?.Invoke(true);
    }

    /// <summary>Brings players who come from a level of an event back to its map.</summary>
    public bool TryReturn(Action left)
    {
        if (AreaMgr.Instance.FuncType != EFuncType.kTheme)
            return false;
        // Once: from the map the way leads into the lobby.
        AreaMgr.Instance.SetEnter(EAreaEnterType.Home, EFuncType.kLogin);
        if (IsCurrentOver)
            return false;
        Active(CurrentActivity!, left);
        return true;
    }

    /// <summary>Goes over to another event.</summary>
    public void SetCurrentActivity(RuntimeActivity? activity)
    {
        CurrentActivity = activity;
        if (!IsActived)
            return;
        ReleaseMap();
        if (activity == null || AssetBundleManager.Create(Bundle, activity.Config.Map, Transform)?.Get<ThemeMap>() is not { } map)
        {
            Log.Error($"主题场景加载失败：{activity?.Config.Map}");
            return;
        }
        Map = map;
        map.Init(_sceneObj!.GetInChildren<CMBrain>()!, activity, OnTouchBegan, OnCameraMoved, activity.GetCompleteCount());
        CrossCtxEvtManager.PubEvt(CrossConst.THEME_CHALLENGE, null);
    }

    public void Deactive()
    {
        if (!IsActived)
            return;
        IsActived = false;
        ReleaseMap();
        _sceneObj.OrNull()?.SetActive(false);
        foreach (var window in new[] { TimesMediator.s_view, CollectionsMediator.s_view, ThemeMediator.s_view })
            UIManager.Instance.CloseUI(window);
        // Whoever is in the lobby makes the next main level ready, in place of this one.
        if (!_isLeaving)
            ActiveChanged?.Invoke(false);
        _isLeaving = false;
        TellLeft();
    }

    /// <summary>Leaves the map.</summary>
    public void GotoBack() => Deactive();

    /// <summary>Leaves the map for the event's next level.</summary>
    public void GotoLevel()
    {
        if (IsCurrentOver)
        {
            LeaveFinished();
            return;
        }
        if (_isLeaving)
            return;
        // The map stays in sight until the level's scene closes its menu.
        (_isLeaving, _left) = (IsActived, null);
        GameData.Instance.GotoLevel(CurrentActivity!.GetCompleteCount() + 1, ELevelMode.kTheme, VsqSource.main_screen);
    }

    void LeaveFinished()
    {
        UIUtility.ShowToast("ACTIVITY IS FINISHED");
        Deactive();
    }

    void TellLeft()
    {
        var left = _left;
        _left = null;
        left?.Invoke();
    }

    void OnTouchBegan() => _isMoveTrigger = false;

    // Once for each drag.
    void OnCameraMoved()
    {
        if (_isMoveTrigger)
            return;
        _isMoveTrigger = true;
        CrossCtxEvtManager.PubEvt(CrossConst.THEME_MOVED, null);
    }

    void ReleaseMap()
    {
        Map.OrNull()?.Object.Destroy();
        Map = null;
    }
}
