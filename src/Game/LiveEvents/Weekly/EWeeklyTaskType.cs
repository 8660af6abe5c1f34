namespace Game;

/// <summary>What a task of the week counts.</summary>
public enum EWeeklyTaskType
{
    kNone,
    kUseContinue,
    kUseAddHole,
    kUseRemoveBlock,
    kUseCleanScrews,
    kContinueLogin,
    kOnlineTime,
    kRemoveBox,
    kCompleteLevel,
    kUseRefreshScrews,
}
