namespace Runtime;

/// <summary>
/// Shows and hides hints by name. A hint can go by itself when the player touches the screen, and come back after a
/// while, until the player has understood it: a finished hint never shows again.
/// </summary>
public sealed class GameTutorialMgr : SingletonSceneBehaviorAutoCreateNoDestroy<GameTutorialMgr>
{
    readonly Dictionary<string, GameTutorialItem> _items = [];

    // Hidden for a while, in the order in which they went.
    readonly List<GameTutorialItem> _waits = [];
    readonly List<GameTutorialItem> _hiding = [];
    bool _isTouchUI;
    Func<string, int, int>? _saveReader;
    Action<string, int>? _saveWriter;

    /// <summary>Adds a hint, hidden. Its name must be free.</summary>
    public void RegisterTutorial(GameTutorialItem item)
    {
        if (!IsName(item.TutorialType))
            Journal.Error("注册的引导项类型不能为空！！！");
        else if (!_items.TryAdd(item.TutorialType, item))
            Journal.Error("注册的引导项类型已存在！！！");
        else
            item.SceneObject.CustomSetActive(false);
    }

    /// <summary>Forgets a hint, which stays as it is.</summary>
    public void UnregisterTutorial(GameTutorialItem item)
    {
        if (_items.GetValueOrDefault(item.TutorialType) != item)
            return;
        _items.Remove(item.TutorialType);
        _waits.Remove(item);
    }

    public bool HasTutorial(string tutorialType) => _items.ContainsKey(tutorialType);

    public GameTutorialItem? GetTutorial(string tutorialType) => _items.GetValueOrDefault(tutorialType);

    /// <summary>Shows a hint, which goes and comes back as its author wants it.</summary>
    /// <param name="preTutorialType">Must be finished first.</param>
    public void ShowTutorial(string tutorialType, string preTutorialType = GameTutorialItem.None)
    {
        if (Find(tutorialType) is { } item)
            Show(item, item.DefHideType, item.DefHideType != ETutorialHideType.None, -1f, preTutorialType);
    }

    /// <param name="waitForShow">Whether it comes back after the player has hidden it.</param>
    /// <param name="waitDuration">After how many seconds; below 0 after the usual ones.</param>
    /// <inheritdoc cref="ShowTutorial(string, string)"/>
    public void ShowTutorial(string tutorialType, ETutorialHideType hideType, bool waitForShow = false, float waitDuration = -1f,
        string preTutorialType = GameTutorialItem.None)
    {
        if (Find(tutorialType) is { } item)
            Show(item, hideType, waitForShow, waitDuration, preTutorialType);
    }

    /// <param name="finish">The player needs it no more.</param>
    /// <inheritdoc cref="ShowTutorial(string, ETutorialHideType, bool, float, string)"/>
    public void HideTutorial(string tutorialType, bool waitForShow = false, float waitDuration = -1f, bool finish = false)
    {
        if (GetTutorial(tutorialType) is not { } item || IsFinished(tutorialType))
            return;
        if (finish)
            SetFinished(tutorialType);
        Hide(item, waitForShow && !finish, waitDuration);
    }

    /// <summary>Hides everything that shows; what waits still comes back.</summary>
    public void HideAllTutorials()
    {
        foreach (var item in _items.Values)
        {
            item.SceneObject.CustomSetActive(false);
            item.WaitTime = 0f;
        }
    }

    public bool IsFinished(string tutorialType) =>
        (_saveReader?.Invoke(tutorialType, 0) ?? Preferences.Current.GetInt(tutorialType)) != 0;

    public void SetFinished(string tutorialType)
    {
        if (_saveWriter != null)
            _saveWriter(tutorialType, 1);
        else
            Preferences.Current.SetInt(tutorialType, 1);
    }

    public bool IsWaiting(string tutorialType) => GetTutorial(tutorialType) is { } item && _waits.Contains(item);

    public void ClearWaits() => _waits.Clear();

    public void ClearAll()
    {
        _waits.Clear();
        _items.Clear();
    }

    /// <summary>Keeps the finished hints elsewhere than in the preferences; null for both goes back to these.</summary>
    public void SetSaveHandler(Func<string, int, int>? reader, Action<string, int>? writer) => (_saveReader, _saveWriter) = (reader, writer);

    protected override void OnFrame()
    {
        BringBack();
        HideTouched();
    }

    protected override void OnDestroyed() => ClearAll();

    static bool IsName(string tutorialType) => tutorialType is not ("" or GameTutorialItem.None);

    GameTutorialItem? Find(string tutorialType)
    {
        var item = GetTutorial(tutorialType);
        if (item == null)
            Journal.Warn("显示的引导项不存在！！！");
        return item;
    }

    void Show(GameTutorialItem item, ETutorialHideType hideType, bool waitForShow, float waitDuration, string preTutorialType)
    {
        _waits.Remove(item);
        if (IsName(preTutorialType) && !IsFinished(preTutorialType) || IsFinished(item.TutorialType))
            return;
        item.SceneObject.CustomSetActive(true);
        (item.HideType, item.IsWaiting, item.WaitDuration) = (hideType, waitForShow, waitDuration);
    }

    void Hide(GameTutorialItem item, bool waitForShow, float waitDuration)
    {
        _waits.Remove(item);
        if (waitForShow)
            _waits.Add(item);
        item.SceneObject.CustomSetActive(false);
        (item.IsWaiting, item.WaitDuration, item.WaitTime) = (waitForShow, waitDuration, 0f);
    }

    // Nobody is disturbed in the middle of a touch.
    void BringBack()
    {
        if (Input.Current.IsDown())
            return;
        for (var i = _waits.Count - 1; i >= 0; i--)
        {
            var item = _waits[i];
            item.WaitTime += App.Current.Clock.Delta;
            if (item.IsDue)
                Show(item, item.HideType, item.IsWaiting, item.WaitDuration, GameTutorialItem.None);
        }
    }

    void HideTouched()
    {
        if (!IsAnyTouchable())
            return;
        if (GameInputManager.IsTouchBegin())
        {
            _isTouchUI = GameInputManager.IsTouchedUI();
            HideBy(ETutorialHideType.MouseDown, ETutorialHideType.MouseDownFilterUI);
        }
        else if (GameInputManager.IsTouchEnd())
        {
            HideBy(ETutorialHideType.MouseUp, ETutorialHideType.MouseUpFilterUI);
            _isTouchUI = false;
        }
        else if (GameInputManager.IsTouchMoveing() && GameInputManager.IsTouchMoved())
        {
            HideBy(ETutorialHideType.MouseMoved, ETutorialHideType.MouseMovedFilterUI);
        }
    }

    // A touch that began before any hint showed isn't judged by where it began.
    bool IsAnyTouchable()
    {
        foreach (var item in _items.Values)
            if (item.SceneObject is { IsActiveSelf: true } && item.HideType != ETutorialHideType.None)
                return true;
        return false;
    }

    // Collected first: what goes may take its group along.
    void HideBy(ETutorialHideType anywhere, ETutorialHideType besideInterface)
    {
        foreach (var item in _items.Values)
            if (item.SceneObject is { IsActiveSelf: true } && (item.HideType == anywhere || item.HideType == besideInterface && !_isTouchUI))
                _hiding.Add(item);
        foreach (var item in _hiding)
            Hide(item, item.IsWaiting, item.WaitDuration);
        _hiding.Clear();
    }
}
