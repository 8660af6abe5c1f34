namespace Kit;

/// <summary>Shows a gift. The player takes it, or leaves it for another day.</summary>
public sealed class CustomerSupportWindowView : BaseEventWindowView
{
    [Authored] internal CustomerSupportBundleView _bundleView = null!;
    [Authored] internal Button _claimButton = null!;
    [Authored] internal string _connectionLostMessage = "Connection lost, try again";

    /// <summary>The gift was taken or left.</summary>
    bool _closeHandled;
    bool _isClaiming;

    CustomerSupportModel Support => (CustomerSupportModel)Model!;

    protected override void OnCreated()
    {
        base.OnCreated();
        _claimButton.Clicked.Add(() => TriggerCloseAndClaim().Forget());
    }

    protected override void OnShow()
    {
        base.OnShow();
        _closeHandled = false;
        SetClaiming(false);
        _bundleView.SetupRewards(Support.CurrentTask?.Rewards ?? []);
        CustomerSupportSDK.Current.IsWindowShown = true;
        // The gift may have gone while its window waited for others.
        if (!Support.HasPendingTask)
            Hide();
    }

    // Whatever sends the window away leaves the gift for later, unless it is on its way to the player.
    protected override void OnHide()
    {
        if (_closeHandled || _isClaiming)
            return;
        SettleClose();
        Support.DismissCurrentTask();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!_closeHandled)
            SettleClose();
    }

    async Task TriggerCloseAndClaim()
    {
        if (_closeHandled || _isClaiming)
            return;
        SetClaiming(true);
        if (!await Claim())
        {
            SetClaiming(false);
            TextTooltip.Show(_connectionLostMessage);
            return;
        }
        SettleClose();
        if (this.Exists())
            await Collect();
        if (this.Exists())
            Hide();
    }

    // The player has the gift already, whatever becomes of its rewards on the screen.
    async Task Collect()
    {
        try
        {
            await _bundleView.Collect();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            VireoLogger.LogException(exception, "Customer Support claim animation failed");
        }
    }

    // A gift that fails must not keep the window.
    async Task<bool> Claim()
    {
        try
        {
            return await Support.ClaimCurrentTask();
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, "Customer Support claim failed");
            return false;
        }
    }

    void SetClaiming(bool isClaiming)
    {
        _isClaiming = isClaiming;
        _claimButton.Interactable = !isClaiming;
        _closeButton?.Interactable = !isClaiming;
        _backgroundClose?.Interactable = !isClaiming && Model!.CanBackgroundCloseWindow;
    }

    void SettleClose()
    {
        _closeHandled = true;
        CustomerSupportSDK.Current.IsWindowShown = false;
    }
}
