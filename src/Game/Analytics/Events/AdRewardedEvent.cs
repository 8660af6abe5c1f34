/*
 * Carries the payout of a watched video as a plain mutable value; texts stay null and amounts stay
 * 0 until set, so a reader can't tell an amount that was left out from one that is truly zero.
 */
namespace Game;

/// <summary>A video paid out.</summary>
public record struct AdRewardedEvent
{
    public string? AdMediaType { get; set; }
    public string? PlacementId { get; set; }
    public string? TriggeredBy { get; set; }
    public string? Source { get; set; }
    public string? OfferItems { get; set; }
    public string? UiName { get; set; }
    public string? ItemType { get; set; }
    public int Hc { get; set; }
    public int SoftA { get; set; }
    public int SoftB { get; set; }
    public int SoftC { get; set; }
    public int SoftD { get; set; }
    public int SoftE { get; set; }
    public int SoftF { get; set; }
    public int BoosterA { get; set; }
    public int BoosterB { get; set; }
    public int BoosterC { get; set; }
    public int BoosterD { get; set; }
    public string? BoostersJson { get; set; }
}
