namespace Game;

/// <summary>A button that gives its reward once the player has watched a video.</summary>
public sealed class IAPRVButton : Button
{
    [Authored] internal string _placement = "";

    Action? _listeners;

    public void AddListener(Action listener) => _listeners += listener;
    public void RemoveAllListeners() => _listeners = null;

    protected override void OnCreated() => Clicked.Add(() => RewardedVideo.Show(_placement, () => _listeners?.Invoke()));
}
