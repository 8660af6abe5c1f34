namespace Game;

/// <summary>The strip at the edge of the screen, as an <see cref="AdSdk"/> has it.</summary>
public abstract class BaseBannerAd : Component
{
    [Authored] internal string adId = "";

    public abstract void Init();
    public abstract void ShowBannerAd(bool visible, string tag);
    public abstract void LoadBannerAd(string tag);
}
