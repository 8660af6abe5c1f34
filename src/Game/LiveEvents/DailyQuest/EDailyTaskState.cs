/*
 * Says how far a task is; InProgress comes first, as the default for a new DailyTask.
 */
namespace Game;

public enum EDailyTaskState { InProgress, Completed, Claimed }
