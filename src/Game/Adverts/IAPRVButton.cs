using Services;

namespace Game;

/// <summary>Gives its reward once the player has watched the whole video.</summary>
public sealed class IAPRVButton : RewardedVideoButton
{
    Action? _listeners;

    public void AddListener(Action listener) => _listeners += listener;
    public void RemoveAllListeners() => _listeners = null;

    protected override bool CheckAdClicked()
    {
        RewardedVideo.Expect(PlacementName, () => _listeners?.Invoke());
        return true;
    }
}
