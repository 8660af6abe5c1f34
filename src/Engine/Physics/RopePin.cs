namespace Engine;

/// <summary>Holds one place of a rope at a point of a scene object.</summary>
public sealed class RopePin
{
    [Authored] internal Transform? _node;
    [Authored] internal Vector3 _point;
    [Authored] internal float _place;
    [Authored] internal bool _isEnabled = true;

    public Transform? Node { get => _node; set => _node = value; }

    /// <summary>Where on the object, in its own terms.</summary>
    public Vector3 Point { get => _point; set => _point = value; }

    /// <summary>Which place of the rope: 0 is its start and 1 its end.</summary>
    public float Place { get => _place; set => _place = value; }

    public bool IsEnabled { get => _isEnabled; set => _isEnabled = value; }

    public void MoveTo(Transform node, Vector3 point = default) => (_node, _point) = (node, point);
}
