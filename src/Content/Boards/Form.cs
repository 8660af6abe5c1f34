namespace Content.Boards;

/// <summary>What a piece looks like, and the plainer form that fingers and other pieces bump into.</summary>
internal sealed record Form(Shape Look, Shape Body)
{
    public static Form Plate(Outline outline, float thickness) =>
        new(Solids.Plate(outline, thickness, 0.09f), Solids.Plate(outline, thickness, 0));

    public static Form Shell(float around, float thickness, Vector2[] wall) =>
        new(Solids.Shell(around, thickness, wall), Solids.PlainShell(around, thickness, wall));

    public static Form Of(Shape shape) => new(shape, shape);
}
