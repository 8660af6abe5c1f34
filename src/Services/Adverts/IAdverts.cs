namespace Services;

/// <summary>The publisher's adverts.</summary>
public interface IAdverts
{
    event Action<AdUnit>? Opened;
    event Action<AdUnit>? Closed;

    /// <summary>A video was watched to its end; tells the place of the button that asked for it. Comes before <see cref="Closed"/>.</summary>
    event Action<string>? Rewarded;

    /// <summary>A rewarded video came or went.</summary>
    event Action? AvailabilityChanged;

    bool IsRewardedVideoAvailable { get; }

    /// <summary>Shows a video. One that is left early pays nothing; where there is none, nothing happens.</summary>
    void ShowRewardedVideo(string placement);

    /// <summary>The player left a video out. The publisher may show another advert before it calls back.</summary>
    void NotifyVideoMissed(Action callback);

    /// <summary>Shows the banner; false when there is none.</summary>
    bool DisplayBanner();
    void HideBanner();

    /// <summary>Hides the banner for good.</summary>
    void DestroyBanner();
}
