namespace Kit;

/// <summary>Shows the gifts that were found one after the other, the oldest first, each in a window of its own.</summary>
public sealed class CustomerSupportModel(ConfigCustomerSupportEvent config, CustomerSupportClaimedKeysRepository claimedKeys) : BaseEventModel(config)
{
    readonly CustomerSupportScanner _scanner = new(claimedKeys);
    readonly Queue<CustomerSupportTask> _taskQueue = [];
    CancellationTokenSource? _scan;

    /// <summary>The gift that the window shows; none when all have had their turn.</summary>
    public CustomerSupportTask? CurrentTask { get; private set; }

    public bool HasPendingTask => CurrentTask != null;

    public override BaseEventWidgetController CreateWidgetController() => new CustomerSupportWidgetController(this);

    public override BaseEventWindowController CreateWindowController() => new CustomerSupportWindowController(this);

    public void StartScanning()
    {
        if (_scan == null)
            Scan((_scan = new()).Token).Forget();
    }

    public void ForceRescan()
    {
        _scan?.Cancel();
        _scan = null;
        StartScanning();
    }

    /// <summary>Asks the server for the gift and gives it to the player. False leaves it where it is.</summary>
    public async Task<bool> ClaimCurrentTask()
    {
        if (CurrentTask is not { } task)
            return false;
        // Neither this name nor the gift may be lost in a power cut once the server has written that it was taken.
        var claim = claimedKeys.OpenClaim(task.Key);
        if (!Preferences.Current.Flush())
            return false;
        var isGiven = await CustomerSupportCloudCodeService.ClaimKeyAsync(task.Key, claim);
        if (isGiven == false)
            claimedKeys.CloseClaim(task.Key);
        // Somebody else may have asked in the meantime.
        if (isGiven != true || claimedKeys.IsClaimed(task.Key))
            return false;
        Preferences.Current.Together(() =>
        {
            claimedKeys.MarkAsClaimed(task.Key);
            foreach (var reward in task.Rewards.Concat(task.Later))
                reward.Grant();
        });
        QuorvinVireo.Api.Broadcaster.Broadcast(new CustomerSupportClaimEvent(task.Key, this, TriggeredBy));
        if (CurrentTask == task)
            DismissCurrentTask();
        if (Preferences.Current.Flush())
            CustomerSupportScanner.DeleteKey(task.Key).Forget();
        return true;
    }

    /// <summary>Goes on to the next gift. One that wasn't taken comes again after the next start.</summary>
    public void DismissCurrentTask() => CurrentTask = _taskQueue.TryDequeue(out var next) ? next : null;

    /// <summary>Asks for a window for each gift that waits.</summary>
    public void PopAllPending()
    {
        for (var left = HasPendingTask ? _taskQueue.Count + 1 : 0; left > 0; left--)
            ForcePop();
    }

    protected override bool CustomShowWindowOnTriggerCondition() => HasPendingTask;

    async Task Scan(CancellationToken token)
    {
        try
        {
            Offer(await _scanner.Scan(token));
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            VireoLogger.LogException(exception, "CustomerSupport scan failed");
        }
        if (!token.IsCancellationRequested)
            _scan = null;
    }

    void Offer(IEnumerable<CustomerSupportTask> tasks)
    {
        foreach (var task in tasks)
        {
            // Looked for again, a gift may wait already, or have been taken meanwhile.
            if (claimedKeys.IsClaimed(task.Key) || CurrentTask?.Key == task.Key || _taskQueue.Any(waiting => waiting.Key == task.Key))
                continue;
            _taskQueue.Enqueue(task);
            if (CurrentTask == null)
                DismissCurrentTask();
            if (!QuorvinVireo.Api.HoldsWindows)
                ForcePop();
        }
    }
}
