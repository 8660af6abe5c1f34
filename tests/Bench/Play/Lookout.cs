using Game;

namespace Bench;

/// <summary>Knows which screws can be seen, and how the board must be turned for that.</summary>
sealed class Lookout(GameplayContext context)
{
    /// <summary>A screw seen from further aside is hard to hit.</summary>
    const float LeastFacing = 0.35f;

    static readonly Vector2[] s_turns =
        [.. from over in new[] { 0, 35, -35, 70, -70 } from around in Enumerable.Range(-5, 12) orderby Math.Abs(around) * 30 + Math.Abs(over) select new Vector2(around * 30, over)];

    readonly List<PhysicsHit> _hits = [];
    Quaternion _before;

    static Camera Eye => Camera.Main!;

    Transform Pivot => context.LevelConfig.DragRotator!.Transform;

    public Vector2 OnScreen(Hole hole)
    {
        var place = Eye.WorldToScreen(HeadOf(hole));
        return new(place.X, place.Y);
    }

    /// <summary>The shortest turn, around and over, after which a tap on the screw hits it; null when there is none.</summary>
    public Vector2? FindView(Hole hole)
    {
        var head = HeadOf(hole);
        foreach (var turn in s_turns)
        {
            // Instead of the board the eye goes around.
            var back = Quaternion.Inverse(Angles.Around(Vector3.UnitX, turn.Y) * Angles.Around(Vector3.UnitY, -turn.X));
            var eye = Pivot.Position + Vector3.Transform(Eye.Transform.Position - Pivot.Position, back);
            var way = Vector3.Normalize(head - eye);
            if (-Vector3.Dot(way, hole.ScrewPoint.Up) > LeastFacing && Physics.Raycast(new(eye, way), out var hit, mask: ~Layers.Mask(BoardLayers.Drop)) && hit.Collider.Object.GetInParents<Hole>() == hole)
                return turn;
        }
        return null;
    }

    /// <summary>The screws that this piece lies on.</summary>
    public IEnumerable<Hole> FindHiddenBy(Pian? piece)
    {
        foreach (var hole in context.LevelArea!.FindAllHoles())
        {
            if (hole.IsHoleEmpty)
                continue;
            Physics.RaycastAll(new(HeadOf(hole) + hole.ScrewPoint.Up * 8, -hole.ScrewPoint.Up), _hits, 8, Layers.Mask(BoardLayers.Plate));
            if (_hits.Count > 0 && _hits[0].Collider.Object.GetInParents<Pian>() == piece && piece != null && hole.Object.GetInParents<Pian>() != piece)
                yield return hole;
        }
    }

    /// <summary>Whether the board has stopped turning since the last question.</summary>
    public bool IsStill()
    {
        var (before, now) = (_before, Pivot.Rotation);
        _before = now;
        return MathF.Abs(Quaternion.Dot(before, now)) > 0.9999995f;
    }

    static Vector3 HeadOf(Hole hole) => hole.ScrewPoint.Point(new(0, 0.25f, 0));
}
