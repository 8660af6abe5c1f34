/*
 * Carries news of the wheel, its offers, purchases and remote settings as records without
 * behaviour. Broadcaster goes by a record's exact type, so receivers have to be added for each
 * kind they want, not for LuckEvent. Many records hold nothing, as their type is the whole
 * message.
 */
namespace Kit;

/// <summary>What is told of a wheel of fortune.</summary>
public abstract record LuckEvent;

/// <summary>
/// Doesn't derive from LuckEvent, so code that takes or matches a LuckEvent doesn't get this one.
/// </summary>
public sealed record WheelInitializedEvent;

/// <summary>
/// The property is called TriggeredByValue because the nested enum already has the name
/// TriggeredBy.
/// </summary>
public sealed record LuckOpenPopupEvent(
    LuckOpenPopupEvent.TriggeredBy TriggeredByValue, string EventID, string Source, string UIName, int TimeToFinish) : LuckEvent
{
    public enum TriggeredBy { InternalShow, Upgrade, Widget }
}

/// <summary>
/// Several strings stand side by side here, and the compiler won't notice two that are swapped;
/// named arguments help.
/// </summary>
public sealed record LuckViewOfferButton(
    string StoreSKU, string PaymentCurrency, float GameCurrencyValue, string PriceUSD, string PriceLocalCurrency, string LocalCurrencyType,
    int Spins) : LuckEvent;

/// <param name="ClaimLimit">None when there is no end.</param>
public sealed record LuckUpdateClaimLimit(int? ClaimLimit, int ClaimNumber) : LuckEvent;

/// <summary>
/// Begins with the same values in the same order as LuckViewOfferButton, then adds the actions and
/// the name of the window.
/// </summary>
public sealed record LuckPurchased(
    string StoreSKU, string PaymentCurrency, float GameCurrencyValue, string PriceUSD, string PriceLocalCurrency, string LocalCurrencyType,
    int Spins, CallToActionList CallToActionList, string UiName) : LuckEvent;

/// <summary>
/// Differs from LuckPurchased only in its last value: a reason instead of UiName, and both are
/// strings.
/// </summary>
public sealed record LuckFailedPurchase(
    string StoreSKU, string PaymentCurrency, float GameCurrencyValue, string PriceUSD, string PriceLocalCurrency, string LocalCurrencyType,
    int Spins, CallToActionList CallToActionList, string Reason) : LuckEvent;

/// <summary>
/// TriggeredBy is free text here, not the enum of LuckOpenPopupEvent.
/// </summary>
public sealed record LuckRemoteFetchSuccess(string TriggeredBy, string Source, string UserSegment) : LuckEvent;
public sealed record LuckRemoteFetchFailure(string TriggeredBy, string Source, string Reason) : LuckEvent;
public sealed record LuckAddFreeSpinEvent(int AmountAdded, int CurrentAmount, string UiName) : LuckEvent;

/// <summary>
/// Two instances of a record without values are equal, so they can't be told apart by comparing
/// them.
/// </summary>
public sealed record LuckStartedEvent : LuckEvent;
public sealed record LuckFinishedEvent : LuckEvent;
public sealed record LuckLoopFinishedEvent : LuckEvent;
public sealed record LuckCompleteOneGoalEvent : LuckEvent;
public sealed record LuckClaimedEvent : LuckEvent;
public sealed record LuckResetEvent : LuckEvent;
public sealed record LuckSpinEvent : LuckEvent;
public sealed record LuckSpinAgainEvent : LuckEvent;
public sealed record LuckSpinPremiumEvent : LuckEvent;
public sealed record LuckSpinPremiumAgainEvent : LuckEvent;
public sealed record LuckOpenPremiumEvent : LuckEvent;
public sealed record LuckIntroStartedEvent : LuckEvent;
public sealed record LuckIntroEndedEvent : LuckEvent;
