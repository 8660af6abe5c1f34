using SkiaSharp;

namespace Content.Painting;

/// <summary>
/// The slot in a screw's head. Colours that some eyes take for one another have different ones; the holes of their boxes
/// show them, too.
/// </summary>
/// <param name="Mesh">The screw that has it.</param>
/// <param name="Plain">With sharp corners, for when it's small.</param>
internal sealed record ScrewSlot(string Mesh, Outline Outline, Outline Plain)
{
    static readonly ScrewSlot s_cross = new("screw", (Outline.Rectangle(0.64f, 0.17f, 0.05f) + Outline.Rectangle(0.17f, 0.64f, 0.05f)).Fill(0.03f),
        Outline.Rectangle(0.64f, 0.17f) + Outline.Rectangle(0.17f, 0.64f));
    static readonly ScrewSlot s_star = new("screw_star", Outline.Star(5, 0.36f, 0.19f, 0.03f), Outline.Star(5, 0.36f, 0.19f));
    static readonly ScrewSlot s_triangle = new("screw_triangle", Outline.Regular(3, 0.36f, 0.05f), Outline.Regular(3, 0.36f));
    static readonly ScrewSlot s_bar = new("screw_bar", Outline.Rectangle(0.68f, 0.2f, 0.05f), Outline.Rectangle(0.68f, 0.2f));

    public static IReadOnlyList<ScrewSlot> All { get; } = [s_cross, s_star, s_triangle, s_bar];

    /// <summary>Those of <see cref="ScrewColors.All"/>.</summary>
    public static IReadOnlyList<ScrewSlot> OfColors { get; } =
        [s_cross, s_cross, s_star, s_triangle, s_star, s_bar, s_bar, s_cross, s_star, s_bar, s_triangle];

    /// <param name="size">The width of the screw's head.</param>
    public SKPath Draw(float x, float y, float size) =>
        Shapes.Poly(0, Array.ConvertAll(Outline.Loops[0], point => (x + point.X * size, y - point.Y * size)));
}
