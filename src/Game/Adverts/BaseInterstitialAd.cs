namespace Game;

/// <summary>An advert between levels, as an <see cref="AdSdk"/> has it.</summary>
public abstract class BaseInterstitialAd : Component
{
    [Authored] internal string adId = "";

    /// <summary>Told with the name of the advert.</summary>
    public Action<string>? StartPlayCallback { get; set; }
    public Action<string>? EndPlayCallback { get; set; }
    public Action<string>? ClickAdCallback { get; set; }

    public abstract void Init();

    /// <param name="closed">Called once it has gone, with its name.</param>
    public abstract void ShowInterstitialAd(Action<string>? closed, string tag);

    public abstract void LoadInterstitialAd(Action<string>? loaded, string tag);
    public abstract bool IsLoadInterstitialAd(string tag);
}
