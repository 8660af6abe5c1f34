using System.Buffers;

namespace Engine;

/// <summary>Something flat that an interface shows. It makes its triangles anew only when its look or size changed.</summary>
public abstract class Graphic : Component
{
    [Authored] internal Color _color = Color.White;
    [Authored] internal bool _isTouchable = true;
    [Authored] internal bool _isGrey;

    readonly FlatMesh _mesh = new();
    Rect _meshRect;
    float _meshPixels;
    int _meshVersion;
    bool _isMeshStale = true;

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The nearest canvas around it.</summary>
    public Canvas? Canvas => Transform.Enclosure.Canvas;

    public Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            var old = _color;
            _color = value;
            OnColorChanged(old);
            MarkChanged();
        }
    }

    public float Opacity { get => _color.A; set => Color = _color with { A = value }; }

    /// <summary>Whether it catches touches; what it shows doesn't matter.</summary>
    public bool IsTouchable { get => _isTouchable; set => _isTouchable = value; }

    /// <summary>Shown without its colours.</summary>
    public bool IsGrey
    {
        get => _isGrey;
        set
        {
            if (_isGrey == value)
                return;
            _isGrey = value;
            MarkChanged();
        }
    }

    internal virtual bool IsVisible => _color.A > 0.002f;

    /// <summary>The colour that everything in the mesh is multiplied by.</summary>
    private protected virtual Color Tint => _color;

    /// <summary>Whether it looks best in step with the screen's pixels.</summary>
    private protected virtual bool IsSnapped => false;

    /// <summary>Changes when something outside made the triangles worthless.</summary>
    private protected virtual int MeshVersion => 0;

    /// <summary>Whether a touch at this point, seen from the pivot and within the rectangle, is one of it.</summary>
    public virtual bool Catches(Vector2 point) => true;

    /// <summary>Makes the triangles for the present size. <paramref name="pixelsPerUnit"/> tells how fine the screen is.</summary>
    protected abstract void MakeMesh(FlatMesh mesh, float pixelsPerUnit);

    /// <summary>Its triangles have to be made anew.</summary>
    protected void MarkMeshChanged()
    {
        _isMeshStale = true;
        MarkChanged();
    }

    private protected void MarkChanged() => Rect.Canvas?.MarkChanged();

    private protected virtual void OnColorChanged(Color old) { }

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkMeshChanged();
    }

    protected override void OnEnabled() => TellCameOrWent();
    protected override void OnDisabled() => TellCameOrWent();

    void TellCameOrWent()
    {
        Rect.Canvas?.MarkTreeChanged();
        // With it comes and goes its wish for room.
        LayoutPass.Current.Mark(Rect);
    }

    internal void Draw(VertexBatch batch, Color look, bool isGrey, Rect clip, Mask? shape, Canvas canvas)
    {
        var mesh = FreshMesh(canvas.PixelsPerUnit);
        var tint = Tint * look;
        var toWorld = IsSnapped ? canvas.SnapToPixels(Rect.ToWorld) : Rect.ToWorld;
        var corners = ArrayPool<BatchVertex>.Shared.Rent(Math.Max(1, mesh.Vertices.Length));
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            ref readonly var vertex = ref mesh.Vertices[i];
            corners[i] = new(Vector3.Transform(new Vector3(vertex.Position, 0), toWorld), vertex.Uv, vertex.Color * tint);
        }
        DrawRuns(batch, mesh, corners, isGrey || _isGrey ? "grey" : "", clip, shape);
        ArrayPool<BatchVertex>.Shared.Return(corners);
    }

    internal bool IsMetBy(Ray ray) => Rect.IsNear(ray) && Rect.TryMeet(ray, out var point) && Rect.Rect.Contains(point) && Catches(point);

    FlatMesh FreshMesh(float pixelsPerUnit)
    {
        var rect = Rect.Rect;
        var version = MeshVersion;
        if (!_isMeshStale && rect == _meshRect && pixelsPerUnit == _meshPixels && version == _meshVersion)
            return _mesh;
        (_isMeshStale, _meshRect, _meshPixels, _meshVersion) = (false, rect, pixelsPerUnit, version);
        _mesh.Clear();
        MakeMesh(_mesh, pixelsPerUnit);
        return _mesh;
    }

    void DrawRuns(VertexBatch batch, FlatMesh mesh, BatchVertex[] corners, string shader, Rect clip, Mask? shape)
    {
        for (var i = 0; i < mesh.Runs.Length; i++)
        {
            var run = mesh.Runs[i];
            var (vertexEnd, indexEnd) = i + 1 < mesh.Runs.Length
                ? (mesh.Runs[i + 1].FirstVertex, mesh.Runs[i + 1].FirstIndex)
                : (mesh.Vertices.Length, mesh.Indices.Length);
            if (indexEnd > run.FirstIndex)
                batch.AddTriangles(corners.AsSpan(run.FirstVertex, vertexEnd - run.FirstVertex), mesh.Indices[run.FirstIndex..indexEnd],
                    run.FirstVertex, run.Texture, shader, clip, shape);
        }
    }
}
