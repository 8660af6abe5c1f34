using System.Runtime.InteropServices;

namespace Toolbox;

/// <summary>Turns the stamps of brushes into paint that grows on the surface beside it.</summary>
public sealed class GridPaintable : Component
{
    // The height of unpainted vertices. It can't be seen, but where paint flows without rising it counts as painted.
    const float Tiny = float.Epsilon;

    // A fill leaves alone what lacks less.
    const float LeastFill = 0.001f;

    // The vertices whose paint still grows, in the order in which they got it.
    readonly List<PaintVertex> _paintList = [];
    Vector2 _paintLast;

    public GridSurface GridSurface => field ??= Get<GridSurface>() ?? throw new InvalidOperationException($"{this} needs a surface beside it.");

    GridMesh GridMesh => GridSurface.GridMesh;

    PaintVertex[] PaintVertices => field ??= [.. GridSurface.GridVertices.Select((vertex, i) => new PaintVertex(i) { color = vertex.color })];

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
            foreach (var painting in vertex.paintings)
                vertex.height = Math.Max(vertex.height, painting.End);
            vertex.paintings.Clear();
            GridSurface.ModifyHeightColor(vertex.idx, vertex.height, vertex.color, blur: false);
        }
        _paintList.Clear();
    }

    /// <summary>Raises a layer to its heights. Where there is no such layer, nothing happens and nobody is called.</summary>
    public void PaintFill(int layer, float duration, Action? onComplete = null)
    {
        if (GridSurface.GetLayer(layer)?.GetHeights() is not { } heights)
            return;
        var chosen = TakeOver(heights, static (vertex, height) => height - vertex.height >= LeastFill);
        Animate(chosen, duration, (vertex, share) => float.Lerp(vertex.height, heights[vertex.idx], share), onComplete);
    }

    /// <summary>Raises a layer to its heights; what wasn't painted yet gets this colour.</summary>
    public void PaintFill(int layer, float duration, Color color, Action? onComplete = null)
    {
        if (GridSurface.GetLayer(layer)?.GetHeights() is not { } heights)
            return;
        var chosen = TakeOver(heights, static (_, height) => height > LeastFill);
        foreach (var vertex in chosen)
        {
            if (vertex.height > LeastFill)
                continue;
            vertex.color = color.WithAlpha(1f);
            GridSurface.ModifyHeightColor(vertex.idx, vertex.height, vertex.color, vertex.cblur);
        }
        Animate(chosen, duration, (vertex, share) => Math.Max(vertex.height, heights[vertex.idx] * share), onComplete);
    }

    /// <summary>Gives a colour to all vertices that are at least this opaque, and hides the others.</summary>
    public void PaintColor(Color color, float limit)
    {
        DropPaint();
        foreach (var vertex in PaintVertices)
        {
            vertex.color = vertex.color.A >= limit ? color : Color.Clear;
            // A new colour alone doesn't make a vertex painted.
            var height = Math.Min(vertex.height, GridSurface.GridVertices[vertex.idx].height);
            GridSurface.ModifyHeightColor(vertex.idx, height, vertex.color, blur: false);
        }
    }

    public void Clear(Color color)
    {
        DropPaint();
        foreach (var vertex in PaintVertices)
        {
            (vertex.height, vertex.color, vertex.cblur) = (Tiny, color, false);
            GridSurface.ModifyHeightColor(vertex.idx, 0f, color, blur: false);
        }
    }

    /// <summary>Takes over how the surface is, after that went back to a record.</summary>
    public void Reset()
    {
        DropPaint();
        foreach (var vertex in PaintVertices)
        {
            var painted = GridSurface.GridVertices[vertex.idx];
            (vertex.height, vertex.color, vertex.cblur) = (Math.Max(painted.height, Tiny), painted.color, false);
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
            Grow(vertex, now);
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
        if (vertex.paintings.Count == 0)
            _paintList.Add(vertex);
        vertex.paintings.Add(new()
        {
            Color = stamp.Color,
            Start = pen.StartCurve.At(share) * pen.Height,
            End = Math.Min(pen.EndCurve.At(share) * pen.Height, limit),
            Time = App.Current.Clock.Now + pen.PaintDelay,
            Speed = pen.FlowSpeed / pen.Radius,
        });
        vertex.cblur |= stamp.Blurs;
    }

    // Paint may rise above its end on the way there. New paint mixes into the colour by the height that it adds.
    void Grow(PaintVertex vertex, double now)
    {
        var (old, peak, hasBegun) = (vertex.height, vertex.height, false);
        var (mix, weight) = (Hue(vertex.color) * old, old);
        foreach (ref var painting in CollectionsMarshal.AsSpan(vertex.paintings))
        {
            painting.Progress = painting.Speed * (float)(now - painting.Time);
            if (painting.Progress <= 0f)
                continue;
            hasBegun = true;
            var height = float.Lerp(painting.Start, painting.End, Math.Min(painting.Progress, 1f));
            var reached = Math.Clamp(height, 0f, Math.Max(painting.End, 0f));
            peak = Math.Max(peak, height);
            vertex.height = Math.Max(vertex.height, reached);
            var added = Math.Max(reached - painting.Value, 0f);
            painting.Value += added;
            mix += Hue(painting.Color) * added;
            weight += added;
        }
        if (!hasBegun)
            return;
        if (weight > old)
            vertex.color = new(mix.X / weight, mix.Y / weight, mix.Z / weight);
        vertex.paintings.RemoveAll(static painting => painting.Progress >= 1f);
        GridSurface.ModifyHeightColor(vertex.idx, peak, vertex.color, vertex.cblur);
    }

    static Vector3 Hue(Color color) => new(color.R, color.G, color.B);

    void ForgetFinished() => _paintList.RemoveAll(static vertex => vertex.paintings.Count == 0);

    void DropPaint()
    {
        foreach (var vertex in _paintList)
            vertex.paintings.Clear();
        _paintList.Clear();
    }

    // The vertices that a fill will raise, without what else was growing there.
    List<PaintVertex> TakeOver(List<float> heights, Func<PaintVertex, float, bool> isChosen)
    {
        var chosen = PaintVertices.Where(vertex => vertex.idx < heights.Count && isChosen(vertex, heights[vertex.idx])).ToList();
        foreach (var vertex in chosen)
            vertex.paintings.Clear();
        ForgetFinished();
        return chosen;
    }

    void Animate(List<PaintVertex> vertices, float duration, Func<PaintVertex, float, float> heightAt, Action? onComplete)
    {
        var motion = Motion.Value(0f, 1f, duration, share =>
        {
            foreach (var vertex in vertices)
            {
                vertex.height = heightAt(vertex, share);
                GridSurface.ModifyHeight(vertex.idx, vertex.height);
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

    sealed class PaintVertex(int idx)
    {
        public readonly int idx = idx;
        public readonly List<Painting> paintings = [];
        public float height = Tiny;
        public Color color;
        public bool cblur;
    }

    /// <summary>The part of a stamp that grows on one vertex.</summary>
    struct Painting
    {
        public Color Color;
        public float Start;
        public float End;
        public double Time;
        public float Speed;
        public float Progress;

        /// <summary>The height that already counts in the vertex' colour.</summary>
        public float Value;
    }
}
