/*
 * Combines whether a milestone's row is bought with whether it is reached.
 */
namespace Kit;

public enum EPassMilestoneState { None, NotPurchasedAndNotReached, NotPurchasedAndReached, PurchasedAndNotReached, PurchasedAndReached }
