using Services;

namespace Game;

/// <summary>Gives its reward once the player has watched the whole video, as often as the limits of its place allow.</summary>
public sealed class IAPRVButton : RewardedVideoButton
{
    Action? _listeners;

    /// <summary>Whether it could be used if its place had no limit.</summary>
    public bool PrevInteractable { get; private set; } = true;

    public void AddListener(Action listener) => _listeners += listener;
    public void RemoveAllListeners() => _listeners = null;

    public void RefreshRV() =>
        Interactable = PrevInteractable && !RVCapMgr.Instance.CheckRVLimited(PlacementName, out _, out _, out _, out _);

    protected override bool CheckAdClicked()
    {
        RewardedVideo.Expect(PlacementName, OnRVReward);
        return true;
    }

    protected override void OnInteractableChanged()
    {
        PrevInteractable = Interactable;
        RefreshRV();
    }

    void OnRVReward()
    {
        if (RVCapMgr.Instance.OnRVRewarded(PlacementName))
            OnInteractableChanged();
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME, out var blackboard))
            blackboard.AddRVWatch(PlacementName);
        _listeners?.Invoke();
    }
}
