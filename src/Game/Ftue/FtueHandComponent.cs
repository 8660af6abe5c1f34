namespace Game;

/// <summary>A hand that points at a place.</summary>
/// <param name="Position">Asked again every frame, so that the hand follows what moves.</param>
public sealed record FtueHandComponent(Func<Vector3>? Position, Quaternion Rotation) : FtueViewComponent;
