namespace Toolbox;

/// <summary>
/// Leaves copies of things behind while it is moved: grass, coins, footprints. Whoever moves it says when it paints.
/// </summary>
public sealed class BrushInstantiate : Component
{
    /// <summary>How far from the brush copies may lie.</summary>
    [Authored] internal float _radius;

    /// <summary>How far the brush goes from stamp to stamp.</summary>
    [Authored] internal float _space;

    /// <summary>Real seconds from copy to copy of one stamp.</summary>
    [Authored] internal float _interval;

    /// <summary>Stamps evenly along the way, however fast the brush is.</summary>
    [Authored] internal bool _connect;
    [Authored] internal Transform? _root;
    [Authored] internal int _eachCount;
    [Authored] internal int _maxCount = 100;
    [Authored] internal Vector3 _angleOffset;
    [Authored] internal List<BrushPrefab> _prefabs = [];
    [Authored] internal BoundEvent _onInstantiate = new();

    int _curCount;
    Vector3 _position;

    /// <summary>Told after each stamp.</summary>
    public BoundEvent OnInstantiate => _onInstantiate;

    public bool IsBrushing { get; private set; }

    /// <summary>Carries the copies.</summary>
    public Transform? Root { get => _root.OrNull(); set => _root = value; }
    public float Radius { get => _radius; set => _radius = Math.Max(0f, value); }
    public float Space { get => _space; set => _space = Math.Max(0f, value); }
    public float Interval { get => _interval; set => _interval = Math.Max(0f, value); }

    /// <summary>The copies of one stamp.</summary>
    public int EachCount { get => _eachCount; set => _eachCount = Math.Max(0, value); }

    /// <summary>There are never more copies than this.</summary>
    public int MaxCount { get => _maxCount; set => _maxCount = Math.Max(0, value); }
    public int CurCount { get => _curCount; set => _curCount = Math.Max(0, value); }

    /// <summary>How far copies may be turned around each axis, to either side.</summary>
    public Vector3 AngleOffset { get => _angleOffset; set => _angleOffset = Vector3.Clamp(value, Vector3.Zero, new(180f)); }

    public void AddPrefab(SceneObject? template, int weight = 50)
    {
        if (template.Exists())
            _prefabs.Add(new() { prefab = template, weight = weight });
    }

    public void RemoveAllPrefabs() => _prefabs.Clear();

    public void BrushBegin()
    {
        IsBrushing = true;
        _position = Transform.Position;
        Stamp(_position);
    }

    public void BrushUpdate()
    {
        if (!IsBrushing)
            return;
        var (goal, distance) = (Transform.Position, Vector3.Distance(_position, Transform.Position));
        if (_connect && _space > 0f)
        {
            var step = (goal - _position).Unit() * _space;
            for (; distance >= _space; distance -= _space)
                Stamp(_position += step);
        }
        else if (distance >= _space)
        {
            Stamp(_position = goal);
        }
    }

    public void BrushEnd() => IsBrushing = false;

    void Stamp(Vector3 place)
    {
        var weight = 0;
        foreach (var prefab in _prefabs)
            weight += Math.Max(0, prefab.weight);
        for (var i = 0; i < _eachCount && _curCount < _maxCount; i++)
        {
            if (Choose(weight).OrNull() is not { } template)
                continue;
            if (_interval > 0f && i > 0)
                Motion.After(_interval * i, () => Leave(template, place)).Unscaled().Bind(this);
            else
                Leave(template, place);
        }
        _onInstantiate.Raise();
    }

    SceneObject? Choose(int allWeights)
    {
        var lot = App.Current.Random.Next(allWeights);
        foreach (var prefab in _prefabs)
            if ((lot -= Math.Max(0, prefab.weight)) < 0)
                return prefab.prefab;
        return null;
    }

    void Leave(SceneObject template, Vector3 place)
    {
        if (_curCount >= _maxCount || template.IsMissing())
            return;
        _curCount++;
        var copy = template.Copy(Root);
        copy.Transform.Position = place + Transform.Direction(Draw(new(_radius, 0f, _radius)));
        copy.Transform.EulerAngles = Transform.EulerAngles + Draw(_angleOffset);
        copy.SetActive(true);
    }

    static Vector3 Draw(Vector3 range)
    {
        var random = App.Current.Random;
        return range * new Vector3(random.Between(-1f, 1f), random.Between(-1f, 1f), random.Between(-1f, 1f));
    }
}
