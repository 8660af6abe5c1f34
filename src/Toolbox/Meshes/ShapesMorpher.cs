using Runtime;

namespace Toolbox;

/// <summary>
/// Morphs the mesh of its object from one shape into another where the player moves a tool over it. What little is left
/// at last completes itself. All shapes have the same vertices, each in another place.
/// </summary>
public sealed class ShapesMorpher : Component
{
    // What hardly has to move would otherwise be done last.
    const float MostGrowth = 5f;

    /// <summary>How far a vertex has to be, on any axis, before it goes on to the final shape.</summary>
    const float RetractingProgress = 0.9f;

    /// <summary>The start, the end, and perhaps what lies between.</summary>
    [Authored] internal List<Mesh> _interpolatedMeshes = [];

    /// <summary>What the finished parts settle into by themselves; none, and they stay.</summary>
    [Authored] internal Mesh? _finalMesh;
    [Authored] internal float _retractionSpeed = 1f;

    /// <summary>Without it nothing happens.</summary>
    [Authored] internal Transform? _toolRaycastPoint;

    /// <summary>How far above its point the tool works.</summary>
    [Authored] internal float _toolVerticalDisplacement;
    [Authored] internal float _radius = 1f;
    [Authored] internal float _strength = 0.1f;

    /// <summary>The tool's strength from its middle at 0 to its rim at 1.</summary>
    [Authored] internal Curve _falloffCurve = Curve.Line(0f, 1f, 1f, 0f);
    [Authored] internal float _horizontalStrength = 1f;
    [Authored] internal float _verticalStrength = 1f;

    /// <summary>The tool works at full strength when it moves one by this far in a frame.</summary>
    [Authored] internal float _distanceToPowerRatio = 3f;

    /// <summary>How much faster a vertex goes when it is nearly there.</summary>
    [Authored] internal float _progressToPowerRatio = 1f;

    /// <summary>From here on it completes itself.</summary>
    [Authored] internal float _autocompletePercentage = 0.9f;

    /// <summary>The tool isn't the mouse: its owner calls <see cref="Manipulate"/>.</summary>
    [Authored] internal bool _isNotMouse;
    [Authored] internal bool _needRecalNormal = true;

    Mesh? _mesh;
    Vector3[] _vertices = [];
    Vector3[] _progress = [];
    float[] _growth = [];
    bool[] _isRetracting = [];
    Vector3 _lastHitPos;
    bool _isManipulating;
    bool _isAutocompleting;
    bool _hasArrived;
    bool _isFinished;

    public event Action<ShapesMorpher>? Spawned;
    public event Action<ShapesMorpher>? Finished;

    /// <summary>Tells in every frame how much is done, from 0 to 1.</summary>
    public event Action<float>? ProgressChanged;

    /// <summary>Tells true when the tool begins to work, and false when it stops.</summary>
    public event Action<bool>? OperationStatusChange;

    public Transform? ToolPoint { get => _toolRaycastPoint.OrNull(); set => _toolRaycastPoint = value; }

    public float CurrentProgress { get; private set; }

    /// <summary>Whether the tool is at work.</summary>
    public bool CurOperationStatus { get; private set; }

    /// <summary>For the owner, who lets the device tremble with the tool; over with each stroke.</summary>
    public bool IsVibrate { get; set; } = true;

    /// <summary>Takes the tool a step further: the way since the last one is what works.</summary>
    public void Manipulate()
    {
        if (_isAutocompleting || _toolRaycastPoint.IsMissing() || !_isNotMouse && !GameInputManager.IsTouchMoveing())
            return;
        var place = _toolRaycastPoint.Position;
        var way = _isManipulating ? Vector3.Distance(place, _lastHitPos) : 0f;
        (_lastHitPos, var isNew) = (place, !_isManipulating);
        _isManipulating = true;
        if (isNew)
            return;
        MovePoints(place + _toolVerticalDisplacement * Vector3.UnitY, _strength * Math.Clamp(way * _distanceToPowerRatio, 0f, 1f));
        if (!CurOperationStatus)
            SetStatus(true);
    }

    public void EndManipulate()
    {
        (IsVibrate, _isManipulating) = (false, false);
        SetStatus(false);
    }

    /// <summary>Starts over with the first shape, and rests until it gets a new <see cref="ToolPoint"/>.</summary>
    public void Reset()
    {
        _toolRaycastPoint = null;
        (_isManipulating, _isAutocompleting, _hasArrived, _isFinished, CurrentProgress) = (false, false, false, false, 0f);
        Array.Clear(_progress);
        Array.Clear(_isRetracting);
        ShowShape(0);
        SetStatus(false);
    }

    /// <summary>Shows the last shape, and lets the collider have it.</summary>
    public void CompleteNail()
    {
        ShowShape(_interpolatedMeshes.Count - 1);
        if (Get<MeshCollider>() is { } collider)
            collider.Mesh = _mesh;
    }

    protected override void OnCreated()
    {
        var renderer = Get<MeshRenderer>();
        if (renderer == null || !HasShapes())
        {
            Journal.Error($"{this} needs a mesh renderer and at least two shapes with the same vertices.", this);
            Enabled = false;
            return;
        }
        renderer.Mesh = _interpolatedMeshes[0];
        _mesh = renderer.OwnMesh();
        _vertices = _interpolatedMeshes[0].Vertices.ToArray();
        _progress = new Vector3[_vertices.Length];
        _isRetracting = new bool[_vertices.Length];
        _growth = FindGrowth();
    }

