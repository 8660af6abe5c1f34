namespace Game;

/// <summary>Draws a rope as a line. It stands below the rope in the tree, so that it follows within the same frame.</summary>
public sealed class RopeLine : Component
{
    [Authored] internal Rope? _rope;

    /// <summary>One whose points lie in the world.</summary>
    [Authored] internal LineRenderer? _line;

    protected override void OnLateFrame()
    {
        if (_rope != null)
            _line?.SetPoints(_rope.Points);
    }
}
