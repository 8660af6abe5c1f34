namespace Content.Rooms;

/// <summary>What is seen of a thing: shapes of several looks, each painted in its own colours. However often it's shown, it's stored once.</summary>
sealed class Model
{
    readonly SortedDictionary<Look, List<Shape>> _shapes = [];
    Mesh? _solid, _around;

    public Model Toy(Shape shape) => Add(Look.Toy, shape);
    public Model Cloth(Shape shape) => Add(Look.Cloth, shape);
    public Model Wall(Shape shape) => Add(Look.Wall, shape);
    public Model Glow(Shape shape) => Add(Look.Glow, shape);
    public Model Shade(Shape shape) => Add(Look.Shade, shape);
    public Model Light(Shape shape) => Add(Look.Light, shape);

    /// <summary>Itself, without the shade and light around it.</summary>
    public Shape Solid => Shape.Join(SolidShapes.SelectMany(shapes => shapes.Value));

    KeyValuePair<Look, List<Shape>>[] SolidShapes => [.. _shapes.Where(shapes => shapes.Key < Look.Shade)];

    public Model Add(Look look, Shape shape)
    {
        if (!_shapes.TryGetValue(look, out var shapes))
            _shapes.Add(look, shapes = []);
        shapes.Add(shape);
        (_solid, _around) = (null, null);
        return this;
    }

    /// <summary>Takes over all of another one, changed on the way.</summary>
    public Model Add(Model other, Func<Shape, Shape> change)
    {
        foreach (var (look, shapes) in other._shapes)
            Add(look, change(Shape.Join(shapes)));
        return this;
    }

    /// <summary>Makes its mesh before it's shown, so that those of several models can be made side by side.</summary>
    public Model Make(string name)
    {
        _solid ??= Join(SolidShapes, name);
        return this;
    }

    /// <param name="standsStill">Whether it hardly ever moves, and so needn't be drawn in every frame.</param>
    public void ShowOn(SceneObject item, bool throwsShadow = true, bool standsStill = true)
    {
        Show(item, SolidShapes, ref _solid, throwsShadow, standsStill);
        if (_shapes.Keys.Any(look => look >= Look.Shade))
            Show(item.AddChild("around"), [.. _shapes.Where(shape => shape.Key >= Look.Shade)], ref _around, throwsShadow: false, standsStill);
    }

    static void Show(SceneObject item, KeyValuePair<Look, List<Shape>>[] looks, ref Mesh? made, bool throwsShadow, bool standsStill)
    {
        var mesh = made ??= Join(looks, item.Name);
        item.Add<MeshRenderer>(renderer => (renderer._mesh, renderer._materials, renderer._throwsShadow, renderer._standsStill) = (mesh, [.. looks.Select(shapes => Looks.Of(shapes.Key))], throwsShadow, standsStill));
    }

    static Mesh Join(KeyValuePair<Look, List<Shape>>[] looks, string name) =>
        SlimmingSurface.Slim(Shape.Join(looks.SelectMany((shapes, part) => shapes.Value.Select(shape => shape.Part(part)))), name);
}
