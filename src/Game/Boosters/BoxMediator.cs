namespace Game;

/// <summary>Opens a locked box for a player who watches a video.</summary>
public static class BoxMediator
{
    public static void Show(ScrewBox box) => RewardedVideo.Show("Unlock_Box_Reward", box.Unlock);
}
