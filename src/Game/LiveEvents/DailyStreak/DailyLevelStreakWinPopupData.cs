namespace Game;

/// <param name="coinsBeforeReward">From where the player's coins count up.</param>
public sealed class DailyLevelStreakWinPopupData(string address, StreakWinResult result, int coinsBeforeReward, Action onClosed)
    : PopupData(address, _ => onClosed())
{
    public StreakWinResult Result => result;
    public int CoinsBeforeReward => coinsBeforeReward;
}
