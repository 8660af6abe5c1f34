/*
 * Builds windows as furnishings from a frame, a rod, a shade on the wall and two curtains that
 * sway. The caller's view callback fills the opening, for which Sky and Behind make shapes of a
 * fitting size. Depth runs along z, and smaller values lie nearer to the player: the sky at -0.02,
 * layers before it, the curtains at -0.3.
 */
using static Content.Solids;

namespace Content.Rooms;

/// <summary>Windows with a sight and curtains. Their middle is the origin; they hang before their wall.</summary>
static class Windows
{
    const float Size = 2.3f;

    /// <summary>
    /// The curtains are limbs whose origin lies by the rod, so that turning them swings the cloth
    /// from its top. Their angles differ in sign and size, so the two don't move as exact mirror
    /// images.
    /// </summary>
    public static Furnishing Make(string name, string frame, string curtain, string curtainLight, Action<Model> view) => new Furnishing(name).Looks(m =>
    {
        view(m);
        m.Toy((Plate(Outline.Square(Size + 0.4f, 0.16f) - Outline.Square(Size, 0.1f), 0.26f, 0.06f)
            + Box(0.1f, Size + 0.1f, 0.12f, 0.04f).Move(0, 0, -0.06f) + Box(Size + 0.1f, 0.1f, 0.12f, 0.04f).Move(0, 0.2f, -0.06f)
            + Box(3.1f, 0.16f, 0.5f, 0.06f).Move(0, -1.42f, -0.16f)).Paint(frame));
        m.Toy((Capsule(0.06f, 3.7f).Turn(0, 0, 90) + Ball(0.13f).Move(1.9f, 0).Both()).Move(0, 1.72f, -0.3f).Paint(Boards.Hues.Wood));
        m.Shade(Soft.WallShade(Outline.Rectangle(2.9f, 3, 0.2f), 0.35f).Move(0.05f, -0.08f, -0.005f));
    })
        .Limb("curtain-left", new(-1.5f, 1.7f, -0.3f), m => m.Cloth(Curtain(1, curtain, curtainLight)), (clip, path) => Sway(clip, path, 2.5f))
        .Limb("curtain-right", new(1.5f, 1.7f, -0.3f), m => m.Cloth(Curtain(-1, curtain, curtainLight)), (clip, path) => Sway(clip, path, -2));

    /// <summary>
    /// Slightly larger than the opening, 2.4 against 2.3, so that its edges end behind the frame.
    /// Nine rows blend the colours from the bottom (0) to the top (8 / 8 = 1).
    /// </summary>
    public static Shape Sky(string top, string bottom) => Shape.OfRows([.. Enumerable.Range(0, 9).Select(row => new[] { -0.5f, 0.5f }.Select(x =>
        new Vertex(new(x * (Size + 0.1f), (row / 8f - 0.5f) * (Size + 0.1f), -0.02f), -Vector3.UnitZ, default, Color.Lerp(Color.Hex(bottom), Color.Hex(top), row / 8f))).ToArray())]);

    /// <summary>Something far away, cut by the frame. Higher layers lie nearer.</summary>
    public static Shape Behind(Outline outline, int layer) => Face(Outline.Triangulate([.. (outline & Outline.Square(Size + 0.06f)).Loops]), -0.02f - layer * 0.006f, -1);

    /// <summary>Hangs from the origin in folds, tied in below its middle.</summary>
    static Shape Curtain(int side, string dark, string light) => Shape.OfRows([.. Enumerable.Range(0, 13).Select(row => Enumerable.Range(0, 33).Select(column =>
    {
        const float Folds = 3.5f * MathF.Tau, Depth = 0.06f;
        var (down, across) = (row / 12f, column / 32f - 0.5f);
        // The width is 0.95 at the rod and narrows to 0.55 where down is 0.62, about 1.9 below it.
        // There the cloth also shifts by 0.4 * 0.45 = 0.18 towards its own side of the window,
        // left for side 1.
        var width = 0.95f - 0.4f * MathF.Exp(-MathF.Pow((down - 0.62f) / 0.2f, 2));
        var (sin, cos) = MathF.SinCos(across * Folds);
        var place = new Vector3(across * width - side * (0.95f - width) * 0.45f, -down * 3.1f, -Depth * cos);
        // The normal follows from the slope of the cosine folds across the narrowed width, so a
        // change to the folds must be made in both places. Ridges towards the player, where cos is
        // 1, get the light colour.
        return new Vertex(place, Vector3.Normalize(new(Depth * Folds * sin / width, 0, -1)), default, Color.Lerp(Color.Hex(dark), Color.Hex(light), (cos + 1) / 2));
    }).ToArray())]);

    /// <summary>
    /// Starts and ends at rest, so a repeat joins without a jump. With 2.5 degrees it leans to 2.5
    /// around x and 1.5 around z, then swings back past rest to -0.75 around x.
    /// </summary>
    static void Sway(AnimationClip clip, string path, float degrees) => clip.Turn(path, new(0, default),
        new(1.7f, new(degrees, 0, degrees * 0.6f), Ease.InOutSine), new(3.6f, new(-degrees * 0.3f, 0, 0), Ease.InOutSine), new(5.2f, default, Ease.InOutSine));
}
