using System.Runtime.InteropServices;

namespace Window.Drawing;

/// <summary>What one camera has to draw, in order. The lists keep their memory from frame to frame.</summary>
sealed class DrawList(ShaderSet surfaceShaders)
{
    // In pixels. Below it a thing is drawn by its mesh for far away.
    const float Small = 40f;

    readonly Material _missing = new("plastic", new(0.8f, 0.8f, 0.8f));
    readonly List<DrawItem> _items = [];
    readonly List<DrawKey> _still = [];
    readonly List<DrawKey> _stillLayers = [];
    readonly List<DrawKey> _solid = [];
    readonly List<DrawKey> _layers = [];
    readonly Vector4[] _walls = new Vector4[6];

    /// <summary>The box around everything that throws a shadow; null when nothing does.</summary>
    public Bounds? ShadowBounds { get; private set; }

    public ReadOnlySpan<DrawItem> Items => CollectionsMarshal.AsSpan(_items);

    /// <summary>Whether there are things that hardly ever move. They are drawn first, as a picture of their own.</summary>
    public bool HasStillThings => _still.Count + _stillLayers.Count > 0;

    public bool HasSolidThings => _still.Count + _solid.Count > 0;

    /// <summary>Whether it matters what lies before what; canvases take care of that themselves.</summary>
    public bool HasDepths { get; private set; }

    public ReadOnlySpan<DrawKey> Still => CollectionsMarshal.AsSpan(_still);

    /// <summary>The shade and the light on still things, and all else that is see-through and hardly ever moves.</summary>
    public ReadOnlySpan<DrawKey> StillLayers => CollectionsMarshal.AsSpan(_stillLayers);

    /// <summary>The solid things of the open world, near ones first: they spare the card what they hide.</summary>
    public ReadOnlySpan<DrawKey> Solid => CollectionsMarshal.AsSpan(_solid);

    /// <summary>What lies over each other by sorting order, far things first: see-through things, canvases and all that stands in these.</summary>
    public ReadOnlySpan<DrawKey> Layers => CollectionsMarshal.AsSpan(_layers);

    public ref readonly DrawItem this[DrawKey key] => ref CollectionsMarshal.AsSpan(_items)[key.Number];

