using Runtime;

namespace Toolbox;

/// <summary>
/// Piles things up in columns: one layer of the grid after the other, each thing on top of the one below. When one is taken
/// out, those above it drop. The columns may sway while the heap is carried around.
/// </summary>
public sealed partial class GridHeap : Component
{
    /// <summary>The place of one thing.</summary>
    public sealed class Node
    {
        internal Motion? Fall;

        /// <summary>Counted along the rows of a layer, then from layer to layer.</summary>
        public int index { get; internal set; }

        /// <summary>Carries the thing.</summary>
        public required Transform point { get; init; }
        public SceneObject? item { get => field.OrNull(); internal set; }

        /// <summary>The thing is still on its way. Who brings it puts it on the point, and says here that it has come.</summary>
        public bool putting { get; set; }
        public float curHeight { get; internal set; }

        /// <summary>How high its thing stands in its column.</summary>
        public float sumHeight { get; internal set; }
    }

    [Authored] internal int _xCount = 1;
    [Authored] internal int _zCount = 1;

    /// <summary>How high the lowest layer lies.</summary>
    [Authored] internal float _yOffset;

    /// <summary>From cell to cell; y is the height of things that don't say theirs.</summary>
    [Authored] internal Vector3 _gridSpace;
    [Authored] internal float _fallDuration = 0.15f;

    // Beyond the count lie places that were used before, and will be again.
    readonly List<Node> _nodes = [];

    public int Count { get; private set; }

    int Columns => Math.Max(1, _xCount);
    int Rows => Math.Max(1, _zCount);
    int LayerSize => Columns * Rows;

    /// <summary>Puts a thing on top, also one that lies in the heap already.</summary>
    /// <param name="put">False for a thing that its owner brings to the place by himself.</param>
    /// <param name="height">That of the thing; 0 for the usual one.</param>
    /// <returns>Null when there is nothing to put.</returns>
    public Node? Push(SceneObject? item, bool put = true, float height = 0f)
    {
        if (item.IsMissing())
        {
            Log.Error("放置对象不能为空！");
            return null;
        }
        PopItem(item, force: true);
        var node = Count < _nodes.Count ? _nodes[Count] : AddNode();
        (node.item, node.putting, node.curHeight) = (item, !put, height > 0f ? height : _gridSpace.Y);
        node.sumHeight = GetTargetHeight(node);
        (node.point.LocalPosition, node.point.LocalRotation) = (GetTargetPosition(node), Quaternion.Identity);
        if (put)
        {
            item.Transform.SetParent(node.point);
            (item.Transform.LocalPosition, item.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        }
        Count++;
        return node;
    }

    /// <summary>Takes the uppermost thing.</summary>
    /// <param name="force">Also one that is still on its way.</param>
    public SceneObject? Pop(bool force = false) => PopItem(static _ => true, force);

    /// <summary>What <see cref="Pop"/> would take.</summary>
    public SceneObject? Top(bool force = false) => Find(static _ => true, force)?.item;

    /// <summary>Null when there is no such place.</summary>
    public SceneObject? PopAt(int index) => index >= 0 && index < Count ? PopNode(_nodes[index]) : null;

    /// <summary>False when it isn't there.</summary>
    public bool PopItem(SceneObject item, bool force = false) => PopItem(other => other == item, force) != null;

    /// <summary>Takes the uppermost thing that matches.</summary>
    public SceneObject? PopItem(Predicate<SceneObject> predicate, bool force = false) =>
        Find(predicate, force) is { } node ? PopNode(node) : null;

    /// <summary>Takes everything, from the top down.</summary>
    public List<SceneObject> PopAll()
    {
        var items = new List<SceneObject>(Count);
        for (var i = Count - 1; i >= 0; i--)
            if (Release(_nodes[i]) is { } item)
                items.Add(item);
        Count = 0;
        return items;
    }

    /// <param name="pool">Gives the things back to the pool from which they came, instead of destroying them.</param>
    public void Clear(bool pool)
    {
        foreach (var item in PopAll())
        {
            item.SetActive(false);
            if (pool)
                PoolManager.Instance.ReleaseObject(item);
            else
                item.Destroy();
        }
    }

    public bool Contains(SceneObject item) => Find(other => other == item, force: true) != null;

    /// <summary>Any place of the highest layer; null for an empty heap.</summary>
    public Node? RandomTopNode() => Count == 0 ? null : _nodes[App.Current.Random.Next(Math.Max(0, Count - LayerSize), Count)];

    /// <summary>The cell of a place, as if all things were as high as the grid says.</summary>
    public Vector3 CalculatePositionAt(int index)
    {
        var (layer, cell) = Math.DivRem(index, LayerSize);
        var (row, column) = Math.DivRem(cell, Columns);
        return new(
            _gridSpace.X * (column - (Columns - 1) / 2f),
            _gridSpace.Y * layer + _yOffset,
            _gridSpace.Z * ((Rows - 1) / 2f - row));
    }

    protected override void OnEnabled()
    {
        for (var i = 0; i < Count; i++)
            Place(_nodes[i], Quaternion.Identity);
        StopSway();
    }

    Node AddNode()
    {
        var node = new Node { point = Object.AddChild("").Transform };
        _nodes.Add(node);
        Number(node, _nodes.Count - 1);
        return node;
    }

    Node? Find(Predicate<SceneObject> predicate, bool force)
    {
        for (var i = Count - 1; i >= 0; i--)
            if (_nodes[i].item is { } item && (force || !_nodes[i].putting) && predicate(item))
                return _nodes[i];
        return null;
    }

    SceneObject? PopNode(Node node)
    {
        var item = Release(node);
        var (index, last) = (node.index, Count - 1);
        if (index < last)
        {
            _nodes.RemoveAt(index);
            _nodes.Insert(last, node);
            for (var i = index; i <= last; i++)
                Number(_nodes[i], i);
            for (var i = index; i < last; i++)
                _nodes[i].sumHeight = GetTargetHeight(_nodes[i]);
            node.point.SiblingIndex = last;
        }
        Count = last;
        Fall(index);
        return item;
    }

    static SceneObject? Release(Node node)
    {
        var item = node.item;
        item?.Transform.SetParent(null);
        (node.item, node.putting) = (null, false);
        node.Fall?.Stop();
        return item;
    }

    static void Number(Node node, int index) => (node.index, node.point.Name) = (index, $"point_{index:000}");

    float GetTargetHeight(Node node) => Below(node) is { } below ? below.sumHeight + below.curHeight : 0f;

    // On top of what lies below, which may lean.
    Vector3 GetTargetPosition(Node node) => Below(node) is { } below
        ? below.point.LocalPosition + Vector3.Transform(new(0f, below.curHeight, 0f), below.point.LocalRotation)
        : CalculatePositionAt(node.index);

    Node? Below(Node node) => node.index < LayerSize ? null : _nodes[node.index - LayerSize];

    // One thing drops, and takes along whatever comes after it.
    void Fall(int index)
    {
        if (index >= Count)
            return;
        var node = _nodes[index];
        node.Fall?.Stop();
        node.Fall = node.point.MoveLocalTo(GetTargetPosition(node), _fallDuration).Each(() =>
        {
            for (var i = node.index + 1; i < Count; i++)
                Place(_nodes[i], _nodes[i].point.LocalRotation);
        });
    }

    void Place(Node node, Quaternion rotation)
    {
        node.Fall?.Stop();
        (node.point.LocalPosition, node.point.LocalRotation) = (GetTargetPosition(node), rotation);
    }
}
