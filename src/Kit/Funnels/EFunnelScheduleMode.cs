namespace Kit;

public enum EFunnelScheduleMode
{
    GlobalTime,

    /// <summary>The schedule goes by the clock on the player's wall.</summary>
    LocalTime,
}
