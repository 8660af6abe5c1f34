using System.Diagnostics.CodeAnalysis;

namespace Toolbox;

/// <summary>
/// The flat mesh of a grid whose vertices can be raised and tinted one by one. Odd rows are shifted by half a column,
/// so that each vertex has six neighbours. Lists with one value a vertex go row by row, as <see cref="GetGridIndex"/> counts.
/// </summary>
public sealed class GridMesh : Component
{
    [Authored] internal float _width = 1f;
    [Authored] internal float _height = 1f;
    [Authored] internal int _row = 1;
    [Authored] internal int _col = 1;
    [Authored] internal Color _color = Color.White;

    /// <summary>A relief to begin with; flat without one.</summary>
    [Authored] internal GridHeightmapObject? _heightmapObj;

    Mesh? _mesh;

    public float Width => _width;
    public float Height => _height;

    /// <summary>Rows of cells; there is one row of vertices more.</summary>
    public int Row => _row;
    public int Col => _col;
    public int GPCount => (_row + 1) * (_col + 1);
    public float OriginX => -_width / 2f;
    public float OriginZ => -_height / 2f;

    /// <summary>From one row to the next.</summary>
    public float RPercision => _height / _row;
    public float CPercision => _width / _col;

    /// <summary>The grid's own: what others show doesn't change with it.</summary>
    public Mesh Mesh
    {
        get
        {
            if (_mesh.IsMissing())
                _mesh = MeshFilter.OwnMesh();
            if (_mesh.IsMissing())
                UpdateMesh();
            return _mesh;
        }
    }

    public MeshRenderer MeshFilter => Object.GetOrAdd<MeshRenderer>();

    /// <summary>Builds the mesh anew.</summary>
    [MemberNotNull(nameof(_mesh))]
    public void UpdateMesh()
    {
        var vertices = new Vector3[GPCount];
        var uvs = new Vector2[GPCount];
        for (var r = 0; r <= _row; r++)
            for (var c = 0; c <= _col; c++)
            {
                ConvertGridToLocal(r, c, out var x, out var z);
                var y = _heightmapObj.OrNull()?.GetSample((float)r / _row, (float)c / _col) ?? 0f;
                var index = GetGridIndex(r, c);
                vertices[index] = new(x, y, z);
                uvs[index] = new((x - OriginX) / _width, 1f - (z - OriginZ) / _height);
            }
        var colors = new Color[GPCount];
        Array.Fill(colors, _color);

        _mesh = new();
        _mesh.Name = $"gridmesh{_mesh.Id}";
        _mesh.Set(vertices, Triangles(), uvs: uvs, colors: colors);
        MeshFilter.Mesh = _mesh;
    }

    public int GetGridIndex(int r, int c) => r * (_col + 1) + c;

    public void ConvertGridToLocal(int r, int c, out float x, out float z)
    {
        x = OriginX + CPercision * (c + Shift(r));
        z = OriginZ + RPercision * r;
    }

    /// <summary>The nearest vertex, also beyond the border.</summary>
    public void ConvertLocalToGrid(float x, float z, out int r, out int c)
    {
        r = (int)MathF.Round((z - OriginZ) / RPercision);
        c = (int)MathF.Round((x - OriginX) / CPercision - Shift(r));
    }

    public void ConvertWorldToGrid(Vector3 position, out int r, out int c)
    {
        var local = Transform.InversePoint(position);
        ConvertLocalToGrid(local.X, local.Z, out r, out c);
    }

    /// <summary>The vertices within a radius and those around them; the ends belong to it.</summary>
    public void CalculateRectangleByLocal(float x, float z, float radius, out int rStart, out int cStart, out int rEnd, out int cEnd)
    {
        ConvertLocalToGrid(x, z, out var r, out var c);
        var rows = (int)MathF.Ceiling(radius / RPercision) + 1;
        var columns = (int)MathF.Ceiling(radius / CPercision) + 1;
        (rStart, cStart) = (Math.Max(r - rows, 0), Math.Max(c - columns, 0));
        (rEnd, cEnd) = (Math.Min(r + rows, _row), Math.Min(c + columns, _col));
    }

    /// <summary>The six vertices around one that doesn't lie at the border.</summary>
    internal void FindNeighbours(int r, int c, Span<int> six)
    {
        var index = GetGridIndex(r, c);
        // Seen from an even row, the rows beside it are shifted to the right.
        var first = r % 2 == 0 ? index - 1 : index;
        var row = _col + 1;
        (six[0], six[1]) = (index - 1, index + 1);
        (six[2], six[3]) = (first - row, first - row + 1);
        (six[4], six[5]) = (first + row, first + row + 1);
    }

    static float Shift(int r) => 0.5f * (r % 2);

    // Each cell is cut along its shorter diagonal, which changes with the shift.
    int[] Triangles()
    {
        var triangles = new List<int>(_row * _col * 6);
        for (var r = 0; r < _row; r++)
            for (var c = 0; c < _col; c++)
            {
                var (near, far) = (GetGridIndex(r, c), GetGridIndex(r + 1, c));
                triangles.AddRange(r % 2 == 0
                    ? [near, far, near + 1, far + 1, near + 1, far]
                    : [near, far, far + 1, near, far + 1, near + 1]);
            }
        return [.. triangles];
    }
}
