namespace Toolbox;

/// <summary>Turns the stamps of brushes into paint that grows on the surface beside it.</summary>
public sealed class GridPaintable : Component
{
    // A fill leaves alone what lacks less.
    const float LeastFill = 0.001f;

    // The vertices whose paint still grows, in the order in which they got it.
    readonly List<PaintVertex> _paintList = [];
    Vector2 _paintLast;

    public GridSurface GridSurface => field ??= Get<GridSurface>() ?? throw new InvalidOperationException($"{this} needs a surface beside it.");

    GridMesh GridMesh => GridSurface.GridMesh;

    PaintVertex[] PaintVertices => field ??= [.. GridSurface.GridVertices.Select((vertex, i) => new PaintVertex(i, vertex.color))];

    /// <summary>How far each vertex lies within the latest stamp.</summary>
    float[] Distances => field ??= new float[PaintVertices.Length];

    /// <param name="connect">Paints the whole way from the last stamp.</param>
    /// <param name="layer">Everywhere for 0.</param>
    public void Paint(Vector3 worldPosition, GridPaintPen pen, Color color, bool cblur, bool connect, int layer)
    {
        var local = GridMesh.Transform.InversePoint(worldPosition);
        Paint(local.X, local.Z, pen, color, cblur, connect, layer);
    }

    public void Paint(float x, float z, GridPaintPen pen, Color color, bool cblur, bool connect, int layer)
    {
        var to = new Vector2(x, z);
        var own = GridSurface.GetLayer(layer);
        PaintLine(connect ? _paintLast : to, to, new(pen, own?.useSelfColor == true ? own.selfColor : color, cblur, layer));
        _paintLast = to;
    }

    /// <summary>Lets all paint reach its end at once.</summary>
    public void PaintEnd()
    {
        foreach (var vertex in _paintList)
        {
            vertex.Finish();
            GridSurface.ModifyHeightColor(vertex.Index, vertex.Height, vertex.Color, blur: false);
        }
        _paintList.Clear();
    }

    /// <summary>Raises a layer to its heights. Where there is no such layer, nothing happens and nobody is called.</summary>
    public void PaintFill(int layer, float duration, Action? onComplete = null)
    {
        if (GridSurface.GetLayer(layer)?.GetHeights() is not { } heights)
            return;
        var chosen = TakeOver(heights, static (vertex, height) => height - vertex.Height >= LeastFill);
        Animate(chosen, duration, (vertex, share) => float.Lerp(vertex.Height, heights[vertex.Index], share), onComplete);
    }

    /// <summary>Raises a layer to its heights; what wasn't painted yet gets this colour.</summary>
    public void PaintFill(int layer, float duration, Color color, Action? onComplete = null)
    {
        if (GridSurface.GetLayer(layer)?.GetHeights() is not { } heights)
            return;
        var chosen = TakeOver(heights, static (_, height) => height > LeastFill);
        foreach (var vertex in chosen)
        {
            if (vertex.Height > LeastFill)
                continue;
            vertex.Color = color.WithAlpha(1f);
            GridSurface.ModifyHeightColor(vertex.Index, vertex.Height, vertex.Color, vertex.IsBlurred);
        }
        Animate(chosen, duration, (vertex, share) => Math.Max(vertex.Height, heights[vertex.Index] * share), onComplete);
    }

    /// <summary>Gives a colour to all vertices that are at least this opaque, and hides the others.</summary>
    public void PaintColor(Color color, float limit)
    {
        DropPaint();
        foreach (var vertex in PaintVertices)
        {
            vertex.Color = vertex.Color.A >= limit ? color : Color.Clear;
            // A new colour alone doesn't make a vertex painted.
            var height = Math.Min(vertex.Height, GridSurface.GridVertices[vertex.Index].height);
            GridSurface.ModifyHeightColor(vertex.Index, height, vertex.Color, blur: false);
        }
    }

    public void Clear(Color color)
    {
        DropPaint();
        foreach (var vertex in PaintVertices)
        {
            vertex.Reset(0f, color);
            GridSurface.ModifyHeightColor(vertex.Index, 0f, color, blur: false);
        }
    }

    /// <summary>Takes over how the surface is, after that went back to a record.</summary>
    public void Reset()
    {
        DropPaint();
        foreach (var vertex in PaintVertices)
        {
            var painted = GridSurface.GridVertices[vertex.Index];
            vertex.Reset(painted.height, painted.color);
        }
    }

    // The colours to begin with are those of the start.
    protected override void OnFirstFrame() => _ = PaintVertices;

    protected override void OnFrame()
    {
        if (_paintList.Count == 0)
            return;
        var now = App.Current.Clock.Now;
        foreach (var vertex in _paintList)
            if (vertex.Grow(now) is { } height)
                GridSurface.ModifyHeightColor(vertex.Index, height, vertex.Color, vertex.IsBlurred);
        ForgetFinished();
    }

