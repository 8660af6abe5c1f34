namespace Kit;

/// <summary>The trigger that opens a funnel says which of the two it is.</summary>
public enum EFunnelType
{
    /// <summary>A journey of the player's own, counted from the moment of the trigger.</summary>
    Cohort,

    /// <summary>Bound to the calendar: to the funnel's schedule and its end.</summary>
    Calendar,
}
