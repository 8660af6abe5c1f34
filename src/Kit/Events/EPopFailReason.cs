namespace Kit;

/// <summary>Why a trigger reached an event and yet no window came. The names go into reports.</summary>
public enum EPopFailReason
{
    None,
    DisabledInConfig,
    NotActiveYet,
    InCooldown,
    MaxShowsPerDayReached,
    IAPProductsAreMissing,
    ClaimAmountReachedInBundle,
    ClaimAmountReachedInOffer,
    ClaimAmountReachedInSchedule,
    ClaimAmountReachedInFunnel,
    QueuePopupLimitReached,
}
