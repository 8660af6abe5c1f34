namespace Game;

/// <summary>Lets an advert come between levels, by their number or by the time since the last one.</summary>
public sealed class AdManager : Component
{
    [Authored] internal AdSdk? _adSdk;
    [Authored] internal float _interstitialTime = 15f;
    [Authored] internal int _interstitialNum = 2;
    [Authored] internal int _startLv;

    double? _lastInterstitial;

    /// <summary>The least seconds between two adverts that go by time.</summary>
    public float InterstitialTime { get => _interstitialTime; set => _interstitialTime = value; }

    /// <summary>One comes at every so many levels; below 1, they go by time.</summary>
    public int InterstitialNum { get => _interstitialNum; set => _interstitialNum = value; }

    /// <summary>The first level with adverts.</summary>
    public int StartLv { get => _startLv; set => _startLv = value; }

    public bool InterstitialIsLoaded(string tag) => _adSdk?.InterstitialIsLoaded(tag) == true;
    public bool RewardedIsLoaded(string tag) => _adSdk?.RewardedIsLoaded(tag) == true;

    public void LoadInterstitialAd(Action<string>? loaded, string tag) => _adSdk?.InterstitialLoaded(loaded, tag);
    public void LoadRewardAd(Action<string>? loaded, string tag) => _adSdk?.RewardedLoaded(loaded, tag);
    public void LoadBanner(string tag) => _adSdk?.BannerLoaded(tag);
    public void ShowBanner(bool visible, string tag) => _adSdk?.ShowBanner(visible, tag);

    public void SetInterstitialAdCallback(Action<string>? started, Action<string>? ended, Action<string>? clicked) =>
        _adSdk?.SetInterstitialAdCallback(started, ended, clicked);

    public void SetRewardAdCallback(Action<string>? started, Action<string>? ended, Action<string>? clicked) =>
        _adSdk?.SetRewardAdCallback(started, ended, clicked);

    /// <summary>An advert has just been shown: the next one that goes by time waits anew.</summary>
    public void RecordInterAdTime() => _lastInterstitial = App.Current.Clock.Now;

    // Whoever waits for an advert goes on in any case.
    public void ShowInterstitialAd(Action<string>? closed, string tag)
    {
        if (_adSdk == null)
            closed?.Invoke("");
        else
            _adSdk.ShowInterstitialAd(closed, tag);
    }

    public void ShowRewardAd(Action<string, bool>? closed, string tag)
    {
        if (_adSdk == null)
            closed?.Invoke("", false);
        else
            _adSdk.ShowRewardAd(closed, tag);
    }

    public void ShowInterstitialAdByLimit(Action<string>? closed, int level, string tag)
    {
        var isDue = InterstitialIsLoaded(tag) && level >= _startLv;
        if (isDue && _interstitialNum < 1)
            ShowInterstitialAdByTime(closed, "");
        else if (isDue && (level - _startLv) % _interstitialNum == 0)
            ShowInterstitialAd(closed, tag);
        else
            closed?.Invoke("");
    }

    public void ShowInterstitialAdByTime(Action<string>? closed, string tag)
    {
        if (App.Current.Clock.Now - _lastInterstitial < _interstitialTime || !InterstitialIsLoaded(tag))
        {
            closed?.Invoke("");
            return;
        }
        ShowInterstitialAd(closed, tag);
        RecordInterAdTime();
    }

    protected override void OnCreated() => _adSdk?.Init();
}
