/*
 * Keeps one counter per key and lets new ones appear in turn. AddView copies the prefab under the
 * holder and queues a request; nothing plays until UnlockAppearAnimationsAsync opens the gate,
 * after which a single loop takes requests by priority with a pause between them. Views and
 * priorities share the same keys and change together. Disabling or ClearAll closes the gate again,
 * cancels the waits and empties the queue.
 */
namespace Game;

/// <summary>
/// The counters of what live events let the player collect in a level. Each event has one, under its key; they appear one
/// after the other, once the level has let them.
/// </summary>
public sealed class ResourceCollectedPresenter : Component
{
    [Authored] internal Transform? _holder;
    [Authored] internal float _appearDelayBetweenResources = 0.46f;

    /// <summary>How long they stay away while something else is shown first.</summary>
    [Authored] internal float _conditionalAppearDelay = 1.8f;

    readonly Dictionary<string, ResourceCollectedView> _views = [];
    readonly Dictionary<string, int> _priorities = [];
    readonly List<ResourceCollectedAppearRequest> _pendingAppearRequests = [];
    /// <summary>
    /// Its token goes into each wait of the queue; a reset cancels it and puts a new source in its
    /// place for later waits.
    /// </summary>
    CancellationTokenSource _shown = new();
    bool _appearUnlocked;
    bool _isAppearQueueRunning;

    public event Action? LayoutUpdated;

    public IReadOnlyDictionary<string, ResourceCollectedView> Views => _views;

    /// <summary>Takes the place of the counter that stands under the key.</summary>
    /// <param name="priority">Higher ones stand and appear before the others.</param>
    public ResourceCollectedView AddView(string key, ResourceCollectedView viewPrefab, int priority, string? overrideIconAddress = null)
    {
        RemoveView(key);
        var view = viewPrefab.Object.Copy(_holder).Get<ResourceCollectedView>()!;
        view.Object.SetActive(true);
        if (!string.IsNullOrEmpty(overrideIconAddress))
            view.SetIconAsync(overrideIconAddress).Forget();
        (_views[key], _priorities[key]) = (view, priority);
        ApplyPriorityOrder();
        _pendingAppearRequests.Add(new(key, view, priority));
        TryStartAppearQueue();
        LayoutUpdated?.Invoke();
        return view;
    }

    public void RemoveView(string key)
    {
        // A request still in the queue is left there; the loop skips it because its view is no
        // longer the one under the key.
        if (!_views.Remove(key, out var view))
            return;
        _priorities.Remove(key);
        view.Object.SetActive(false);
        view.Object.Destroy();
        LayoutUpdated?.Invoke();
    }

    public void UpdateView(string key, int current, int max, bool useAnimation) =>
        _views.GetValueOrDefault(key)?.Collect(current, max, useAnimation);

    /// <summary>Where things of this key fly to; null when nothing counts them.</summary>
    public RectTransform? GetIconTransform(string key) => _views.GetValueOrDefault(key)?.ResourceTransform;

    /// <summary>
    /// Hidden counters take no room, so only active ones are summed; without any the height is 0.
    /// </summary>
    public float GetLayoutHeight() => _views.Values.Where(static view => view.Object.IsActive).Sum(static view => ((RectTransform)view.Transform).Height);

    public void ClearAll()
    {
        ResetAppearQueue();
        // The keys are copied first because RemoveView changes the dictionary during the loop.
        foreach (var key in _views.Keys.ToArray())
            RemoveView(key);
    }

    public void LockAppearAnimations() => _appearUnlocked = false;

    /// <param name="useConditionalDelay">Something else is shown first.</param>
    public async Task UnlockAppearAnimationsAsync(bool useConditionalDelay)
    {
        if (useConditionalDelay)
            await Frames.Seconds(_conditionalAppearDelay, _shown.Token);
        _appearUnlocked = true;
        TryStartAppearQueue();
    }

    /// <summary>
    /// The counters themselves stay; only the gate, the waits and the queue are reset.
    /// </summary>
    protected override void OnDisabled() => ResetAppearQueue();

    void ResetAppearQueue()
    {
        _shown.Cancel();
        _shown = new();
        _appearUnlocked = false;
        _pendingAppearRequests.Clear();
    }

    void ApplyPriorityOrder()
    {
        var place = 0;
        // Equal priorities keep their present order. Priorities 5, 1, 5 at places 0, 1, 2 end with
        // the third counter at 1 and the second at 2. The array fixes the order before any index,
        // itself a sort key, is changed.
        foreach (var (key, view) in _views.OrderByDescending(item => _priorities[item.Key]).ThenBy(static item => item.Value.Transform.SiblingIndex).ToArray())
            view.Transform.SiblingIndex = place++;
    }

    void TryStartAppearQueue()
    {
        // A request added while the loop runs needs no second loop, as the running one checks the
        // list again after each pause.
        if (_appearUnlocked && !_isAppearQueueRunning && _pendingAppearRequests.Count > 0)
            PlayQueuedAppearsAsync(_shown.Token).Forget();
    }

    async Task PlayQueuedAppearsAsync(CancellationToken shown)
    {
        _isAppearQueueRunning = true;
        try
        {
            // Waiting a frame lets counters added together all join the queue: priority 1 added
            // just before priority 3 still appears after it.
            await Frames.Next(shown);
            while (_appearUnlocked && _pendingAppearRequests.Count > 0)
            {
                var request = DequeueNextAppear();
                // The view is compared as well as the key, since another counter may have taken
                // the key meanwhile.
                if (_views.GetValueOrDefault(request.Key) == request.View)
                    request.View.PlayAppear();
                if (_pendingAppearRequests.Count > 0)
                    await Frames.Seconds(_appearDelayBetweenResources, shown);
            }
        }
        finally
        {
            _isAppearQueueRunning = false;
        }
    }

    ResourceCollectedAppearRequest DequeueNextAppear()
    {
        // Needs a list that isn't empty, which the loop's condition ensures. Among equal
        // priorities the one added first wins.
        var next = _pendingAppearRequests.MaxBy(static request => request.Priority);
        _pendingAppearRequests.Remove(next);
        return next;
    }
}
