/*
 * Describes one exchange within the game, what was paid in PaymentCurrency and PaymentAmount
 * beside what was received in the amounts and lists; unset texts stay null and unset numbers 0, so
 * a missing amount reads like none.
 */
namespace Game;

/// <summary>Something was bought with what the game gives.</summary>
public record struct InGameExchangeEvent
{
    public string? TriggeredBy { get; set; }
    public string? Source { get; set; }
    public string? ItemType { get; set; }
    public string? UiName { get; set; }
    public int Hc { get; set; }
    public int SoftA { get; set; }
    public int SoftB { get; set; }
    public int SoftC { get; set; }
    public int SoftD { get; set; }
    public int BoosterA { get; set; }
    public int BoosterB { get; set; }
    public int BoosterC { get; set; }
    public int BoosterD { get; set; }
    public string? ItemsList { get; set; }
    public string? PaymentCurrency { get; set; }
    public float PaymentAmount { get; set; }
    public string? StoreSku { get; set; }
    public string? BoostersJson { get; set; }
}
