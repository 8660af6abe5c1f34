namespace Game;

/// <summary>What a bar shows: the way to the milestone ahead, how far the player has come on it, and how far they were before.</summary>
public readonly record struct ProgressBarPresentationInfo(
    ProgressReward? Reward, ProgressReward? NextReward, int StartLevel, int EndLevel, int CurrentLevel, int PreviousLevel);
