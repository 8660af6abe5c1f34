namespace Game;

/// <summary>A video for a reward, as an <see cref="AdSdk"/> has it.</summary>
public abstract class BaseRewardAd : Component
{
    [Authored] internal string adId = "";

    /// <summary>Told with the name of the advert.</summary>
    public Action<string>? StartPlayCallback { get; set; }
    public Action<string>? EndPlayCallback { get; set; }
    public Action<string>? ClickAdCallback { get; set; }

    public abstract void Init();

    /// <param name="closed">Called once it has gone, with its name and whether the player has watched it to its end.</param>
    public abstract void ShowRewardAd(Action<string, bool>? closed, string tag);

    public abstract void LoadRewardAd(Action<string>? loaded, string tag);
    public abstract bool IsLoadRewardAd(string tag);
}
