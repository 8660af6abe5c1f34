namespace Game;

/// <summary>
/// The end of a rope that goes along with a flying screw. One camera shows the flight and another the rope,
/// so the end is kept where the player sees the screw.
/// </summary>
sealed class FlyingEnd(Transform owner)
{
    // Comes closer to the eye while the screw flies, in front of the board.
    const float Approach = 3f;

    Transform? _node;

    public void Follow(RopePin pin, Transform screw, float t)
    {
        _node ??= owner.Object.AddChild("sync").Transform;
        _node.Position = SeenPlace(screw, t);
        pin.MoveTo(_node);
    }

    Vector3 SeenPlace(Transform screw, float t)
    {
        var (flight, board) = (Camera.Showing(screw.Object.Layer), Camera.Showing(owner.Object.Layer));
        if (flight == null || board == null || flight == board)
            return screw.Position;
        var depth = board.WorldToScreen(owner.Position).Z;
        return board.ScreenToWorld(flight.WorldToScreen(screw.Position) with { Z = depth - Approach * t });
    }
}
