using Runtime;

namespace Toolbox;

/// <summary>
/// Morphs the mesh of its object from one shape into another where the player moves a tool over it. What little is left
/// at last completes itself. All shapes have the same vertices, each in another place.
/// </summary>
public sealed class ShapesMorpher : Component
{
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
    ShapeMorph? _morph;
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
        if (_isAutocompleting || _morph == null || _toolRaycastPoint.IsMissing() || !_isNotMouse && !GameInputManager.IsTouchMoveing())
            return;
        var place = _toolRaycastPoint.Position;
        var way = _isManipulating ? Vector3.Distance(place, _lastHitPos) : 0f;
        (_lastHitPos, var isNew) = (place, !_isManipulating);
        _isManipulating = true;
        if (isNew)
            return;
        MovePoints(_morph, place + _toolVerticalDisplacement * Vector3.UnitY, _strength * Math.Clamp(way * _distanceToPowerRatio, 0f, 1f));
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
        _morph?.Reset();
        ShowVertices();
        SetStatus(false);
    }

    /// <summary>Shows the last shape, and lets the collider have it.</summary>
    public void CompleteNail()
    {
        _morph?.Take(_interpolatedMeshes[^1]);
        ShowVertices();
        if (Get<MeshCollider>() is { } collider)
            collider.Mesh = _mesh;
    }

    protected override void OnCreated()
    {
        var renderer = Get<MeshRenderer>();
        if (renderer == null || !ShapeMorph.CanMorph(_interpolatedMeshes, _finalMesh))
        {
            Journal.Error($"{this} needs a mesh renderer and at least two shapes with the same vertices.", this);
            Enabled = false;
            return;
        }
        renderer.Mesh = _interpolatedMeshes[0];
        _mesh = renderer.OwnMesh();
        _morph = new(_interpolatedMeshes, _finalMesh);
    }

    protected override void OnFirstFrame() => Spawned?.Invoke(this);

    protected override void OnFrame()
    {
        if (_toolRaycastPoint.IsMissing() || _morph == null)
            return;
        HandleInput();
        HandleAutocomplete(_morph);
        HandleProgressCalculation(_morph);
        if (_morph.Settle(Math.Clamp(App.Current.Clock.Delta * _retractionSpeed, 0f, 1f)))
            ShowVertices();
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

    void HandleAutocomplete(ShapeMorph morph)
    {
        _isAutocompleting |= CurrentProgress >= _autocompletePercentage;
        if (!_isAutocompleting || _hasArrived)
            return;
        _hasArrived = morph.AdvanceAll(App.Current.Clock.Delta);
        ShowVertices();
    }

    void HandleProgressCalculation(ShapeMorph morph)
    {
        CurrentProgress = _isFinished ? 1f : morph.Progress;
        ProgressChanged?.Invoke(CurrentProgress);
        if (_isFinished || CurrentProgress < 1f)
            return;
        (CurOperationStatus, _isFinished) = (false, true);
        Finished?.Invoke(this);
        OperationStatusChange?.Invoke(false);
    }

    void MovePoints(ShapeMorph morph, Vector3 pos, float strength)
    {
        if (strength == 0f)
            return;
        var toWorld = Transform.ToWorld;
        var direction = new Vector3(_horizontalStrength, _verticalStrength, _horizontalStrength);
        for (var i = 0; i < morph.Vertices.Length; i++)
        {
            var distance = Vector3.Distance(pos, Vector3.Transform(morph.Vertices[i], toWorld));
            var power = _progressToPowerRatio * morph.ProgressOf(i) + 1f;
            morph.Advance(i, power * strength * _falloffCurve.At(Math.Clamp(distance / _radius, 0f, 1f)) * direction);
        }
        ShowVertices();
    }

    void ShowVertices()
    {
        if (_mesh.IsMissing() || _morph == null)
            return;
        _mesh.SetVertices(_morph.Vertices);
        if (_needRecalNormal)
            _mesh.RecalculateNormals();
    }

    void SetStatus(bool status)
    {
        CurOperationStatus = status;
        OperationStatusChange?.Invoke(status);
    }
}
