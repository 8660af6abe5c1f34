/*
 * Builds a screw and a recess, each in full detail and in a form with few triangles. Profiles of
 * radius and height are spun round the upright axis, while slots start as flat outlines with z as
 * depth. The dome has two parts that meet at SlottedRadius: Side is spun, and Head bends a flat,
 * slotted disc over the middle. Colours are grey tones that a caller can multiply by a real
 * colour, as TableModels.Basket does.
 */
using static Content.Solids;

namespace Content;

static class ScrewModels
{
    const float Shade = 0.42f;
    const int AroundSteps = 24;
    /// <summary>
    /// Must not pass 0.5, the dome's full radius, or Acos in Dome gives NaN.
    /// </summary>
    const float SlottedRadius = 0.38f;
    const float DomeFoot = 0.10f;
    const float DomeRise = 0.22f;

    /// <summary>A dark, lipped recess that lies on a plate; the plate itself needs no cut. Its ground covers what is printed there.</summary>
    public static Shape Hole() =>
        Lathe(0, new(0.42f, 0), new(0.4f, 0.06f), new(0.33f, 0.06f), new(0.3f, 0)).Paint(Grey(0.8f))
        + Face(Outline.Triangulate(Outline.Circle(0.32f).Loops), -0.045f, -1).FaceUp().Paint("262A3A");

    public static Shape HoleFromAfar() =>
        Spin([new(new(0.42f, 0), new(0.7f, 0.7f)), new(new(0.36f, 0.06f), Vector2.UnitY), new(new(0.3f, 0.045f), Vector2.UnitY)], 10).Paint(Grey(0.8f))
        + Spin([new(new(0.3f, 0.045f), Vector2.UnitY), new(new(0, 0.045f), Vector2.UnitY)], 10).Paint("262A3A");

    public static Shape Screw(Outline slot) => Head(slot) + Shank();

    /// <summary>A few dozen triangles of the same colours; the slot lies on the dome.</summary>
    public static Shape FromAfar(Outline slot) =>
        Spin([new(new(0, 0), -Vector2.UnitY), new(new(0.46f, 0), -Vector2.UnitY), .. Dome(2), new(new(0, DomeHeight(0)), Vector2.UnitY)], 12)
        + Face(Outline.Triangulate(slot.Loops), -DomeHeight(0), -1).FaceUp().Paint(Grey(Shade))
        + Spin([new(new(0, -0.46f), -Vector2.UnitY), new(new(0.17f, -0.38f), Vector2.UnitX), new(new(0.17f, 0), Vector2.UnitX)], 6).Paint(Grey(0.85f));

    /// <summary>A button-like dome; the slot is sunk into its middle.</summary>
    static Shape Head(Outline slot)
    {
        var disc = Shape.Nothing;
        var inner = slot;
        for (var i = 1; i <= 3; i++)
        {
            // Bands ending at 0.127, 0.253 and 0.38 give the bend corners to lift; one disc would
            // span the dome with flat triangles. The slot is cut from each band because it may
            // reach past the circle before.
            var circle = Disc(SlottedRadius * i / 3);
            disc += Face(Outline.Triangulate((circle - inner).Loops), 0, -1);
            inner = circle + slot;
        }
        // FaceUp has to come before Bend: it turns depth z into height −z, and OntoDome measures
        // its radius in x and z.
        return (disc + Sunk(slot, 0.13f)).FaceUp().Bend(OntoDome) + Spin([new(new(0, 0), -Vector2.UnitY), new(new(0.46f, 0), -Vector2.UnitY), .. Side()], AroundSteps);
    }

    static Shape Sunk(Outline slot, float depth)
    {
        const float Edge = 0.016f;
        EdgePoint[] wall = [
            new(default, new(0, -1)), new(new(-Edge * 0.3f, Edge * 0.3f), new(-0.7f, -0.7f)), new(new(-Edge, Edge), new(-1, 0)),
            new(new(-Edge, depth), new(-1, 0))];
        // The same fine loop and the same Edge as the wall's foot, so that floor and wall meet.
        var floor = Outline.Triangulate([.. slot.Loops.Select(loop => Outline.Shrunk(Fine(loop), Edge))]);
        return Shape.Join(slot.Loops.Select(loop => Rim(EdgePoint.Trace(Fine(loop), closed: true), wall))).Paint(p => Grey(p.Z > Edge * 1.1f ? Shade : 1))
            + Face(floor, depth, -1).Paint(Grey(Shade));
    }

    /// <summary>Edges cut short enough to follow the dome.</summary>
    static Vector2[] Fine(Vector2[] loop)
    {
        const float Longest = 0.08f;
        var result = new List<Vector2>();
        for (var i = 0; i < loop.Length; i++)
        {
            var (from, to) = (loop[i], loop[(i + 1) % loop.Length]);
            // An edge of 0.2 gives ceil(2.5) = 3 pieces, starting at 0, 1/3 and 2/3; its end is
            // the next edge's start. An edge without length adds nothing.
            var pieces = (int)MathF.Ceiling(Vector2.Distance(from, to) / Longest);
            for (var j = 0; j < pieces; j++)
                result.Add(Vector2.Lerp(from, to, j / (float)pieces));
        }
        return [.. result];
    }

    static Vector3 OntoDome(Vector3 point) => point with { Y = point.Y + DomeHeight(new Vector2(point.X, point.Z).Length()) };

    /// <summary>
    /// Half an ellipse: 0.32 high in the middle, about 0.243 at SlottedRadius, 0.10 at radius 0.5
    /// and NaN beyond.
    /// </summary>
    static float DomeHeight(float radius) => DomeFoot + DomeRise * MathF.Sqrt(1 - radius * radius * 4);

    /// <summary>From the seat round the edge up to where the slotted middle begins.</summary>
    static IEnumerable<EdgePoint> Side()
    {
        foreach (var point in Bow(0.04f, new(0.46f, 0.04f), -90, 0, 2))
            yield return point;
        foreach (var point in Dome(4))
            yield return point;
    }

    static IEnumerable<EdgePoint> Dome(int steps)
    {
        // About 40.5°, where cos / 2 equals SlottedRadius. The points climb from the rim inwards,
        // with the ellipse's own normals.
        var end = MathF.Acos(SlottedRadius * 2);
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(end * i / steps);
            yield return new(new(cos / 2, DomeFoot + DomeRise * sin), Vector2.Normalize(new(cos * DomeRise, sin / 2)));
        }
    }

    // No longer than a plate is thick, or its tip would look out on the other side like one more screw.
    static Shape Shank()
    {
        // Spinning makes each turn a separate ring, not a helix: the first widens from 0.13 at
        // −0.38 to 0.19 at −0.33, and each next one lies 0.12 higher.
        var profile = new List<Vector2> { new(0, -0.46f), new(0.10f, -0.43f) };
        for (var turn = 0; turn < 3; turn++)
            profile.AddRange([new(0.13f, -0.38f + turn * 0.12f), new(0.19f, -0.33f + turn * 0.12f)]);
        profile.Add(new(0.15f, 0));
        return Spin(EdgePoint.Trace(profile.ToArray(), closed: false), 14).Paint(Grey(0.85f));
    }

    static Outline Disc(float radius) => Outline.Curve(AroundSteps, t => Corners.Turned(new(radius, 0), t * MathF.Tau));

    static Color Grey(float tone) => new(tone, tone, tone);
}
