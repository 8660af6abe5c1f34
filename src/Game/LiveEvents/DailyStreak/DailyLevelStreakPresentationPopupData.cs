/*
 * Hands the popup its snapshot, and runs onClosed through the base callback.
 */
namespace Game;

public sealed class DailyLevelStreakPresentationPopupData(string address, StreakSnapshot snapshot, Action onClosed) : PopupData(address, _ => onClosed())
{
    public StreakSnapshot Snapshot => snapshot;
}
