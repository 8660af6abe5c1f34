namespace Game;

/// <param name="onStart">Lets the player join; none while that isn't possible.</param>
/// <param name="cooldown">The time until it is, if the player has to wait.</param>
public sealed class DailyLevelStreakOptInPopupData(
    string address, int milestonesTotal, Action onInfo, Action? onStart = null, Func<TimeSpan>? cooldown = null, Action? onClosed = null)
    : PopupData(address, _ => onClosed?.Invoke())
{
    public int MilestonesTotal => milestonesTotal;
    public Action OnInfo => onInfo;
    public Action? OnStart => onStart;
    public Func<TimeSpan>? Cooldown => cooldown;
}
