/*
 * Describes one collected reward as a value: assignment copies it, two with equal members compare
 * equal, and whatever isn't set stays null for texts and 0 for numbers.
 */
namespace Game;

/// <summary>The player took a reward.</summary>
public record struct CollectEvent
{
    public string? TriggeredBy { get; set; }
    public string? Source { get; set; }
    public string? UiName { get; set; }
    public string? ItemType { get; set; }
    public string? ItemsList { get; set; }
    public int Hc { get; set; }
    public int SoftA { get; set; }
    public int SoftB { get; set; }
    public int SoftC { get; set; }
    public int SoftD { get; set; }
    public int BoosterA { get; set; }
    public int BoosterB { get; set; }
    public int BoosterC { get; set; }
    public int BoosterD { get; set; }
    public int BoostersJson { get; set; }
    public int EntitySource { get; set; }
}
