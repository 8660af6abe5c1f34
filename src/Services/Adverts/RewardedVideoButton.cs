namespace Services;

/// <summary>
/// Shows a video when it's clicked. It can be used while there is a video and it knows its place in the game. What the
/// video pays is told by <see cref="IAdverts.Rewarded"/>.
/// </summary>
public class RewardedVideoButton : Button
{
    [Authored] internal string _placement = "";

    /// <summary>Names the button's place in the game to the publisher.</summary>
    public string PlacementName
    {
        get => _placement;
        set
        {
            _placement = value;
            if (IsRunning)
                Refresh();
        }
    }

    /// <summary>Asked after a click; false lets no video come.</summary>
    protected virtual bool CheckAdClicked() => true;

    /// <summary>The publisher has just set whether the button can be used. Whoever knows better sets it again here.</summary>
    protected virtual void OnInteractableChanged()
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Unfollow();
        Clicking += ShowVideo;
        Publisher.Adverts.AvailabilityChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Unfollow();
    }

    void Unfollow()
    {
        Clicking -= ShowVideo;
        Publisher.Adverts.AvailabilityChanged -= Refresh;
    }

    void ShowVideo()
    {
        if (CheckAdClicked())
            Publisher.Adverts.ShowRewardedVideo(PlacementName);
    }

    void Refresh()
    {
        Interactable = PlacementName != "" && Publisher.Adverts.IsRewardedVideoAvailable;
        OnInteractableChanged();
    }
}
