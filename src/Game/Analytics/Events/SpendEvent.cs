/*
 * Holds one payment by currency and amount, with its place and cause; texts not set are null, the
 * amount 0.
 */
namespace Game;

/// <summary>Something was spent.</summary>
public record struct SpendEvent
{
    public string? PaymentCurrency { get; set; }
    public float PaymentAmount { get; set; }
    public string? TriggeredBy { get; set; }
    public string? Source { get; set; }
    public string? UiName { get; set; }
    public string? ItemType { get; set; }
    public string? PaymentList { get; set; }
}
