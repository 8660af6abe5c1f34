namespace Game;

/// <summary>A back end for adverts that the game asks for itself. This one has none: the publisher's come by themselves.</summary>
public class AdSdk : Component
{
    public virtual void Init()
    {
    }

    public virtual bool InterstitialIsLoaded(string tag) => false;
    public virtual bool RewardedIsLoaded(string tag) => false;

    /// <param name="closed">Called once the advert has gone, with its name; it's empty when there was none.</param>
    public virtual void ShowInterstitialAd(Action<string>? closed, string tag) => closed?.Invoke("");

    /// <param name="closed">Told also whether the player has watched it to its end.</param>
    public virtual void ShowRewardAd(Action<string, bool>? closed, string tag) => closed?.Invoke("", false);
}
