using Content.Boards;

namespace Content.Rooms;

/// <summary>The toys of the boards as things to put on shelves.</summary>
static class Figurines
{
    /// <summary>A toy without its screws, this high, standing on the origin.</summary>
    public static Shape Of(BoardPlan toy, float height)
    {
        var whole = Shape.Join(toy.Pieces.Select(piece =>
            piece.Look.Transform(Matrix4x4.CreateFromQuaternion(piece.Rotation) * Matrix4x4.CreateTranslation(piece.Position))));
        var (bounds, scale) = (whole.Bounds, height / whole.Bounds.Size.Y);
        return whole.Move(-bounds.Center.X, -bounds.Min.Y, -bounds.Center.Z).Scale(scale);
    }
}
