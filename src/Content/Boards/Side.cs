namespace Content.Boards;

/// <summary>From where a piece is looked at. Its right and up are those of who looks; from above, the back is up.</summary>
internal static class Side
{
    public static readonly Quaternion Front = Quaternion.Identity;
    public static readonly Quaternion Back = Angles.Around(Vector3.UnitY, 180);
    public static readonly Quaternion Left = Angles.Around(Vector3.UnitY, 90);
    public static readonly Quaternion Right = Angles.Around(Vector3.UnitY, -90);
    public static readonly Quaternion Top = Angles.Around(Vector3.UnitX, 90);
    public static readonly Quaternion Bottom = Angles.Around(Vector3.UnitX, -90);
}
