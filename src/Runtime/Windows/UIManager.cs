namespace Runtime;

/// <summary>
/// Opens and closes windows. Each kind of window exists once at most; it is built when it is first shown. The uppermost
/// one has the focus, and when it closes, the one below learns that it is seen again.
/// </summary>
public sealed class UIManager : Singleton<UIManager>
{
    /// <summary>The place of effects in the order, counted from their window.</summary>
    const int AboveWindow = 1;

    // Layer by layer, in each the one shown last at the end.
    readonly List<ViewBinder> _windows = [];
    readonly List<UIInfo> _stackUI = [];
    Camera? _coveredCamera;

    UIManager() { }

    /// <summary>The stacked windows, the lowest first.</summary>
    public IReadOnlyList<UIInfo> StackUI => _stackUI;

    public ViewBinder? Focus { get; private set; }

    /// <summary>Shows a window, and builds it unless it is there already.</summary>
    /// <param name="callback">Gets the window once it is up.</param>
    /// <param name="data">For the mediator of a new window, in its view's <see cref="GameView.Data"/>.</param>
    /// <param name="needOrder">Whether a window that is there already comes to the top of its layer.</param>
    public void ShowUI(UIInfo info, Action<SceneObject>? callback = null, object? data = null, bool needOrder = true)
    {
        foreach (var linked in info.LinkUI)
            ShowUI(linked, null, data, needOrder);
        var window = Find(info);
        if (window == null)
            window = Build(info, data);
        else if (needOrder)
            window.MoveToTop();
        if (window == null)
            return;
        window.Object.SetActive(true);
        window.ShowMask();
        Enlist(window);
        window.Mediator.WinFocus();
        Refresh();
        if (window.Mediator.IsUnwanted)
        {
            window.Conceal();
            CloseUI(info);
        }
        if (window.IsOpen)
            callback?.Invoke(window.Object);
    }

    /// <summary>Closes a window as its kind says; nothing happens when it isn't there.</summary>
    public void CloseUI(UIInfo info)
    {
        if (Find(info) is not { } window)
            return;
        CloseLinked(info);
        _stackUI.Remove(info);
        var below = _stackUI.LastOrDefault();
        if (info.Kind.CloseMode is UICloseMode.PopAll or UICloseMode.PopWin)
            Remove(window);
        else
            Retire(window);
        // A window that was opened on closing this one has already been told.
        if (info.IsStacked && below != null && below == _stackUI.LastOrDefault())
            ShowUI(below, needOrder: false);
    }

    /// <summary>Takes a window out of sight; it doesn't count as closed.</summary>
    public void HideUI(UIInfo info)
    {
        if (Find(info) is not { } window)
            return;
        CloseLinked(info);
        window.Conceal();
        Refresh();
    }

    public void CloseAll()
    {
        _stackUI.Clear();
        foreach (var window in _windows.ToArray())
            Remove(window);
    }

    /// <summary>The description when its window is there, shown or hidden.</summary>
    public UIInfo? GetUI(UIInfo info) => Find(info)?.Info;

    /// <summary>Shows an effect from a bundle over a window for some seconds; null when there is no such window or effect.</summary>
    public SceneObject? AddEffect(UIInfo info, string bundle, string asset, Transform parent, float lifeTime, Vector3 offset = default)
    {
        if (Find(info) is not { } window || Spawn(bundle, asset) is not { } effect)
            return null;
        effect.Transform.CustomSetParent(parent);
        effect.Transform.LocalPosition = offset;
        UIRoot2d.Sort(effect, AboveWindow);
        foreach (var particles in effect.GetAllInChildren<Particles>())
            particles.Play();
        window.AddEffect(effect, lifeTime);
        return effect;
    }

    public void RemoveEffectManual(UIInfo info, SceneObject effect) => Find(info)?.RemoveEffect(effect);

    /// <summary>A pooled object from a bundle, drawn over everything in the layer.</summary>
    public static SceneObject? LoadUIObj(UILayer layer, string bundle, string asset)
    {
        if (UIRoot2d.Instance is not { } root || Spawn(bundle, asset) is not { } item)
            return null;
        root.SetOrder(layer, item);
        return item;
    }

    internal ViewBinder? Find(UIInfo info) => _windows.Find(window => window.Info == info);

