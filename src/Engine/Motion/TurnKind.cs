namespace Engine;

/// <summary>What the angles of a turn mean.</summary>
public enum TurnKind
{
    /// <summary>A rotation that is reached the short way.</summary>
    Shortest,

    /// <summary>Where each angle ends, counted on from the present ones: 720 is two turns.</summary>
    Full,

    /// <summary>How far it turns around the world's axes, or its parent's where the turn is a local one.</summary>
    WorldAxes,

    /// <summary>How far it turns around its own axes.</summary>
    OwnAxes,
}
