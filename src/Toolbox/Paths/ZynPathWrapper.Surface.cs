namespace Toolbox;

// The surface between the edges of the profile. Each side has two bands of vertices, one along either of its edges, and
// each piece of the way its own places in them, so that every face can have its own light and texture. The bands of side
// 0 come first; the ends of the way follow the last band.
public sealed partial class ZynPathWrapper
{
    int BandCount => _sides * 2;
    int BandLength => _knots.Count * 2 - 2;
    int CapStart => BandCount * BandLength;

    Vector3[] CalcVertex(Vector3[][] edges)
    {
        var vertices = new Vector3[CapStart + (_cap ? BandCount : 0)];
        for (var i = 0; i < CapStart; i++)
        {
            var (band, place) = Math.DivRem(i, BandLength);
            vertices[i] = edges[EdgeOf(band) % _sides][KnotOf(place)];
        }
        for (var i = 0; _cap && i < _sides; i++)
            (vertices[CapStart + i], vertices[CapStart + _sides + i]) = (edges[i][^1], edges[i][0]);
        return vertices;
    }

    int[] CalcTriangle()
    {
        var triangles = new List<int>(_sides * (_knots.Count + 1) * 6);
        for (var side = 0; side < _sides; side++)
            for (var i = 0; i < BandLength; i += 2)
            {
                var here = side * 2 * BandLength + i;
                var there = here + BandLength;
                triangles.AddRange(_flip
                    ? [here, here + 1, there, there, here + 1, there + 1]
                    : [here + 1, here, there, here + 1, there, there + 1]);
            }
        var (end, start) = (CapStart, CapStart + _sides);
        for (var i = 1; _cap && i < _sides - 1; i++)
            triangles.AddRange([end, end + i, end + i + 1, start, start + i + 1, start + i]);
        return [.. triangles];
    }

    Vector3[] CalcNormal(Vector3[] vertices)
    {
        var normals = new Vector3[vertices.Length];
        for (var i = 0; i < CapStart; i++)
            normals[i] = (vertices[i] - _knots[KnotOf(i % BandLength)]).Unit() * (_flip ? -1f : 1f);
        for (var i = CapStart; i < normals.Length; i++)
            normals[i] = i < CapStart + _sides ? _tangents[^1] : -_tangents[0];
        return normals;
    }

    void PivotAdjust(Vector3[] vertices)
    {
        var lift = _bitangents[0] * (_isRectangle ? _rectSize.Y : _tubeRadius);
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] += lift;
    }

    Vector2[] CalcUV(Vector3[] vertices)
    {
        var uvs = new Vector2[vertices.Length];
        for (var band = 0; band < BandCount; band++)
        {
            var around = EdgeOf(band) / (float)_sides;
            var places = vertices.AsSpan(band * BandLength, BandLength);
            if (_uvMethod == PathUvs.Aligned)
                Align(uvs, band, (around + _uvOffset.X) * _uvTile.X, places, vertices);
            else
                Spread(uvs.AsSpan(band * BandLength, BandLength), around, places);
        }
        for (var i = CapStart; i < uvs.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i - CapStart) / _sides + _capUvTile.X * MathF.PI / 180f);
            uvs[i] = new Vector2(cos, sin) * 2f * _tubeRadius * _capUvTile.Y;
        }
        return uvs;
    }

    void Spread(Span<Vector2> uvs, float around, ReadOnlySpan<Vector3> places)
    {
        var walked = 0f;
        for (var i = 0; i < uvs.Length; i++)
        {
            if (i % 2 == 1)
                walked += Vector3.Distance(places[i - 1], places[i]);
            var along = _uvMethod == PathUvs.ByLength ? walked : i / (uvs.Length - 1f);
            uvs[i] = new Vector2(around, along) * _uvTile + _uvOffset;
        }
    }

    void Align(Vector2[] uvs, int band, float x, ReadOnlySpan<Vector3> places, Vector3[] vertices)
    {
        var start = band * BandLength;
        for (var i = 0; i < BandLength; i += 2)
        {
            var before = start + i - BandLength;
            if (band > 0 && band % 2 == 0)
            {
                // The same edge, seen from its other side.
                (uvs[start + i], uvs[start + i + 1]) = (uvs[before], uvs[before + 1]);
                continue;
            }
            var (from, to) = (places[i], places[i + 1]);
            var y = band == 0 ? _uvOffset.Y : uvs[before].Y + _uvTile.Y * Ahead(vertices[before], vertices[before + 1], from, to);
            uvs[start + i] = new(x, y);
            uvs[start + i + 1] = new(x, y + Vector3.Distance(from, to) * _uvTile.Y);
        }
    }

    // How far a piece of this edge begins ahead of the same piece of the edge beside it.
    static float Ahead(Vector3 besideFrom, Vector3 besideTo, Vector3 from, Vector3 to)
    {
        var way = from - besideFrom;
        var distance = MathF.Abs(Vector3.Dot(way, (to - from).Unit()));
        return Vector3.Dot(besideTo - besideFrom, way) >= 0f ? distance : -distance;
    }

    // Two bands lie on each edge, but the first of all and the last, which close the ring.
    static int EdgeOf(int band) => (band + 1) / 2;
    static int KnotOf(int place) => (place + 1) / 2;
}
