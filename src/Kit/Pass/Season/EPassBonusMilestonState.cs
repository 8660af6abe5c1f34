namespace Kit;

public enum EPassBonusMilestonState
{
    Locked,
    UnlockedAndNotReached,

    /// <summary>All that it ever gives.</summary>
    Claimed,
    UnlockedAndReachedEndlessNoPoints,
    UnlockedAndReachedEndlessClaimable,
}
