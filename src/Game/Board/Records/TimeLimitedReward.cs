namespace Game;

/// <summary>A reward that the board's author put at a point of the level.</summary>
public sealed class TimeLimitedReward
{
    /// <summary>The kinds that an author may choose.</summary>
    public static readonly ERewardType[] PopTimeLimitedRewardTypes =
        [ERewardType.kNone, ERewardType.kGold, ERewardType.kPropAddHole, ERewardType.kPropRefreshScrews, ERewardType.kPropCleanScrews];

    public float progress;
    public ERewardType rewardType;
    public int rewardValue;
}
