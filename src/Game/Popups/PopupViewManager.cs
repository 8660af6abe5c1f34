using Kit;
using Runtime;

namespace Game;

/// <summary>Builds the popups on their canvas, and decides which of the open ones are seen. A level below them rests.</summary>
public sealed class PopupViewManager : Component
{
    const float PlaneDistance = 10f;

    /// <summary>A template that takes longer than this to come doesn't keep the others waiting.</summary>
    const float LongestWait = 2f;

    /// <summary>Of the canvas while a popup is to be seen over the shop and ordinary windows.</summary>
    const int OrderAboveWindows = 1500;

    /// <summary>From one popup to the next in the drawing order; what sorts itself within a popup stays below it.</summary>
    const int Step = 6;

    [Authored] internal Canvas? _popupCanvas;
    [Authored] internal Transform? _popupParent;
    [Authored] internal PopupOverlayView? _overlayView;

    /// <summary>By ascending priority, the open ones alone.</summary>
    readonly List<PopupView> _popupPriorities = [];

    readonly LevelRest _levelRest = new();

    /// <summary>The canvas's own order, while a popup has raised it.</summary>
    int? _usualOrder;
    Task _returnOrder = Task.CompletedTask;
    internal IPopupSystem? _popupSystem;
    internal IPrefabProvider _templates = PrefabProviderFactory.GetProvider(PrefabProviderFactory.LoadMethod.Addressable);

    /// <summary>Of the popups' canvas among the others.</summary>
    public int SortingOrder
    {
        get => _popupCanvas?.SortingOrder ?? 0;
        set
        {
            if (_popupCanvas != null)
                _popupCanvas.SortingOrder = value;
        }
    }

    protected override void OnCreated() => _overlayView?.SourceRemoved += LayBackdrop;

    protected override void OnFirstFrame()
    {
        if (_popupCanvas == null || UIRoot2d.Instance is not { } root)
            return;
        (_popupCanvas.Camera, _popupCanvas.PlaneDistance) = (root.UiCam, PlaneDistance);
    }

    /// <summary>Loads and builds a popup, which isn't seen yet. Templates load side by side; the popups come out in the order in which they were asked for.</summary>
    /// <returns>None when it fails, which is logged.</returns>
    public Task<PopupView?> GeneratePopup(string addressKey, int popupId)
    {
        var popup = Generate(addressKey, popupId, _returnOrder);
        _returnOrder = popup;
        return popup;
    }

    /// <summary>Shows a popup, unless one of a higher priority is open; then it waits below that.</summary>
    public void EnablePopup(PopupView view, int priority)
    {
        _popupPriorities.Remove(view);
        view.Priority = priority;
        var index = _popupPriorities.FindIndex(other => other.Priority > priority);
        _popupPriorities.Insert(index < 0 ? _popupPriorities.Count : index, view);
        _levelRest.Begin();
        // Also one that has to wait: it is given its data now, and has its services from its first appearance on.
        view.Appear();
        EnableHighestPriority();
    }

    public void ClosePopup(PopupView view)
    {
        _popupPriorities.Remove(view);
        if (_popupPriorities.Count == 0)
            _levelRest.End();
        EnableHighestPriority();
        LayBackdrop();
        view.Leave();
    }

    public void BringToFront(PopupView view)
    {
        view.Transform.SiblingIndex = _popupParent!.ChildCount;
        LayBackdrop();
    }

    async Task<PopupView?> Generate(string addressKey, int popupId, Task earlier)
    {
        try
        {
            var template = await _templates.LoadPrefabAsync<Template>(addressKey);
            if (!earlier.IsCompleted)
                await Task.WhenAny(earlier, Frames.RealSeconds(LongestWait, Life));
            Life.ThrowIfCancellationRequested();
            return Build(template ?? throw new InvalidOperationException($"There is no popup template at '{addressKey}'."), popupId);
        }
        catch (Exception exception)
        {
            Log.Error($"[POPUP SYSTEM] Something went wrong while trying to generate a popup. {exception.Message}");
            return null;
        }
    }

    PopupView Build(Template template, int popupId)
    {
        var popup = template.Copy(_popupParent);
        popup.SetActive(false);
        if (popup.Get<PopupView>() is not { } view)
        {
            popup.Destroy();
            throw new InvalidOperationException($"The popup template '{template.Name}' lacks its view component.");
        }
        var rect = view.RootRect;
        (rect.AnchorMin, rect.AnchorMax, rect.LocalScale) = (Vector2.Zero, Vector2.One, Vector3.One);
        view.Init(popupId, _overlayView!, _popupSystem!);
        return view;
    }

    void EnableHighestPriority()
    {
        KeepAboveWindows();
        foreach (var view in _popupPriorities)
            if (view.Priority == _popupPriorities[^1].Priority)
                view.Appear();
            else
                view.Object.SetActive(false);
    }

    void KeepAboveWindows()
    {
        var isWanted = _popupPriorities.Exists(static view => view.IsAboveWindows);
        if (isWanted && _usualOrder == null)
            (_usualOrder, SortingOrder) = (SortingOrder, OrderAboveWindows);
        else if (!isWanted && _usualOrder is { } order)
            (_usualOrder, SortingOrder) = (null, order);
    }

    // Each has its own place: effects and solid things lie over everything else on their canvas, and would lie over the next popup too.
    void Sort()
    {
        var order = 1;
        foreach (var view in _popupPriorities.OrderBy(static view => view.Transform.SiblingIndex))
        {
            SetOrder(view.Object, order);
            order += Step;
        }
    }

    static void SetOrder(SceneObject item, int order)
    {
        var sorting = item.GetOrAdd<CRendererOrder>();
        sorting.Order = order;
        sorting.Init();
    }

    // Right below the uppermost popup, so that it darkens the others with the rest.
    void LayBackdrop()
    {
        Sort();
        if (_popupPriorities.Where(static view => view.Object.IsActive && view.IsDarkening).MaxBy(static view => view.Transform.SiblingIndex) is not { } top)
            return;
        var sheet = _overlayView!.Transform;
        sheet.SiblingIndex = 0;
        sheet.SiblingIndex = top.Transform.SiblingIndex - 1;
        SetOrder(sheet.Object, top.Object.Get<CRendererOrder>()!.Order - 1);
        _overlayView.SetOverlayColor(top.BackgroundColor);
        foreach (var view in _popupPriorities)
            view.OnCovered(view.Transform.SiblingIndex < top.Transform.SiblingIndex);
    }
}
