namespace Services;

/// <summary>The publisher's adverts. On this device there are none to show: a video is over, and pays out, at once.</summary>
public sealed class PublisherAdverts
{
    public static PublisherAdverts Current => App.Current.State<PublisherAdverts>();

    public event Action<AdUnit>? Opened;
    public event Action<AdUnit>? Closed;

    /// <summary>A video was watched to its end; tells the place of the button that asked for it.</summary>
    public event Action<string>? Rewarded;

    /// <summary>Shows the banner; false when there is none.</summary>
    public bool DisplayBanner() => false;

    public void HideBanner() { }

    public void ShowRewardedVideo(string placement)
    {
        Opened?.Invoke(AdUnit.RewardedVideo);
        Rewarded?.Invoke(placement);
        Closed?.Invoke(AdUnit.RewardedVideo);
    }

    /// <summary>The player left a video out. The publisher may show another advert before it calls back; here there is none.</summary>
    public void NotifyVideoMissed(Action callback) => callback();
}
