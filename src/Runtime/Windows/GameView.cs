namespace Runtime;

/// <summary>
/// The parts of a window, or of an item in a list, that code works with. It lies on the template's root, and the
/// template's author sets its fields.
/// </summary>
public abstract class GameView : Component
{
    /// <summary>What the caller of <see cref="UIManager.ShowUI"/> handed over; an item may carry anything.</summary>
    public object? Data { get; set; }

    /// <summary>Wait for the end of the window.</summary>
    public Action? Closed { get; set; }
}
