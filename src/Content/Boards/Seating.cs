using Game;

namespace Content.Boards;

/// <summary>Finds the places of a piece's screws on its surface.</summary>
/// <param name="middle">What was taken from all places of the piece when it was moved into its middle.</param>
internal sealed class Seating(Piece piece, Mesh body, Vector3 middle)
{
    /// <summary>So far from its rest a toy may begin; it still keeps its form.</summary>
    const float MostDegrees = 12;

    const float Step = 0.05f;
    const float Farthest = 1.5f;

    readonly Mesh _surface = piece.Bare.Move(-middle.X, -middle.Y, -middle.Z).ToMesh("surface");
    readonly Dictionary<Quaternion, Surface> _sides = [];
    readonly Vector3 _weight = new MeshForm(body).Centroid;

    /// <summary>The hole of a screw; null when it misses the piece, or when the piece can't hang on it.</summary>
    public HoleWrapper? Find(Screw screw)
    {
        if (!screw.IsHook)
            return At(screw.Side, screw.Place - Flat(middle, screw.Side));
        var up = Flat(Vector3.Transform(Vector3.UnitY, Quaternion.Inverse(piece.Rotation)), screw.Side);
        up = up.Length() < 0.2f ? Vector2.Zero : Vector2.Normalize(up);
        // On a leaning surface the screw leans, too, and must sit higher.
        for (var above = screw.Place.Y; above < Farthest; above += Step)
            if (At(screw.Side, Flat(_weight, screw.Side) + up * above) is { } hole && IsBalancedOn(hole))
                return hole;
        return null;
    }

    /// <summary>Whether the piece hangs still on this screw alone, on which it could turn.</summary>
    public bool IsBalancedOn(HoleWrapper hole)
    {
        var axis = Vector3.Transform(Vector3.UnitY, piece.Rotation * Angles.FromEuler(hole.r));
        var weight = Across(Vector3.Transform(_weight - hole.p, piece.Rotation));
        var down = Across(-Vector3.UnitY);
        return weight.Length() < 0.04f || down.Length() < 0.05f
            || Vector3.Dot(Vector3.Normalize(weight), Vector3.Normalize(down)) > MathF.Cos(MostDegrees * MathF.PI / 180);

        Vector3 Across(Vector3 way) => way - axis * Vector3.Dot(way, axis);
    }

    HoleWrapper? At(Quaternion side, Vector2 place)
    {
        if (!_sides.TryGetValue(side, out var surface))
            _sides.Add(side, surface = new(_surface, side));
        return surface.Find(place) is var (point, normal)
            ? new() { p = point, r = Angles.Between(Vector3.UnitY, normal).ToEuler(), s = new(BoardParts.ScrewSize) }
            : null;
    }

    static Vector2 Flat(Vector3 point, Quaternion side)
    {
        var seen = Vector3.Transform(point, Quaternion.Inverse(side));
        return new(seen.X, seen.Y);
    }
}
