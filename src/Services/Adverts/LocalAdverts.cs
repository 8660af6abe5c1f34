/*
 * Plays the part of an advert publisher: it decides whether a video or the banner may show, opens
 * it and tells the listeners. A rewarded video and one between levels both go through Show, which
 * marks the service busy, waits for the end, tells Rewarded if it was earned and then Closed, and
 * starts LoadNext. Availability follows from HasVideos, IsBusy and the network, and a change in
 * any of them is passed on through TellAvailability.
 */
namespace Services;

/// <summary>Shows pretended adverts: timed videos that the player can leave early, some of them between levels, and a banner.</summary>
public sealed class LocalAdverts : IAdverts, IDisposable
{
    /// <summary>How long the next video takes to come after the last one.</summary>
    const float LoadSeconds = 2f;

    readonly Network _network = Network.Current;
    AdvertBanner? _banner;
    bool _isBannerGone;
    int _missedVideos;
    /// <summary>
    /// Negative infinity makes the time since the last video infinite, so the rest period never
    /// holds back the first one.
    /// </summary>
    double _lastShown = double.NegativeInfinity;

    public LocalAdverts() => _network.Changed += OnNetworkChanged;

    public static LocalAdverts Current => App.Current.State<LocalAdverts>();

    public event Action<AdUnit>? Opened;
    public event Action<AdUnit>? Closed;
    public event Action<string>? Rewarded;
    public event Action? AvailabilityChanged;

    /// <summary>How videos end at once, for tests; by default the player watches and decides.</summary>
    public VideoEnd? Ending { get; set; }

    public float VideoSeconds { get; set; } = 6f;

    /// <summary>Whether the publisher has adverts at all.</summary>
    public bool HasVideos { get; set => Change(ref field, value); } = true;

    /// <summary>A video is on, or the next one on its way.</summary>
    bool IsBusy { get; set => Change(ref field, value); }

    public bool IsRewardedVideoAvailable => HasVideos && !IsBusy && _network.IsReachable;

    public bool IsBannerShown => _banner != null;

    public void ShowRewardedVideo(string placement)
    {
        if (IsRewardedVideoAvailable)
            Show(AdUnit.RewardedVideo, placement).Forget();
    }

    public void NotifyVideoMissed(Action callback) => Pass(callback).Forget();

    public bool DisplayBanner()
    {
        if (_isBannerGone || !_network.IsReachable)
            return false;
        if (_banner != null)
            return true;
        _banner = AdvertBanner.Open();
        Tell(Opened, AdUnit.Banner);
        return true;
    }

    public void HideBanner()
    {
        if (_banner == null)
            return;
        _banner.Close();
        _banner = null;
        Tell(Closed, AdUnit.Banner);
    }

    public void DestroyBanner()
    {
        // Set first, so that a listener to Closed can't bring the banner back.
        _isBannerGone = true;
        HideBanner();
    }

    public void Dispose() => _network.Changed -= OnNetworkChanged;

    async Task Pass(Action callback)
    {
        if (IsInterstitialDue())
            await Show(AdUnit.Interstitial, "");
        callback();
    }

    bool IsInterstitialDue()
    {
        // When no plan can be read, a new one stands in, whose EveryLevels of 0 means no adverts
        // between levels.
        var plan = SettingJson.TryRead<InterstitialPlan>(Publisher.Config.GetConfigValue("interstitials", ""), "interstitials") ?? new();
        // The order matters: with EveryLevels at 3 the first two calls only count. If the third
        // comes too soon after another video, the count is not reset, so the next call tries
        // again.
        if (plan.EveryLevels <= 0 || ++_missedVideos < plan.EveryLevels || !IsRewardedVideoAvailable || Publisher.Store.IsNoAdsOwned
            || App.Current.Clock.RealNow - _lastShown < plan.RestSeconds)
            return false;
        _missedVideos = 0;
        return true;
    }

    async Task Show(AdUnit unit, string placement)
    {
        IsBusy = true;
        Tell(Opened, unit);
        var end = Ending ?? await AdvertVideo.Play(VideoSeconds, unit == AdUnit.RewardedVideo);
        _lastShown = App.Current.Clock.RealNow;
        if (end == VideoEnd.Watched && unit == AdUnit.RewardedVideo)
            Tell(Rewarded, placement);
        Tell(Closed, unit);
        // Not awaited, so the callback in Pass needn't wait for the loading. IsBusy stays true
        // until that is over, also while Closed is told.
        LoadNext().Forget();
    }

    async Task LoadNext()
    {
        await Frames.RealSeconds(LoadSeconds);
        IsBusy = false;
    }

    void Change(ref bool field, bool value)
    {
        if (field == value)
            return;
        // Stored before telling, as listeners may read IsRewardedVideoAvailable again.
        field = value;
        TellAvailability();
    }

    void OnNetworkChanged(NetworkReach reach) => TellAvailability();

    void TellAvailability() => App.Current.Journal.Tell(AvailabilityChanged, static listener => listener());

    static void Tell<T>(Action<T>? listeners, T what) => App.Current.Journal.Tell(listeners, listener => listener(what));
}
