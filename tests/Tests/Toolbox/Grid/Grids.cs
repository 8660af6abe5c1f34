using Toolbox;

namespace Tests;

/// <summary>Grids of ten by ten cells, ten units wide, that can be painted.</summary>
static class Grids
{
    /// <param name="layers">Which vertices belong to each layer, and how high they may be painted.</param>
    public static GridPaintable New(params (Func<int, bool> Mask, float Height)[] layers)
    {
        var item = new SceneObject("grid");
        var mesh = item.Add<GridMesh>(g => (g._width, g._height, g._row, g._col, g._color) = (10, 10, 10, 10, new(0.2f, 0.4f, 0.3f)));
        item.Add<GridSurface>(surface => surface._gridLayers = [.. layers.Select(layer => Layer(mesh, layer.Mask, layer.Height))]);
        return item.Add<GridPaintable>();
    }

    public static GridPaintPen Pen(Action<GridPaintPen>? setup = null) => new SceneObject("pen").Add<GridPaintPen>(pen =>
    {
        (pen._radius, pen._flowSpeed, pen._height, pen._startCurve, pen._endCurve) = (3f, 3f, 1f, Curve.Constant(0f), Curve.Linear);
        setup?.Invoke(pen);
    });

    public static GridVertex At(this GridPaintable grid, int r, int c) => grid.GridSurface.GridVertices[grid.GridSurface.GridMesh.GetGridIndex(r, c)];

    static GridLayer Layer(GridMesh mesh, Func<int, bool> mask, float height)
    {
        var layer = new SceneObject("layer");
        var vertices = Enumerable.Range(0, mesh.GPCount).ToList();
        layer.Add<GridMask>(m => m._masks = vertices.ConvertAll(index => mask(index)));
        return layer.Add<GridLayer>(l => (l._gridMesh, l._stretchHeight, l._stretchWeights) = (mesh, height, vertices.ConvertAll(index => mask(index) ? 1f : 0f)));
    }
}
