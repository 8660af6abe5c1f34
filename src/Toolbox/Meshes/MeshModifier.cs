namespace Toolbox;

/// <summary>
/// Presses dents into the mesh of its object wherever a target stands in it: snow under a wheel, sand under a foot.
/// With repair the surface slowly rises again.
/// </summary>
public class MeshModifier : Component
{
    /// <summary>Works out the dents beside the frames. They are seen a frame later, and cost none of it.</summary>
    [Authored] internal bool _multithreadingSupported;

    /// <summary>How far the middle of a dent moves; only up and down, in the object's own space.</summary>
    [Authored] internal Vector3 _verticeDirection = -Vector3.UnitY;
    [Authored] internal float _radius = 0.8f;
    [Authored] internal bool _repair;

    /// <summary>The share of a dent that closes in a second, at first.</summary>
    [Authored] internal float _repairSpeed = 0.5f;
    [Authored] internal List<Transform> _targets = [];

    Mesh? _mesh;
    Vector3[] _originalVertices = [];

    // What the mesh shows, and where the next surface is made.
    Vector3[] _storedVertices = [];
    Vector3[] _nextVertices = [];

    // What is still to be done to the surface, and what is being done.
    List<Change> _changes = [];
    List<Change> _changesAtWork = [];
    bool _isAtWork;
    bool _isDented;

    /// <summary>What presses into the mesh.</summary>
    public IList<Transform> Targets => _targets;

    /// <summary>Presses one dent, deepest in the middle and level with the rest at its rim. All measures are the world's.</summary>
    public void InteractiveLandscape_ModifyMesh(Vector3 atPoint, float radius, Vector3 verticeDirection)
    {
        if (_mesh.IsMissing())
            return;
        _changes.Add(Change.Dent(Transform.ToWorld, atPoint, radius, verticeDirection.Y));
        _isDented = true;
    }

    protected override void OnCreated()
    {
        _mesh = Get<MeshRenderer>()?.OwnMesh();
        if (_mesh.IsMissing())
            return;
        _originalVertices = _mesh.Vertices.ToArray();
        _storedVertices = [.. _originalVertices];
        _nextVertices = new Vector3[_originalVertices.Length];
    }

    protected override void OnFixedStep()
    {
        foreach (var target in _targets)
            if (target.Exists())
                InteractiveLandscape_ModifyMesh(target.Position, _radius, _verticeDirection);
    }

    protected override void OnLateFrame()
    {
        if (_repair && _isDented)
            _changes.Add(Change.Repair(Math.Clamp(_repairSpeed * App.Current.Clock.Delta, 0f, 1f)));
        if (_changes.Count == 0 || _isAtWork)
            return;
        (_changes, _changesAtWork) = (_changesAtWork, _changes);
        if (_multithreadingSupported)
            ChangeBesideFrames().Forget();
        else
            Show(ChangeSurface());
    }

    async Task ChangeBesideFrames()
    {
        _isAtWork = true;
        var isWhole = await App.Current.MainThread.Work(ChangeSurface);
        _isAtWork = false;
        if (!IsDestroyed)
            Show(isWhole);
    }

    /// <summary>Makes the next surface; true when it is the original one again. It touches nothing that the frames use meanwhile.</summary>
    bool ChangeSurface()
    {
        _storedVertices.CopyTo(_nextVertices, 0);
        var isWhole = false;
        foreach (var change in _changesAtWork)
            isWhole = change.Apply(_nextVertices, _originalVertices);
        return isWhole;
    }

    void Show(bool isWhole)
    {
        _changesAtWork.Clear();
        (_storedVertices, _nextVertices) = (_nextVertices, _storedVertices);
        if (isWhole && _changes.Count == 0)
            _isDented = false;
        if (_mesh.IsMissing())
            return;
        _mesh.SetVertices(_storedVertices);
        _mesh.RecalculateNormals();
    }

    /// <summary>A dent, or a step back to the original surface.</summary>
    readonly record struct Change(Matrix4x4 ToWorld, Vector3 Point, float Radius, float Depth, float Closing)
    {
        public static Change Dent(in Matrix4x4 toWorld, Vector3 point, float radius, float depth) => new(toWorld, point, radius, depth, 0f);
        public static Change Repair(float share) => new(default, default, 0f, 0f, share);

        public bool Apply(Vector3[] vertices, Vector3[] originals) => Radius > 0f ? Press(vertices) : Close(vertices, originals);

        bool Press(Vector3[] vertices)
        {
            foreach (ref var vertex in vertices.AsSpan())
            {
                var distance = Vector3.Distance(Vector3.Transform(vertex, ToWorld), Point);
                if (distance < Radius)
                    vertex.Y += Depth * MathF.Cos(MathF.PI / 2f * distance / Radius);
            }
            return false;
        }

        bool Close(Vector3[] vertices, Vector3[] originals)
        {
            var isWhole = true;
            for (var i = 0; i < vertices.Length; i++)
            {
                isWhole &= Vector3.DistanceSquared(vertices[i], originals[i]) < 1e-10f;
                vertices[i] = Vector3.Lerp(vertices[i], originals[i], Closing);
            }
            return isWhole;
        }
    }
}