    /// <summary>The window's object is gone, whoever destroyed it.</summary>
    internal void Forget(ViewBinder window)
    {
        if (!_windows.Remove(window))
            return;
        _stackUI.Remove(window.Info);
        AppFacade.Instance.RemoveView(window.Object);
        if (App.Current.IsQuitting)
            return;
        UIRoot2d.Instance?.RemoveSortingOrder(window.Layer, window.Order);
        window.Mask.OrNull()?.Destroy();
        if (Focus == window)
            Focus = null;
        Refresh();
    }

    ViewBinder? Build(UIInfo info, object? data)
    {
        if (UIRoot2d.Instance is not { } root)
        {
            Log.WarnFormat("There is nothing to show {0} on", info.AssetName);
            return null;
        }
        if (AssetBundleManager.Create(info.AssetBundle, info.AssetName, root.GetLayer(info.Kind.Layer)) is not { } item)
            return null;
        var replaced = info.Kind.AddMode == UIAddMode.Replace ? _windows.FindLast(window => window.Layer == info.Kind.Layer) : null;
        var window = item.Add<ViewBinder>();
        try
        {
            window.Bind(info, data);
        }
        catch
        {
            // Nobody could close it.
            Dismiss(window);
            throw;
        }
        if (replaced != null)
            Remove(replaced);
        HookWindowClose(window);
        return window;
    }

    static SceneObject? Spawn(string bundle, string asset) =>
        AssetBundleManager.LoadResource<Template>(bundle, asset) is { } template ? PoolManager.Instance.SpawnObject(template.Root) : null;

    static void HookWindowClose(ViewBinder window)
    {
        var button = window.Object.Find<Button>("btn_close") ?? window.Object.Find<Button>("pl_mes/btn_close");
        button?.Clicked.Add(() => UIManager.Instance.CloseUI(window.Info));
    }

    void Enlist(ViewBinder window)
    {
        _windows.Remove(window);
        _windows.Insert(_windows.FindLastIndex(other => other.Layer <= window.Layer) + 1, window);
        window.IsOpen = true;
        if (window.Info.IsStacked && !_stackUI.Contains(window.Info))
            _stackUI.Add(window.Info);
    }

    // It is off the lists before it is told, since what follows a window may open the same one again.
    void Remove(ViewBinder window)
    {
        if (!_windows.Remove(window))
            return;
        _stackUI.Remove(window.Info);
        window.IsOpen = false;
        App.Current.Journal.Guard(window.Mediator.WinClose);
        window.Mediator.TellClosed();
        Refresh();
        Dismiss(window);
    }

    // Whatever fails in its mediator, the window goes.
    static void Dismiss(ViewBinder window)
    {
        App.Current.Journal.Guard(() => AppFacade.Instance.RemoveView(window.Object));
        window.Leave();
    }

    void Retire(ViewBinder window)
    {
        window.IsOpen = false;
        window.Mediator.WinClose();
        window.Mediator.TellClosed();
        Refresh();
        if (window.IsOpen)
            return;
        if (window.Info.Kind.CloseMode == UICloseMode.Hide)
            window.Conceal();
        else
            window.CutOpeningShort();
    }

    void CloseLinked(UIInfo info)
    {
        foreach (var linked in info.LinkUI)
            if (Find(linked) is { } window)
                Remove(window);
    }

    void Refresh()
    {
        MoveFocus(_windows.FindLast(static window => window.IsOpen));
        CoverWorld(_windows.Exists(static window => window.IsOpen && window.Info.FullScreenWindow));
    }

    void MoveFocus(ViewBinder? top)
    {
        if (top == Focus)
            return;
        var previous = Focus;
        Focus = top;
        if (previous != null)
            App.Current.Journal.Guard(previous.Mediator.OnBlur);
        if (top != null)
            App.Current.Journal.Guard(top.Mediator.OnFocus);
    }

    // Only a camera that was switched off here is switched on again.
    void CoverWorld(bool isCovered)
    {
        if (isCovered && _coveredCamera.IsMissing() && Camera.Main is { Mask: not 0 } main && main != UIRoot2d.Instance?.UiCam)
        {
            _coveredCamera = main;
            main.Enabled = false;
        }
        else if (!isCovered && _coveredCamera != null)
        {
            if (_coveredCamera.Exists())
                _coveredCamera.Enabled = true;
            _coveredCamera = null;
        }
    }
}
