namespace Game;

/// <summary>Decides when adverts are shown, and keeps the time in which the player is free of them.</summary>
public sealed class GameAdManager
{
    public void Begin() { }
    public void ShowBanner(bool show) { }
    public void DestroyBanner() { }

    /// <summary>Whoever has bought something needn't see the buttons for videos.</summary>
    public bool IsHideRVAfterIAP() => false;

    /// <summary>Videos that a member may skip a day, and how many of them are left today.</summary>
    public int GetVIPTotalRVSkipCount() => 0;
    public int GetVIPLeftRVSkipCount() => 0;

    public void OnNoAdsRVSkipped(ELevelMode mode, int level) { }
    public void OnNoAdsVIPReward() { }
}
