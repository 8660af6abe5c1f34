namespace Toolbox;

/// <summary>
/// Moves an object below the pointer, over the plane in which the dragger lies. Those that derive from it keep the object
/// inside an area, or lay the plane over a round body. A place on it is given in the dragger's own space, with y at 0.
/// </summary>
public class PanelDragger : Component
{
    /// <summary>Keeps the object's distance from the pointer, instead of putting it right below.</summary>
    [Authored] internal bool _isRelative;

    /// <summary>Measures that distance anew at every step, so that the object turns back at once from the edge of its area.</summary>
    [Authored] internal bool _isRealtimeOffset;

    /// <summary>How far the object goes along x and z for each unit of the pointer.</summary>
    [Authored] internal Vector2 _dragScale = Vector2.One;
    [Authored] internal bool _isLerpPos;

    /// <summary>The share of the way to the pointer that is made up in a second.</summary>
    [Authored] internal int _lerpSpeed = 3;

    Vector3 _beginPos;
    Vector3 _projectPos;
    Vector3 _dragPos;
    Vector3 _dragOffset;

    /// <summary>What is being dragged.</summary>
    public Transform? Target { get => field.OrNull(); set; }

    public bool IsDragging => Target != null;

    public Action? OnDragBegin { get; set; }
    public Action? OnDragUpdate { get; set; }
    public Action? OnDragEnd { get; set; }

    /// <param name="pointerPosition">In pixels from the lower left corner of the screen.</param>
    public virtual void DragBegin(Transform? target, Vector3 pointerPosition)
    {
        Target = target;
        if (!IsDragging)
            return;
        _projectPos = _beginPos = ConvertScreenPositionToLocalPositionOnPanel(pointerPosition);
        _dragPos = ClosestPointInAreaByLocalPosition(_isRelative ? ConvertTargetPositionToLocalPosition() : _projectPos);
        _dragOffset = _isRelative ? _dragPos - _projectPos : Vector3.Zero;
        UpdateTargetTransform(_dragPos);
        OnDragBegin?.Invoke();
    }

    public virtual void DragUpdate(Vector3 pointerPosition)
    {
        if (!IsDragging)
            return;
        var pointer = ConvertScreenPositionToLocalPositionOnPanel(pointerPosition);
        _projectPos = _isLerpPos ? Vector3.Lerp(_projectPos, pointer, Math.Min(1f, App.Current.Clock.Delta * _lerpSpeed)) : pointer;
        var way = (_projectPos - _beginPos) * new Vector3(_dragScale.X, 0f, _dragScale.Y);
        _dragPos = ClosestPointInAreaByLocalPosition(_beginPos + way + _dragOffset);
        if (_isRelative && _isRealtimeOffset)
            _dragOffset = _dragPos - pointer;
        UpdateTargetTransform(_dragPos);
        OnDragUpdate?.Invoke();
    }

    public virtual void DragEnd()
    {
        if (!IsDragging)
            return;
        OnDragEnd?.Invoke();
        Target = null;
    }

    /// <summary>The pointer's place on the plane. One that looks along the plane stays where it was.</summary>
    public Vector3 ConvertScreenPositionToLocalPositionOnPanel(Vector3 pointerPosition) =>
        Panel.Find(Transform, pointerPosition) is { } point ? Transform.InversePoint(point) : _projectPos;

    public virtual Vector3 RandomLocalPositionInArea() => Vector3.Zero;

    public virtual Vector3 ClosestPointInAreaByLocalPosition(Vector3 localPosition) => localPosition;

    public virtual Vector3 ConvertTargetPositionToLocalPosition() =>
        Target is { } target ? Transform.InversePoint(target.Position) : Vector3.Zero;

    public virtual Vector3 ConvertLocalPositionToTargetPosition(Vector3 localPosition) => Transform.Point(localPosition);

    public virtual Quaternion ConvertLocalPositionToTargetRotation(Vector3 localPosition) => Target?.Rotation ?? Quaternion.Identity;

    protected virtual void UpdateTargetTransform(Vector3 localPosition)
    {
        Target!.Position = ConvertLocalPositionToTargetPosition(localPosition);
        Target!.Rotation = ConvertLocalPositionToTargetRotation(localPosition);
    }
}
