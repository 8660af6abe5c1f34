namespace Content.Boards;

/// <summary>A place on a piece where a screw sits, as seen from one of its sides.</summary>
internal sealed class Screw(Vector2 place, Quaternion side)
{
    public Vector2 Place => place;
    public Quaternion Side => side;

    /// <summary>The place counts from the middle of the piece's weight, and upwards on the board.</summary>
    public bool IsHook { get; init; }

    /// <summary>It opens once other screws of its piece have been taken.</summary>
    public bool IsFrozen { get; set; }

    /// <summary>A lid opens and closes over it with each screw that is taken.</summary>
    public bool IsCovered { get; set; }

    public bool IsCoverOpen { get; set; }

    /// <summary>Something else on the board refers to it.</summary>
    public bool IsTied { get; set; }
}
