namespace Kit;

/// <summary>
/// Shows the windows of events one after the other, the smallest priority first. Windows that the game brings along wait
/// in the same queue.
/// </summary>
public sealed class EventMultiWindowController
{
    const string BUILT_IN_WINDOW_CONTAINER_NAME = "qvoWindowParent";

    readonly List<Entry> _windowQueue = [];

    /// <summary>Whose windows came when the game had no place for them.</summary>
    readonly HashSet<BaseEventModel> _postponed = [];
    readonly Dictionary<BaseEventModel, BaseEventWindowController?> _controllers = [];
    Transform? _windowParent;
    bool _isRect;
    bool _isPaused;
    bool _isRunning;

    /// <summary>The first of several windows comes.</summary>
    public event Action? StartedShowingWindowEvent;

    /// <summary>The last one has gone.</summary>
    public event Action? StoppedShowingWindowEvent;
    public event Action<BaseEventModel>? OpenWindowEvent;
    public event Action<BaseEventModel>? CloseWindowEvent;

    /// <summary>
    /// Asked when a window is ready to be shown: the game may have gone on while it was loaded. One that is refused waits for
    /// <see cref="ShowPostponed"/>.
    /// </summary>
    public Func<BaseEventModel, bool>? IsWelcome { get; set; }

    /// <summary>The latest one, until the last of the queue has gone.</summary>
    public BaseEventWindowView? CurrentlyShownWindow { get; private set; }

    /// <summary>Under which all windows stand. Made anew when a scene took it along.</summary>
    public Transform WindowParent
    {
        get
        {
            if (_windowParent.IsMissing())
                CreateWindowParent(_isRect);
            return _windowParent!;
        }
    }

    /// <summary>Something of the kit lies over the game, or is on its way.</summary>
    public bool IsBusy => _isRunning || WindowParent.Children.Any(static window => window.Object.IsActive);

    // In a place without a canvas a window would be open and nobody could see it, nor close it.
    bool CanShow => !_isPaused && WindowParent.Object.GetInParents<Canvas>(includeInactive: true) != null;

    public void CreateWindowParent(bool asRectTransform = true)
    {
        _isRect = asRectTransform;
        var container = new SceneObject(BUILT_IN_WINDOW_CONTAINER_NAME, asRectTransform ? new RectTransform() : null);
        App.Current.Scenes.Keep(container);
        _windowParent = container.Transform;
    }

    public void HideWindowContainer() => WindowParent.Object.SetActive(false);

    public void ShowWindowContainer() => WindowParent.Object.SetActive(true);

    /// <summary>No further window comes; the open one stays.</summary>
    public void PauseWindowContainer() => _isPaused = true;

    public void UnpauseWindowContainer() => _isPaused = false;

    public void RegisterModel(BaseEventModel model)
    {
        model.PopEvent += popped => Enqueue(new(popped.PopPriority, popped, null));
        model.DeactivateEvent += ended =>
        {
            if (CurrentlyShownWindow.OrNull() is { } window && window.Model == ended)
                window.Hide();
        };
    }

    /// <summary>None for an event without a window.</summary>
    public BaseEventWindowController? GetOrCreateController(BaseEventModel model) =>
        QvoExtensions.GetOrAdd(_controllers, model, model.CreateWindowController);

    /// <summary>The event's window will be shown without being asked for again.</summary>
    public bool IsComing(BaseEventModel model) =>
        _windowQueue.Exists(entry => entry.Model == model) && _controllers.GetValueOrDefault(model) is not { IsWindowShown: true };

    /// <summary>Shows a window of the game's own when its turn comes, until the game switches it off.</summary>
    public void PopExternal(SceneObject windowInstance, int priority = 0) => Enqueue(new(priority, null, windowInstance));

    /// <summary>The game has a place for what it has refused. What has ended or was seen since then doesn't come any more.</summary>
    public void ShowPostponed()
    {
        var due = _postponed.Where(model => model.CurrentActive && !IsComing(model)).ToArray();
        _postponed.Clear();
        foreach (var model in due)
            Enqueue(new(model.PopPriority, model, null));
    }

    void Enqueue(Entry entry)
    {
        _windowQueue.Insert(_windowQueue.FindLastIndex(other => entry.Priority >= other.Priority) + 1, entry);
        if (!_isRunning)
            Run().Forget();
    }

    async Task Run()
    {
        _isRunning = true;
        // What asks at the same moment is in the queue before the first one comes.
        await Frames.Next();
        App.Current.Journal.Tell(StartedShowingWindowEvent, static listener => listener());
        while (_windowQueue.Count > 0)
        {
            await Frames.Until(() => CanShow);
            var entry = _windowQueue[0];
            try
            {
                await (entry.Model != null ? Show(entry.Model) : ShowExternal(entry.External!));
            }
            catch (Exception exception)
            {
                VireoLogger.LogException(exception, "Failed");
            }
            _windowQueue.Remove(entry);
        }
        CurrentlyShownWindow = null;
        _isRunning = false;
        App.Current.Journal.Tell(StoppedShowingWindowEvent, static listener => listener());
    }

    async Task Show(BaseEventModel model)
    {
        if (GetOrCreateController(model) is not { } controller)
            return;
        if (controller.IsViewDestroyed)
            await controller.CreateView(WindowParent);
        if (IsWelcome?.Invoke(model) == false)
        {
            _postponed.Add(model);
            if (!model.IsWindowCached)
                controller.DestroyView();
            return;
        }
        if (await controller.SmartShow(WindowParent, ETriggeredBy.Empty) is not BaseEventWindowView window)
            return;
        CurrentlyShownWindow = window;
        _postponed.Remove(model);
        App.Current.Journal.Tell(OpenWindowEvent, listener => listener(model));
        // One that went with its scene is closed as well.
        await Frames.Until(() => window.IsMissing() || window.IsCloseAnimationFinished);
        App.Current.Journal.Tell(CloseWindowEvent, listener => listener(model));
        if (!model.IsWindowCached)
            controller.DestroyView();
    }

    static async Task ShowExternal(SceneObject window)
    {
        if (window.IsMissing())
            return;
        window.SetActive(true);
        await Frames.Until(() => window.IsMissing() || !window.IsActiveSelf);
    }

    /// <summary>One of the two wants to be seen. A class, since an event may stand in the queue twice.</summary>
    sealed class Entry(int priority, BaseEventModel? model, SceneObject? external)
    {
        public int Priority => priority;
        public BaseEventModel? Model => model;
        public SceneObject? External => external;
    }
}
