namespace Engine;

/// <summary>The place of a scene object, and its place in the tree.</summary>
public class Transform : Component
{
    [Authored] internal Vector3 _position;
    [Authored] internal Quaternion _rotation = Quaternion.Identity;
    [Authored] internal Vector3 _scale = Vector3.One;

    readonly List<Transform> _children = [];
    Matrix4x4 _toWorld = Matrix4x4.Identity;
    Enclosure? _enclosure;
    bool _isStale = true;

    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => _children;
    public int ChildCount => _children.Count;

    /// <summary>Grows whenever the world place changed after somebody had read it.</summary>
    public int Revision { get; private set; }

    public Vector3 LocalPosition
    {
        get
        {
            if (_isStale)
                OnPlacing();
            return _position;
        }
        set
        {
            if (LocalPosition == value)
                return;
            _position = value;
            OnPlaced();
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            if (_rotation == value)
                return;
            _rotation = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value)
                return;
            _scale = value;
            MarkStale();
        }
    }

    public Vector3 LocalAngles
    {
        get => _rotation.ToEuler();
        set => LocalRotation = Angles.FromEuler(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent?.InversePoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 EulerAngles
    {
        get => Rotation.ToEuler();
        set => Rotation = Angles.FromEuler(value);
    }

    /// <summary>The scale in the world; exact as long as turned parents are scaled evenly.</summary>
    public Vector3 WorldScale => Parent == null ? _scale : Parent.WorldScale * _scale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 ToWorld
    {
        get
        {
            if (_isStale)
                Settle();
            return _toWorld;
        }
    }

    public Matrix4x4 ToLocal => Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 Point(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 InversePoint(Vector3 world) => Vector3.Transform(world, ToLocal);
    public Vector3 Direction(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 InverseDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    /// <summary>What of the interface it stands in; found at the first question after a change of the tree.</summary>
    internal Enclosure Enclosure => _enclosure ??= Enclosure.Of(this);

    public int SiblingIndex
    {
        get => Parent == null ? Object.Scene?.IndexOf(Object) ?? 0 : Parent._children.IndexOf(this);
        set
        {
            if (Parent == null)
            {
                Object.Scene?.Move(Object, value);
                return;
            }
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    /// <summary>Moves it under another parent, or to the roots of its scene.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        if (parent != null && parent.IsBelow(this))
            throw new InvalidOperationException($"{this} can't go below itself.");
        if (Object.IsEnding)
        {
            Journal.Warn($"{this} can't be moved elsewhere while it is being destroyed.");
            return;
        }
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var scene = Object.Scene;
        if (Parent != null)
            Detach();
        else
            Object.LeaveRoots();
        Parent = parent;
        ForgetEnclosure();
        parent?._children.Add(this);
        if (parent == null)
            scene?.Add(Object);
        MarkStale();
        if (keepWorld)
            PlaceInWorld(position, rotation, scale);
        parent?.OnChildrenChanged();
        Object.EnterScene(parent == null ? scene : parent.Object.Scene);
    }

    public bool IsBelow(Transform other)
    {
        for (var node = this; node != null; node = node.Parent)
            if (node == other)
                return true;
        return false;
    }

    public Transform? ChildNamed(string name)
    {
        for (var i = 0; i < _children.Count; i++)
            if (_children[i].Object.Name == name && !_children[i].Object.IsDestroyed)
                return _children[i];
        return null;
    }

    public void LookAt(Vector3 point, Vector3? up = null) => Rotation = Angles.Look(point - Position, up ?? Vector3.UnitY);

    /// <summary>Destroys every child at the end of the frame.</summary>
    public void DestroyChildren()
    {
        foreach (var child in _children)
            child.Object.Destroy();
    }

    internal void Detach()
    {
        var parent = Parent;
        Parent = null;
        ForgetEnclosure();
        parent?._children.Remove(this);
        parent?.OnChildrenChanged();
    }

    /// <summary>The tree around it, or a component of it, changed.</summary>
    internal void ForgetEnclosure()
    {
        // Whoever knows its own has asked all above it, too.
        if (_enclosure is not { } old)
            return;
        _enclosure = null;
        // The canvas has noted for each thing in it what surrounds that.
        old.Canvas?.MarkTreeChanged();
        for (var i = 0; i < _children.Count; i++)
            _children[i].ForgetEnclosure();
    }

    /// <summary>An extra scale that nobody stores, like that of a pressed button.</summary>
    private protected virtual float Swell => 1f;

    /// <summary>The place is about to be worked out; a rectangle finds its local position first.</summary>
    private protected virtual void OnPlacing() { }

    /// <summary>The place in the world is no longer what it was. Said once until somebody reads the new one.</summary>
    private protected virtual void OnMoved() { }

    /// <summary>The local position was set from outside; a rectangle takes it over into its own terms.</summary>
    private protected virtual void OnPlaced() { }

    private protected virtual void OnChildrenChanged()
    {
        if (IsRunning)
            Enclosure.Canvas?.MarkTreeChanged();
    }

    private protected void MarkStale()
    {
        if (_isStale)
            return;
        _isStale = true;
        Revision++;
        OnMoved();
        for (var i = 0; i < _children.Count; i++)
            _children[i].MarkStale();
    }

    /// <summary>Works out the place in the world if it changed.</summary>
    private protected void Settle()
    {
        if (!_isStale)
            return;
        OnPlacing();
        var local = Matrix4x4.CreateScale(_scale * Swell) * Matrix4x4.CreateFromQuaternion(_rotation);
        local.Translation = _position;
        _toWorld = Parent == null ? local : local * Parent.ToWorld;
        _isStale = false;
    }

    internal void PlaceInWorld(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        var outer = Parent?.WorldScale ?? Vector3.One;
        LocalScale = new(Divide(scale.X, outer.X), Divide(scale.Y, outer.Y), Divide(scale.Z, outer.Z));
    }

    // Below a parent scaled to nothing the world scale is lost; one is the useful guess.
    static float Divide(float value, float by) => MathF.Abs(by) < 1e-8f ? 1f : value / by;
}
