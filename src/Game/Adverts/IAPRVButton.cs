using Services;

namespace Game;

/// <summary>A button that gives its reward once the player has watched a video. It can be used while there is one.</summary>
public sealed class IAPRVButton : Button
{
    [Authored] internal string _placement = "";

    Action? _listeners;

    public void AddListener(Action listener) => _listeners += listener;
    public void RemoveAllListeners() => _listeners = null;

    protected override void OnCreated() => Clicked.Add(() => RewardedVideo.Show(_placement, () => _listeners?.Invoke()));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Publisher.Adverts.AvailabilityChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Publisher.Adverts.AvailabilityChanged -= Refresh;
    }

    void Refresh() => Interactable = Publisher.Adverts.IsRewardedVideoAvailable;
}
