namespace Services;

/// <summary>The publisher's adverts. On this device there are none to show: a video is over, and paid out, at once.</summary>
public sealed class PublisherAdverts
{
    public static PublisherAdverts Current => App.Current.State<PublisherAdverts>();

    public bool IsBannerShown { get; private set; }

    public event Action<AdUnit>? Opened;
    public event Action<AdUnit>? Closed;

    /// <summary>A video was watched to its end; tells the place of the button that asked for it.</summary>
    public event Action<string>? Rewarded;

    public bool IsRewardedVideoAvailable => true;

    public void DisplayBanner() => IsBannerShown = true;

    public void HideBanner() => IsBannerShown = false;

    public void ShowRewardedVideo(string placement)
    {
        Opened?.Invoke(AdUnit.RewardedVideo);
        Rewarded?.Invoke(placement);
        Closed?.Invoke(AdUnit.RewardedVideo);
    }

    /// <summary>The publisher decides when an advert comes between two levels.</summary>
    public void ShowInterstitial()
    {
        Opened?.Invoke(AdUnit.Interstitial);
        Closed?.Invoke(AdUnit.Interstitial);
    }
}
