namespace Engine;

/// <summary>A rectangle of which a hand, turning around the middle, has uncovered a part.</summary>
readonly struct RoundFill(FlatMesh mesh, Rect place, Rect uv)
{
    const float ToRadians = MathF.PI / 180f;

    public void Add(float start, float amount, bool isClockwise)
    {
        var sweep = 360f * amount;
        var from = isClockwise ? start : start - sweep;
        var center = Vertex(place.Center);
        var last = Vertex(Edge(from));
        // The outline bends at the corners; the hand stops there on its way.
        for (var angle = NextCorner(from); angle < from + sweep; angle = NextCorner(angle))
            last = AddSlice(center, last, Vertex(Edge(angle)));
        AddSlice(center, last, Vertex(Edge(from + sweep)));
    }

    int AddSlice(int center, int from, int to)
    {
        mesh.AddTriangle(center, from, to);
        return to;
    }

    int Vertex(Vector2 point) => mesh.AddVertex(
        point,
        new(uv.X + uv.Width * (point.X - place.X) / place.Width, uv.Y + uv.Height * (place.Max.Y - point.Y) / place.Height),
        Color.White);

    // Angles are taken as if the rectangle were a square, so that a quarter is a quarter in any proportion.
    static float NextCorner(float angle) => (MathF.Floor((angle - 45f) / 90f + 1e-4f) + 1) * 90f + 45f;

    Vector2 Edge(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * ToRadians);
        var reach = 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
        return place.Center + new Vector2(sin, cos) * reach * place.Size;
    }
}
