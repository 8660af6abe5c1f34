namespace Game;

/// <summary>Turns a tap on the board into a move.</summary>
public sealed class ScrewInteractionController
{
    public void Init() { }

    /// <summary>Sends a hole's screw to a box or a waiting hole; false when it can't leave or has nowhere to go.</summary>
    public bool TakeScrewFromHole(Hole? hole) => false;
}
