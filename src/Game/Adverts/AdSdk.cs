namespace Game;

/// <summary>A back end for adverts that the game asks for itself. As it stands it has none: the publisher's come by themselves.</summary>
public class AdSdk : Component
{
    [Authored] internal BaseInterstitialAd? interstitialAd;
    [Authored] internal BaseRewardAd? rewardAd;
    [Authored] internal BaseBannerAd? bannerAd;

    public virtual void Init()
    {
    }

    public virtual bool InterstitialIsLoaded(string tag) => interstitialAd?.IsLoadInterstitialAd(tag) == true;
    public virtual bool RewardedIsLoaded(string tag) => rewardAd?.IsLoadRewardAd(tag) == true;
    public virtual void InterstitialLoaded(Action<string>? loaded, string tag) => interstitialAd?.LoadInterstitialAd(loaded, tag);
    public virtual void RewardedLoaded(Action<string>? loaded, string tag) => rewardAd?.LoadRewardAd(loaded, tag);
    public virtual void BannerLoaded(string tag) => bannerAd?.LoadBannerAd(tag);
    public virtual void ShowBanner(bool visible, string tag) => bannerAd?.ShowBannerAd(visible, tag);

    /// <param name="closed">Called once the advert has gone, with its name; it's empty when there was none.</param>
    public virtual void ShowInterstitialAd(Action<string>? closed, string tag)
    {
        if (interstitialAd == null)
            closed?.Invoke("");
        else
            interstitialAd.ShowInterstitialAd(closed, tag);
    }

    /// <param name="closed">Told also whether the player has watched it to its end.</param>
    public virtual void ShowRewardAd(Action<string, bool>? closed, string tag)
    {
        if (rewardAd == null)
            closed?.Invoke("", false);
        else
            rewardAd.ShowRewardAd(closed, tag);
    }

    public virtual void SetInterstitialAdCallback(Action<string>? started, Action<string>? ended, Action<string>? clicked)
    {
        if (interstitialAd != null)
            (interstitialAd.StartPlayCallback, interstitialAd.EndPlayCallback, interstitialAd.ClickAdCallback) = (started, ended, clicked);
    }

    public virtual void SetRewardAdCallback(Action<string>? started, Action<string>? ended, Action<string>? clicked)
    {
        if (rewardAd != null)
            (rewardAd.StartPlayCallback, rewardAd.EndPlayCallback, rewardAd.ClickAdCallback) = (started, ended, clicked);
    }
}