    public void Collect(Camera camera, IReadOnlyList<Renderer> renderers, Surroundings around)
    {
        _items.Clear();
        _still.Clear();
        _stillLayers.Clear();
        _solid.Clear();
        _layers.Clear();
        ShadowBounds = null;
        HasDepths = false;
        FindWalls(around.View * around.Lens);
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (!renderer.IsShownBy(camera))
                continue;
            if (renderer is SurfaceRenderer surface)
                Add(surface, camera, around);
            else if (renderer is BatchRenderer batches)
                Add(batches, camera, around);
        }
        CollectionsMarshal.AsSpan(_still).Sort();
        CollectionsMarshal.AsSpan(_stillLayers).Sort();
        CollectionsMarshal.AsSpan(_solid).Sort();
        CollectionsMarshal.AsSpan(_layers).Sort();
    }

    /// <summary>Another number as soon as these things, or the order in which they're drawn, would give another picture.</summary>
    public int Fingerprint(bool onlyStill)
    {
        var hash = new HashCode();
        Note(_still, ref hash);
        Note(_stillLayers, ref hash);
        if (onlyStill)
            return hash.ToHashCode();
        Note(_solid, ref hash);
        Note(_layers, ref hash);
        return hash.ToHashCode();
    }

    void Note(List<DrawKey> things, ref HashCode hash)
    {
        foreach (var thing in CollectionsMarshal.AsSpan(things))
            hash.Add(this[thing].Fingerprint);
    }

    void Add(SurfaceRenderer renderer, Camera camera, Surroundings around)
    {
        renderer.Prepare(camera);
        if (renderer.Surface is not { Triangles.Length: > 0 } mesh)
            return;
        var bounds = renderer.WorldBounds;
        if (!IsInView(bounds))
            return;
        var place = renderer.SurfaceToWorld * around.View;
        var distance = Vector3.Transform(bounds.Center, around.View).Z;
        if (!TryPlace(renderer, camera, out var common))
            return;
        if (mesh.FromAfar is { } simple && PixelsAcross(bounds, distance, camera, around.Lens) < Small)
            mesh = simple;
        var standsStill = renderer.StandsStill && common.Sheet == null;
        var materials = renderer._materials;
        for (var i = 0; i < Math.Max(materials.Length, mesh.PartCount); i++)
        {
            var material = materials.Length == 0 ? null : materials[Math.Min(i, materials.Length - 1)].OrNull();
            material ??= _missing;
            var item = common with
            {
                Mesh = mesh,
                Part = i < mesh.PartCount ? i : -1,
                Look = DrawnMaterial.Of(material, surfaceShaders),
                IsTwoSided = material.IsTwoSided,
                IsSolid = !material.IsSeeThrough,
                ThrowsShadow = renderer.ThrowsShadow && !material.IsSeeThrough,
                Place = place,
            };
            if (item.ThrowsShadow)
                ShadowBounds = ShadowBounds?.Include(bounds) ?? bounds;
            if (item is { IsSolid: true, Sheet: null })
                (standsStill ? _still : _solid).Add(DrawKey.Solid(material.Order, distance, _items.Count));
            else
                (standsStill ? _stillLayers : _layers).Add(KeyOf(renderer, item.IsSolid, material.Order, distance, around));
            _items.Add(item);
            HasDepths |= item.Sheet == null;
        }
    }

    void Add(BatchRenderer renderer, Camera camera, Surroundings around)
    {
        var batch = renderer.Batch(camera);
        if (batch.Parts.Length == 0)
            return;
        // What lies in a canvas fades and is cut there.
        var common = new DrawItem { Opacity = 1f, Sheet = renderer is Canvas { Camera: not null } sheet ? sheet : null };
        if (renderer is not Canvas && !TryPlace(renderer, camera, out common))
            return;
        var distance = Vector3.Transform(renderer.WorldBounds.Center, around.View).Z;
        _layers.Add(KeyOf(renderer, isSolid: false, DrawKey.BatchOrder, distance, around));
        _items.Add(common with { Batch = batch, IgnoresDepth = !renderer.IsHiddenByThings });
        HasDepths |= common.Sheet == null && renderer.IsHiddenByThings;
    }

    static float PixelsAcross(Bounds bounds, float distance, Camera camera, in Matrix4x4 lens) =>
        bounds.Size.Length() * lens.M22 * camera.PixelArea.Height / 2 / Math.Max(distance * lens.M34 + lens.M44, 1e-3f);

    /// <summary>What the parts of the interface around it do to a thing; false when nothing of it is left to be seen.</summary>
    static bool TryPlace(Renderer renderer, Camera camera, out DrawItem common)
    {
        var (_, group, mask) = renderer.Transform.Enclosure;
        var (opacity, clip) = (group?.TotalOpacity ?? 1f, default(Rect));
        common = default;
        if (opacity <= 0.002f || mask?.TryGetClip(camera, out clip) == false)
            return false;
        common = new() { Opacity = opacity, Clip = clip, Shape = mask?.Shaped, Sheet = renderer.Host is { Camera: not null } host ? host : null };
        return true;
    }

    DrawKey KeyOf(Renderer renderer, bool isSolid, int order, float distance, Surroundings around)
    {
        if ((renderer as Canvas ?? renderer.Host) is not { } canvas)
            return DrawKey.SeeThrough(renderer.SortingOrder, order, distance, _items.Count);
        var sheetDistance = Vector3.Transform(canvas.Root.Transform.Position, around.View).Z;
        return isSolid
            ? DrawKey.InCanvas(canvas.TotalOrder, sheetDistance, canvas.Level, isSolid, order, distance, _items.Count)
            : DrawKey.InCanvas(renderer.TotalOrder, sheetDistance, renderer == canvas ? canvas.Level : canvas.Level + 1, isSolid, order, distance, _items.Count);
    }

    // The six walls of the space that the camera sees; points inside lie on the positive side of all.
    void FindWalls(Matrix4x4 m)
    {
        var (x, y, z, w) = (Column(m, 0), Column(m, 1), Column(m, 2), Column(m, 3));
        (_walls[0], _walls[1], _walls[2]) = (w + x, w - x, w + y);
        (_walls[3], _walls[4], _walls[5]) = (w - y, w + z, w - z);
    }

    bool IsInView(Bounds bounds)
    {
        var (center, half) = (bounds.Center, bounds.Size / 2);
        foreach (var wall in _walls)
        {
            var normal = new Vector3(wall.X, wall.Y, wall.Z);
            if (Vector3.Dot(normal, center) + Vector3.Dot(Vector3.Abs(normal), half) + wall.W < 0)
                return false;
        }
        return true;
    }

    static Vector4 Column(in Matrix4x4 m, int index) => new(m[0, index], m[1, index], m[2, index], m[3, index]);
}
