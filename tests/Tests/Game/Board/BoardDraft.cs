/*
 * Builds a test board step by step. Plain plates and blocks go in as records of the area's
 * wrapper, while tied plates are real objects in the tree, because chains and pairs need Hole
 * objects to point at. That is why TiedPlate returns its holes and the other steps return the
 * draft for chaining. Layers, and the nodes that hold chains and pairs, are made when first asked
 * for.
 */
using Game;

namespace Tests;

/// <summary>A board in the making: each call adds a piece.</summary>
sealed class BoardDraft
{
    readonly SceneObject _root = SceneObject.Dormant("board");
    readonly SceneObject _plate = Parts.Plate();
    readonly SceneObject _block = Parts.Block();

    public BoardDraft() => Area = _root.Add<LevelArea>(area => area._areaMaterials = [.. "0123".Select(name => new Material { Name = $"{name}" })]);

    public LevelArea Area { get; }

    /// <summary>A plate of the first layer with holes at these places along it.</summary>
    public BoardDraft Plate(Vector3 place, params float[] holes) => Plate(1, place, holes);

    public BoardDraft Plate(int layer, Vector3 place, params float[] holes)
    {
        Layer(layer).pws.Add(new()
        {
            pi = Area._areaWrapper.AddPrefab(_plate),
            mi = 99,
            p = place,
            hws = [.. holes.Select(x => new HoleWrapper { p = new(x, 0, -0.1f), r = new(-90, 0, 0) })],
        });
        return this;
    }

    /// <summary>Of plates that stand in the tree, holes can be named by chains and pairs.</summary>
    public Hole[] TiedPlate(Vector3 place, params float[] holes)
    {
        // Makes sure the first layer exists, because the next line reads _areaLayers[0].
        Layer(1);
        var plate = _plate.Copy(Area._areaLayers[0].Transform);
        plate.Transform.LocalPosition = place;
        var parent = plate.Find("holes")!.Transform;
        return [.. holes.Select(x =>
        {
            var hole = Parts.Hole().Copy(parent);
            hole.Transform.PutAt(new(x, 0, -0.1f), new(-90, 0, 0), Vector3.One);
            return hole.Get<Hole>()!;
        })];
    }

    public BoardDraft Block(Vector3 place, Vector3 size)
    {
        Area._areaWrapper.blockWrappers.Add(new() { pi = Area._areaWrapper.AddPrefab(_block), mi = 99, p = place, s = size });
        return this;
    }

    public BoardDraft Chain(Hole locked, Hole link)
    {
        var chain = Node("chains").AddChild("chain");
        chain.Add<Chain>(c => (c._rope, c._locker, c._lockHole, c._linkHole) = (Rope(chain, locked, link), chain.AddChild("padlock"), locked, link));
        return this;
    }

    public BoardDraft Pair(Hole one, Hole other)
    {
        var pair = Node("pairs").AddChild("pair");
        pair.Add<Pair>(p => (p._rope, p._bindHole1, p._bindHole2) = (Rope(pair, one, other), one, other));
        return this;
    }

    /// <summary>Boxes of one colour after another, as many as there are numbers.</summary>
    public BoardDraft Boxes(params int[] counts)
    {
        // The colour follows from the position: Boxes(3, 2) gives three boxes of kColor1 and two
        // of kColor2. A second call replaces the list.
        Area._boxInfos = [.. counts.Select((count, i) => new BoxInfo { screwType = EScrewType.kColor1 + i, boxCount = count })];
        return this;
    }

    /// <summary>
    /// Ids start at 1 and have no gaps, so a layer's record and its AreaLayer share the index id -
    /// 1. Layer(2) on an empty draft makes layers 1 and 2 and returns records[1].
    /// </summary>
    LayerWrapper Layer(int id)
    {
        var records = Area._areaWrapper.layerWrappers;
        while (records.Count < id)
        {
            records.Add(new() { id = records.Count + 1 });
            // The record has to be added first, as the count then equals its id.
            Area._areaLayers.Add(_root.AddChild("layer").Add<AreaLayer>(layer => layer._layerId = records.Count));
        }
        return records[id - 1];
    }

    SceneObject Node(string name) => _root.Find(name) ?? _root.AddChild(name);

    static Rope Rope(SceneObject owner, Hole one, Hole other) => owner.AddChild("rope").Add<Rope>(rope =>
        rope._pins = [new() { Node = one.Transform }, new() { Node = other.Transform, Place = 1f }]);
}
