namespace Game;

/// <summary>The kinds of adverts.</summary>
public static class VsqAdType
{
    public const string rewarded_video = "rewarded_video";
}