    protected override void OnFirstFrame() => Spawned?.Invoke(this);

    protected override void OnFrame()
    {
        if (_toolRaycastPoint.IsMissing())
            return;
        HandleInput();
        HandleAutocomplete();
        HandleProgressCalculation();
        if (_finalMesh.Exists())
            Bouncy(_finalMesh);
    }

    bool HasShapes()
    {
        var count = _interpolatedMeshes.Count > 1 ? _interpolatedMeshes[0].Vertices.Length : 0;
        return count > 0 && _interpolatedMeshes.TrueForAll(shape => shape.Vertices.Length == count)
            && (_finalMesh.IsMissing() || _finalMesh.Vertices.Length == count);
    }

    // One for what travels furthest, most for what travels least.
    float[] FindGrowth()
    {
        var first = _interpolatedMeshes[0].Vertices;
        var last = _interpolatedMeshes[^1].Vertices;
        var ways = new float[first.Length];
        for (var i = 0; i < ways.Length; i++)
            ways[i] = Vector3.Distance(first[i], last[i]);
        var (least, most) = (ways.Min(), ways.Max());
        return Array.ConvertAll(ways, way => most > least ? float.Lerp(MostGrowth, 1f, (way - least) / (most - least)) : MostGrowth);
    }

    void HandleInput()
    {
        if (_isAutocompleting)
            return;
        if (GameInputManager.IsTouchMoveing())
            Manipulate();
        if (GameInputManager.IsTouchEnd())
            EndManipulate();
    }

    void HandleAutocomplete()
    {
        _isAutocompleting |= CurrentProgress >= _autocompletePercentage;
        if (!_isAutocompleting || _hasArrived)
            return;
        _hasArrived = true;
        for (var i = 0; i < _vertices.Length; i++)
        {
            _progress[i] += new Vector3(App.Current.Clock.Delta);
            _hasArrived &= Vector3.Min(_progress[i], Vector3.One) == Vector3.One;
            MovePoint(i);
        }
        ShowVertices();
    }

    void HandleProgressCalculation()
    {
        CurrentProgress = _isFinished ? 1f : CalculatePercentage();
        ProgressChanged?.Invoke(CurrentProgress);
        if (_isFinished || CurrentProgress < 1f)
            return;
        (CurOperationStatus, _isFinished) = (false, true);
        Finished?.Invoke(this);
        OperationStatusChange?.Invoke(false);
    }

    float CalculatePercentage()
    {
        var sum = 0f;
        foreach (var progress in _progress)
            sum += (progress.X + progress.Y + progress.Z) / 3f;
        return Math.Clamp(sum / _progress.Length, 0f, 1f);
    }

    void Bouncy(Mesh final)
    {
        var share = Math.Clamp(App.Current.Clock.Delta * _retractionSpeed, 0f, 1f);
        var isMoved = false;
        for (var i = 0; i < _vertices.Length; i++)
        {
            if (!_isRetracting[i] || Vector3.DistanceSquared(_vertices[i], final.Vertices[i]) < 1e-10f)
                continue;
            _vertices[i] = Vector3.Lerp(_vertices[i], final.Vertices[i], share);
            isMoved = true;
        }
        if (isMoved)
            ShowVertices();
    }

    void MovePoints(Vector3 pos, float strength)
    {
        if (strength == 0f)
            return;
        var toWorld = Transform.ToWorld;
        var direction = new Vector3(_horizontalStrength, _verticalStrength, _horizontalStrength);
        for (var i = 0; i < _vertices.Length; i++)
        {
            var distance = Vector3.Distance(pos, Vector3.Transform(_vertices[i], toWorld));
            var progress = _progress[i];
            var power = _progressToPowerRatio * (progress.X + progress.Y + progress.Z) / 3f + 1f;
            var growth = power * strength * _falloffCurve.At(Math.Clamp(distance / _radius, 0f, 1f)) * _growth[i];
            _progress[i] = Vector3.Clamp(progress + growth * direction, Vector3.Zero, Vector3.One);
            MovePoint(i);
        }
        ShowVertices();
    }

    // Between two shapes, what has begun to settle goes its own way.
    void MovePoint(int index)
    {
        var progress = _progress[index];
        if (!_isRetracting[index] || _interpolatedMeshes.Count > 2)
            _vertices[index] = new(PlaceAt(index, progress.X).X, PlaceAt(index, progress.Y).Y, PlaceAt(index, progress.Z).Z);
        _isRetracting[index] |= _finalMesh.Exists() && Math.Max(progress.X, Math.Max(progress.Y, progress.Z)) >= RetractingProgress;
    }

    Vector3 PlaceAt(int index, float progress)
    {
        var place = Math.Clamp(progress, 0f, 1f) * (_interpolatedMeshes.Count - 1);
        var from = Math.Min((int)place, _interpolatedMeshes.Count - 2);
        return Vector3.Lerp(_interpolatedMeshes[from].Vertices[index], _interpolatedMeshes[from + 1].Vertices[index], place - from);
    }

    void ShowShape(int number)
    {
        if (_mesh.IsMissing())
            return;
        _interpolatedMeshes[number].Vertices.CopyTo(_vertices);
        ShowVertices();
    }

    void ShowVertices()
    {
        if (_mesh.IsMissing())
            return;
        _mesh.SetVertices(_vertices);
        if (_needRecalNormal)
            _mesh.RecalculateNormals();
    }

    void SetStatus(bool status)
    {
        CurOperationStatus = status;
        OperationStatusChange?.Invoke(status);
    }
}
