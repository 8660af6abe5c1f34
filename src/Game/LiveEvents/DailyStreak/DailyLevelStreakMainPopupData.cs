namespace Game;

/// <param name="closesAfter">Seconds after which the popup closes by itself; 0 leaves that to the player.</param>
/// <param name="canClose">Without it, whoever opened the popup closes it.</param>
public sealed class DailyLevelStreakMainPopupData(
    string address, StreakSnapshot snapshot, EStreakLevelOutcome outcome, Func<TimeSpan> getTimeLeft, Action onInfo,
    Action? onClosed = null, bool showTutorial = false, float closesAfter = 0f, bool canClose = true)
    : PopupData(address, _ => onClosed?.Invoke())
{
    public StreakSnapshot Snapshot => snapshot;
    public EStreakLevelOutcome Outcome => outcome;
    public Func<TimeSpan> GetTimeLeft => getTimeLeft;
    public Action OnInfo => onInfo;
    public bool ShowTutorial => showTutorial;
    public float ClosesAfter => closesAfter;
    public bool CanClose => canClose;
}
