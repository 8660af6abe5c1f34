namespace Game;

/// <summary>
/// Draws a rope as a chain: copies of one link, each turned a quarter against the one before. It stands below the rope
/// in the tree, so that it follows within the same frame.
/// </summary>
public sealed class ChainLinks : Component
{
    [Authored] internal Rope? _rope;

    /// <summary>Its length runs along y.</summary>
    [Authored] internal SceneObject? _link;

    /// <summary>From the middle of one link to the middle of the next.</summary>
    [Authored] internal float _spacing = 0.2f;

    /// <summary>So much of each end lies under a screw's head, without links.</summary>
    [Authored] internal float _hiddenEnds;

    readonly List<Transform> _links = [];

    protected override void OnLateFrame()
    {
        if (_rope == null || _link == null)
            return;
        var points = _rope.Points;
        var (next, walked, end) = (0, 0f, LengthOf(points) - _hiddenEnds);
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var way = points[i + 1] - points[i];
            var length = way.Length();
            if (length < 1e-5f)
                continue;
            for (; PlaceOf(next) <= Math.Min(walked + length, end); next++)
                Place(next, points[i] + way * ((PlaceOf(next) - walked) / length), way / length);
            walked += length;
        }
        for (; next < _links.Count; next++)
            _links[next].Object.SetActive(false);
    }

    static float LengthOf(ReadOnlySpan<Vector3> points)
    {
        var length = 0f;
        for (var i = 0; i + 1 < points.Length; i++)
            length += Vector3.Distance(points[i], points[i + 1]);
        return length;
    }

    float PlaceOf(int index) => _hiddenEnds + (index + 0.5f) * _spacing;

    void Place(int index, Vector3 position, Vector3 along)
    {
        if (index == _links.Count)
            Add();
        var link = _links[index];
        link.Object.SetActive(true);
        link.Position = position;
        link.Rotation = Angles.Between(Vector3.UnitY, along) * Angles.Around(Vector3.UnitY, index % 2 * 90f);
    }

    void Add()
    {
        var link = _link!.Copy(Transform);
        link.SetLayers(Object.Layer);
        _links.Add(link.Transform);
    }
}
