namespace Content.Rooms;

/// <summary>What is seen of a thing: shapes of several looks, each painted in its own colours.</summary>
sealed class Model
{
    readonly SortedDictionary<Look, Shape> _shapes = [];

    public Model Toy(Shape shape) => Add(Look.Toy, shape);
    public Model Cloth(Shape shape) => Add(Look.Cloth, shape);
    public Model Wall(Shape shape) => Add(Look.Wall, shape);
    public Model Glow(Shape shape) => Add(Look.Glow, shape);
    public Model Shade(Shape shape) => Add(Look.Shade, shape);
    public Model Light(Shape shape) => Add(Look.Light, shape);

    /// <summary>Itself, without the shade and light around it.</summary>
    public Shape Solid => Shape.Join(_shapes.Where(shape => shape.Key < Look.Shade).Select(shape => shape.Value));

    public Model Add(Look look, Shape shape)
    {
        _shapes[look] = _shapes.GetValueOrDefault(look, Shape.Nothing) + shape;
        return this;
    }

    /// <summary>Takes over all of another one, changed on the way.</summary>
    public Model Add(Model other, Func<Shape, Shape> change)
    {
        foreach (var (look, shape) in other._shapes)
            Add(look, change(shape));
        return this;
    }

    /// <param name="standsStill">Whether it hardly ever moves, and so needn't be drawn in every frame.</param>
    public void ShowOn(SceneObject item, bool throwsShadow = true, bool standsStill = true)
    {
        Show(item, [.. _shapes.Where(shape => shape.Key < Look.Shade)], throwsShadow, standsStill);
        if (_shapes.Keys.Any(look => look >= Look.Shade))
            Show(item.AddChild("around"), [.. _shapes.Where(shape => shape.Key >= Look.Shade)], throwsShadow: false, standsStill);
    }

    static void Show(SceneObject item, KeyValuePair<Look, Shape>[] shapes, bool throwsShadow, bool standsStill)
    {
        var mesh = SlimmingSurface.Slim(Shape.Join(shapes.Select((shape, part) => shape.Value.Part(part))).ToMesh(item.Name));
        item.Add<MeshRenderer>(renderer => (renderer._mesh, renderer._materials, renderer._throwsShadow, renderer._standsStill) = (mesh, [.. shapes.Select(shape => Looks.Of(shape.Key))], throwsShadow, standsStill));
    }
}