    // A way without length makes a round stamp.
    void PaintLine(Vector2 from, Vector2 to, in Stamp stamp)
    {
        var area = AreaAround(from, stamp.Pen.Radius).Include(AreaAround(to, stamp.Pen.Radius));
        var (vertices, distances) = (GridSurface.GridVertices, Distances);
        var mask = GridSurface.GetPaintMask(stamp.Layer);
        for (var r = area.RStart; r <= area.REnd; r++)
            for (var c = area.CStart; c <= area.CEnd; c++)
            {
                var index = GridMesh.GetGridIndex(r, c);
                var vertex = vertices[index];
                var isInLayer = stamp.Layer < 1 || (vertex.mask & mask) != 0;
                distances[index] = isInLayer ? Math.Max(stamp.Pen.Radius - Distance(new(vertex.vertex.X, vertex.vertex.Z), from, to), 0f) : 0f;
            }
        PaintGrids(area, stamp);
    }

    Area AreaAround(Vector2 point, float radius)
    {
        GridMesh.CalculateRectangleByLocal(point.X, point.Y, radius, out var rStart, out var cStart, out var rEnd, out var cEnd);
        return new(rStart, cStart, rEnd, cEnd);
    }

    static float Distance(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var share = way == Vector2.Zero ? 0f : Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0f, 1f);
        return Vector2.Distance(point, from + way * share);
    }

    // Each vertex gets the mean influence on itself and its neighbours, which softens the edge. The grid's border stays as it is.
    void PaintGrids(in Area area, in Stamp stamp)
    {
        var (vertices, distances) = (PaintVertices, Distances);
        var limits = GridSurface.GetLayer(stamp.Layer)?.GetHeights();
        Span<int> neighbours = stackalloc int[6];
        for (var r = area.RStart + 1; r < area.REnd; r++)
            for (var c = area.CStart + 1; c < area.CEnd; c++)
            {
                var index = GridMesh.GetGridIndex(r, c);
                GridMesh.FindNeighbours(r, c, neighbours);
                var sum = distances[index];
                foreach (var neighbour in neighbours)
                    sum += distances[neighbour];
                if (sum > 0f)
                    PaintPV(vertices[index], sum / 7f, stamp, limits != null && index < limits.Count ? limits[index] : float.MaxValue);
            }
    }

    void PaintPV(PaintVertex vertex, float influence, in Stamp stamp, float limit)
    {
        var pen = stamp.Pen;
        var share = Math.Clamp(influence / pen.Radius, 0f, 1f);
        if (!vertex.IsGrowing)
            _paintList.Add(vertex);
        vertex.Add(new()
        {
            Color = stamp.Color,
            Start = pen.StartCurve.At(share) * pen.Height,
            End = Math.Min(pen.EndCurve.At(share) * pen.Height, limit),
            Time = App.Current.Clock.Now + pen.PaintDelay,
            Speed = pen.FlowSpeed / pen.Radius,
        });
        vertex.IsBlurred |= stamp.Blurs;
    }

    void ForgetFinished() => _paintList.RemoveAll(static vertex => !vertex.IsGrowing);

    void DropPaint()
    {
        foreach (var vertex in _paintList)
            vertex.Drop();
        _paintList.Clear();
    }

    // The vertices that a fill will raise, without what else was growing there.
    List<PaintVertex> TakeOver(List<float> heights, Func<PaintVertex, float, bool> isChosen)
    {
        var chosen = PaintVertices.Where(vertex => vertex.Index < heights.Count && isChosen(vertex, heights[vertex.Index])).ToList();
        foreach (var vertex in chosen)
            vertex.Drop();
        ForgetFinished();
        return chosen;
    }

    void Animate(List<PaintVertex> vertices, float duration, Func<PaintVertex, float, float> heightAt, Action? onComplete)
    {
        var motion = Motion.Value(0f, 1f, duration, share =>
        {
            foreach (var vertex in vertices)
            {
                vertex.Height = heightAt(vertex, share);
                GridSurface.ModifyHeight(vertex.Index, vertex.Height);
            }
        }).Bind(this);
        if (onComplete != null)
            motion.Then(onComplete);
    }

    readonly record struct Stamp(GridPaintPen Pen, Color Color, bool Blurs, int Layer);

    readonly record struct Area(int RStart, int CStart, int REnd, int CEnd)
    {
        public Area Include(Area other) =>
            new(Math.Min(RStart, other.RStart), Math.Min(CStart, other.CStart), Math.Max(REnd, other.REnd), Math.Max(CEnd, other.CEnd));
    }
}
