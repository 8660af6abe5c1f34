namespace Game;

/// <summary>Follows the finger on the board: taps, turns, and looks through what it rests on.</summary>
public sealed class DragInteractionController
{
    public void Init() { }
}
