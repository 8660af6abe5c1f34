using System.Diagnostics.CodeAnalysis;

namespace Toolbox;

/// <summary>
/// The live heights and colours of the grid beside it. However much changes within a frame, the mesh is written once at its end.
/// </summary>
public sealed class GridSurface : Component
{
    // Lower paint can't be seen.
    const float LeastPaint = 0.001f;

    // Nobody paints into the last corner: an area counts as complete a little earlier.
    const float Leniency = 1.05f;

    /// <summary>Their order numbers them from 1; layer 0 is everywhere.</summary>
    [Authored] internal List<GridLayer> _gridLayers = [];

    /// <summary>Heights sink the vertices instead of raising them.</summary>
    [Authored] internal bool _isDownHeight;

    readonly List<GridRecord> _records = [];
    GridVertex[]? _gridVertices;
    Vector3[] _vertices = [];
    Color[] _colors = [];
    bool _isDirty;

    public GridMesh GridMesh => field ??= Get<GridMesh>() ?? throw new InvalidOperationException($"{this} needs a grid beside it.");
    public int RecordCount => _records.Count;

    public IReadOnlyList<GridVertex> GridVertices
    {
        get
        {
            InitVertices();
            return _gridVertices;
        }
    }

    /// <summary>Reads the vertices from the mesh, once.</summary>
    [MemberNotNull(nameof(_gridVertices))]
    public void InitVertices()
    {
        if (_gridVertices != null)
            return;
        _vertices = GridMesh.Mesh.Vertices.ToArray();
        _colors = GridMesh.Mesh.Colors.ToArray();
        _gridVertices = new GridVertex[_vertices.Length];
        for (var i = 0; i < _gridVertices.Length; i++)
            _gridVertices[i] = new() { vertex = _vertices[i], color = _colors[i], mask = MaskOf(i) };
    }

    /// <summary>The layer of this number; none for 0 and for numbers beyond the last.</summary>
    internal GridLayer? GetLayer(int layer) => layer >= 1 && layer <= _gridLayers.Count ? _gridLayers[layer - 1] : null;

    /// <summary>The bit of a layer in the masks of its vertices.</summary>
    public static int GetPaintMask(int layer) => layer < 1 ? 0 : 1 << layer - 1;

    public void ModifyHeightColor(int index, float height, Color color, bool blur)
    {
        var vertex = GridVertices[index];
        (vertex.height, vertex.color, vertex.cBlur, vertex.cFlag) = (height, color, blur, height >= LeastPaint);
        _isDirty = true;
    }

    public void ModifyHeight(int index, float height)
    {
        GridVertices[index].height = height;
        _isDirty = true;
    }

    /// <summary>Moves a vertex. Unless it's reset, its way up or down counts as painted height.</summary>
    public void ModifyVertex(int index, Vector3 vertex, bool reset)
    {
        var old = GridVertices[index];
        var ground = reset ? vertex.Y : old.vertex.Y;
        (old.vertex, old.height) = (vertex with { Y = ground }, vertex.Y - ground);
        _isDirty = true;
    }

    /// <summary>How much of a layer is painted, from 0 to 1; of the whole surface for layer 0.</summary>
    public float CalculatePaintProgressInArea(int layer)
    {
        var mask = GetPaintMask(layer);
        var (count, painted) = (0, 0);
        foreach (var vertex in GridVertices)
        {
            if (layer >= 1 && (vertex.mask & mask) == 0)
                continue;
            count++;
            if (vertex.height > 0f)
                painted++;
        }
        return count == 0 ? 0f : Math.Clamp((float)painted / count * Leniency, 0f, 1f);
    }

    public void RecordSurface(string name) => _records.Add(new(name,
        [.. GridVertices.Select(vertex => new RecordVertex(vertex.height, vertex.color, vertex.cFlag, vertex.cBlur))]));

    /// <summary>Goes back to the first record and forgets them all.</summary>
    public void RevertFirst() => RevertTo(0);

    /// <summary>Goes back to the last record and forgets it.</summary>
    public void RevertLast() => RevertTo(_records.Count - 1);

    /// <summary>Goes back to the first record of this name and forgets it with all later ones.</summary>
    public void RevertRecord(string? name)
    {
        if (!string.IsNullOrEmpty(name))
            RevertTo(_records.FindIndex(record => record.name == name));
    }

    public void RevertRecord(GridRecord? record)
    {
        if (record == null)
            return;
        var vertices = GridVertices;
        if (record.vertices.Length != vertices.Count)
            throw new ArgumentException($"The record '{record.name}' is of another surface.", nameof(record));
        for (var i = 0; i < vertices.Count; i++)
            (vertices[i].height, vertices[i].color, vertices[i].cFlag, vertices[i].cBlur) = record.vertices[i];
        _isDirty = true;
    }

    protected override void OnFirstFrame() => InitVertices();

    protected override void OnLateFrame()
    {
        if (_isDirty)
            Refresh();
    }

    int MaskOf(int index)
    {
        var mask = 0;
        for (var layer = 1; layer <= _gridLayers.Count; layer++)
            if (_gridLayers[layer - 1].GridMask?.IsMask(index) == true)
                mask |= GetPaintMask(layer);
        return mask;
    }

    void RevertTo(int index)
    {
        if (index < 0 || index >= _records.Count)
            return;
        var record = _records[index];
        _records.RemoveRange(index, _records.Count - index);
        RevertRecord(record);
    }

    void Refresh()
    {
        _isDirty = false;
        InitVertices();
        BlurColor(_gridVertices);
        var up = _isDownHeight ? -1f : 1f;
        for (var i = 0; i < _gridVertices.Length; i++)
        {
            var vertex = _gridVertices[i];
            _vertices[i] = vertex.vertex with { Y = vertex.vertex.Y + vertex.height * up };
            _colors[i] = vertex.color;
        }
        GridMesh.Mesh.SetVertices(_vertices);
        GridMesh.Mesh.SetColors(_colors);
        GridMesh.Mesh.RecalculateNormals();
    }

    // Blends each fresh vertex with its neighbours as they were before, more visible ones counting more.
    void BlurColor(GridVertex[] vertices)
    {
        for (var i = 0; i < vertices.Length; i++)
            _colors[i] = vertices[i].color;
        Span<int> neighbours = stackalloc int[6];
        for (var r = 1; r < GridMesh.Row; r++)
            for (var c = 1; c < GridMesh.Col; c++)
            {
                var vertex = vertices[GridMesh.GetGridIndex(r, c)];
                if (!vertex.cFlag || !vertex.cBlur)
                    continue;
                GridMesh.FindNeighbours(r, c, neighbours);
                vertex.color = Blend(vertex.color, neighbours);
                vertex.cBlur = false;
            }
    }

    Color Blend(Color own, ReadOnlySpan<int> neighbours)
    {
        var (sum, weight) = (Channels(own), 1f);
        foreach (var index in neighbours)
        {
            sum += Channels(_colors[index]) * _colors[index].A;
            weight += _colors[index].A;
        }
        sum /= weight;
        return new(sum.X, sum.Y, sum.Z, sum.W);
    }

    static Vector4 Channels(Color color) => new(color.R, color.G, color.B, color.A);
}
