namespace Content.Boards;

/// <summary>
/// What a piece looks like, the plainer form that fingers and screws find, and the lumps that other pieces bump into:
/// each a part of its own, or in one to be cut up.
/// </summary>
internal sealed record Form(Shape Look, Shape Body, Shape Lumps)
{
    /// <summary>Between bent plates that hang side by side, so that they don't rub.</summary>
    const float Room = 0.12f;

    public static Form Plate(Outline outline, float thickness)
    {
        var body = Solids.Plate(outline, thickness, 0);
        return new(Solids.Plate(outline, thickness, 0.09f), body, body);
    }

    public static Form Shell(float around, float thickness, Vector2[] wall)
    {
        var inner = around < 360 ? around - Room / wall.Max(point => point.X) * 180 / MathF.PI : around;
        return new(Solids.Shell(around, thickness, wall), Solids.PlainShell(inner, thickness, wall), Solids.ShellLumps(inner, thickness, wall));
    }

    public static Form Of(Shape shape) => new(shape, shape, shape);

    public Form Change(Func<Shape, Shape> change) => new(change(Look), change(Body), change(Lumps));
}
