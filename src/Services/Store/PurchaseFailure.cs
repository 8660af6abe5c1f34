/*
 * Names the outcomes of a purchase, success included: a PurchaseResult counts as purchased when
 * its Failure is None.
 */
namespace Services;

/// <summary>Why a purchase failed. The names go into the reports.</summary>
public enum PurchaseFailure
{
    CalvixTransactionWithNullProduct,
    CallBackMissingFallback,
    CallBackMissingSkipped,
    NullOrEmptyTransactionId,
    ConnectorNotInitialize,
    CalvixSdkObjectNotCreated,
    ProductDoesNotExist,
    ProductExpired,
    ProductCancelled,
    VantorPurchaseValidationError,
    AttributionValidationError,
    AttributionValidationOperationFailure,
    AttributionValidationNetworkError,
    PurchaseTimeout,
    /// <summary>
    /// Has the value 14, not 0, so default(PurchaseFailure) is CalvixTransactionWithNullProduct and
    /// doesn't mean success.
    /// </summary>
    None,
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}
