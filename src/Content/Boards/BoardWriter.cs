/*
 * Builds the scene tree of one board, along with lighter records for its simpler plates. The
 * constructor computes the meshes, hulls and screw seats in parallel, and the static Write then
 * runs the steps that fill the tree. Their order matters: boxes are checked first, tied screws are
 * marked before the layers read the marks, ropes look up the holes that the layers made, and the
 * view is sized last. Along the way the steps share two collections: _tied maps screws to their
 * holes, and _outside gathers the points that the view must hold. A plan that breaks a rule ends
 * in an ArgumentException that names the board.
 */
using Game;
using Runtime;

namespace Content.Boards;

/// <summary>Turns a plan into the template that the game plays, and refuses one that couldn't be won.</summary>
internal sealed class BoardWriter
{
    /// <summary>The node of the board's chains, with their padlocks.</summary>
    public const string Chains = "chains";

    /// <summary>The object of a present, on the piece that it sits on.</summary>
    public const string Present = "present";

    const int OpenBoxes = 2;
    const string FallSound = "plate";
    const string BurstSound = "popup";
    const string SurpriseSound = "popup";

    /// <summary>The places of the locks count from the last box that opens for a video; the timed box comes next, and then the open ones.</summary>
    const int BoxesBeforeLateOne = OpenBoxes + 2;

    readonly BoardPlan _plan;
    readonly Dictionary<Color, Color> _paints;
    readonly SceneObject _root;
    readonly LevelArea _area;
    readonly SceneObject _blocks;
    /// <summary>
    /// Holds only screws whose plate was built as a tree, since a record has no Hole to point at.
    /// AddRopes finds the ends of its chains and ropes here.
    /// </summary>
    readonly Dictionary<Screw, Hole> _tied = [];
    /// <summary>
    /// The look is moved so that the middle of the piece's body lies at the origin. Middle is that
    /// shift, which a gift on the piece needs as well.
    /// </summary>
    readonly Dictionary<Piece, (Mesh Look, Vector3 Middle)> _looks;
    /// <summary>
    /// By shape, not by piece, so that pieces with the same body share one mesh and one set of
    /// hulls.
    /// </summary>
    readonly Dictionary<Shape, (Mesh Mesh, Hulls Hulls)> _bodies;
    /// <summary>
    /// A hole is null where the screw found no hold. The list keeps the order of the piece's
    /// screws, so an index fits both.
    /// </summary>
    readonly Dictionary<Piece, (Seating Seating, List<HoleWrapper?> Holes)> _seats;
    /// <summary>
    /// Points in the board's space from the looks of plates and blocks and from gifts. The surprise
    /// isn't among them, so it has no say in the size of the view.
    /// </summary>
    readonly List<Vector3> _outside = [];

    BoardWriter(BoardPlan plan, IReadOnlyDictionary<string, string> colours)
    {
        _plan = plan;
        _paints = colours.ToDictionary(colour => Color.Hex(colour.Key), colour => Color.Hex(colour.Value));
        // LookOf reads _paints from several threads, so the paints must be complete before this
        // line and stay unchanged after it.
        _looks = plan.Pieces.AsParallel().Select(piece => (piece, LookOf(piece))).ToDictionary();
        _bodies = plan.Pieces.Where(piece => !piece.IsBlock).DistinctBy(piece => piece.Body).AsParallel().Select(piece => (piece.Body, BodyOf(piece))).ToDictionary();
        // SeatsOf looks up the body's mesh in _bodies, so this can't move above it. Blocks have
        // neither bodies nor seats here.
        _seats = plan.Pieces.Where(piece => !piece.IsBlock).AsParallel().Select(piece => (piece, SeatsOf(piece))).ToDictionary();
        _root = SceneObject.Dormant(plan.Name);
        _area = _root.Add<LevelArea>();
        _blocks = Node("blocks");
    }

    public static Template Write(BoardPlan plan) => Write(plan, new Dictionary<string, string>());

    /// <summary>The same board as <see cref="Write(BoardPlan)"/> writes, in its other colours.</summary>
    public static Template WriteAgain(BoardPlan plan) => Write(plan, plan.OtherColours);

    /// <summary>
    /// Both public ways end here. With an empty dictionary every colour keeps its own value.
    /// </summary>
    static Template Write(BoardPlan plan, IReadOnlyDictionary<string, string> colours)
    {
        var writer = new BoardWriter(plan, colours);
        writer.FillBoxes();
        // AddPlate reads IsTied to choose between a record and a tree. Marked after the layers, a
        // chained screw could end up in a record, and AddRopes wouldn't find its hole.
        foreach (var (one, other) in plan.Chains.Concat(plan.Pairs))
            one.IsTied = other.IsTied = true;
        // Layers count from 1, as in the plan. One without pieces still gets its node and its
        // record.
        for (var layer = 1; layer <= plan.LayerCount; layer++)
            writer.AddLayer(layer);
        foreach (var block in plan.Pieces.Where(piece => piece.IsBlock))
            writer.AddBlock(block);
        writer.AddRopes();
        if (plan.Surprise is { } surprise)
            writer.AddSurprise(surprise);
        writer.AddView();
        return new(plan.Name, writer._root);
    }

    void FillBoxes()
    {
        var boxes = _plan.BoxCount;
        // BoxCount is rounded down, so this catches a remainder: 20 screws give 6 boxes, which
        // take only 18.
        if (_plan.ScrewCount != boxes * BoardPlan.ScrewsPerBox)
            Refuse($"it has {_plan.ScrewCount} screws, and every box takes {BoardPlan.ScrewsPerBox}");
        var colours = _plan.Colours.Count;
        // With more colours than boxes, the sharing below would give some colour no box. This also
        // turns away a plan without screws, because 0 boxes allow no colour.
        if (colours < 1 || colours > boxes)
            Refuse($"its {boxes} boxes can't have {colours} colours");
        // Shares the boxes as evenly as whole numbers allow, and earlier colours take the rest. 7
        // boxes in 3 colours: 9 / 3 = 3, 8 / 3 = 2 and 7 / 3 = 2, which makes 7 again.
        _area._boxInfos = [.. _plan.Colours.Select((colour, i) => new BoxInfo { screwType = colour, boxCount = (boxes + colours - 1 - i) / colours })];
        (_area._openBoxCount, _area._block, _area._holeLock) = (OpenBoxes, _plan.Rules, _plan.ExtraHole);
        (_area._isCustomQueue, _area._customBoxQueue) = (_plan.FirstBoxes.Length > 0, [.. _plan.FirstBoxes]);
        // The share goes to index 4 of the unlock values, behind four zeros, and the count of open
        // boxes rises from 2 to 3 to take in the late one.
        if (_plan.LateBox > 0)
            (_area._openBoxCount, _area._boxUnlockValues) = (OpenBoxes + 1, [.. new float[BoxesBeforeLateOne], _plan.LateBox]);
        _area._areaMaterials = [Art.Once(BoardParts.Plastic)];
        (_area._coverTemplate, _area._iceTemplate) = (Art.Once(BoardParts.Cover).Root, Art.Once(BoardParts.Ice).Root);
    }

    void AddLayer(int id)
    {
        var layer = Node($"layer {id}");
        _area._areaLayers.Add(layer.Add<AreaLayer>(l =>
        {
            l._layerId = id;
            // It stands when it has turned around once.
            (l._remapInMinY, l._remapInMaxY, l._remapOutDelayMax) = (-3, 3, 0.35f);
        }));
        // The record and the node carry the same id, and a layer's plates may be split between the
        // two.
        var record = new LayerWrapper { id = id };
        _area._areaWrapper.layerWrappers.Add(record);
        foreach (var piece in _plan.Pieces)
        {
            if (piece.Layer != id || piece.IsBlock)
                continue;
            if (piece.AllScrews.Count == 0)
                Refuse("a piece has no screw");
            // Bare means not frozen here, so a screw under a lid counts too. A piece without ice
            // isn't held to this.
            if (piece.AllScrews.Any(screw => screw.IsFrozen) && piece.AllScrews.Count(screw => !screw.IsFrozen) < _area.IceStages)
                Refuse($"ice needs {_area.IceStages} bare screws on the same piece to break");
            AddPlate(piece, layer, record);
        }
    }

    // Records are lighter than trees, but only holes of a tree can be told apart.
    void AddPlate(Piece piece, SceneObject layer, LayerWrapper record)
    {
        var plate = MakePlate(piece);
        var (seating, seats) = _seats[piece];
        // SeatsOf leaves a null for a screw without a hold, and it becomes an error only here,
        // where the message can tell the piece and the place.
        var holes = seats.Select((hole, screw) => hole ?? throw Refusal($"a screw of its piece {NumberOf(piece)} at {piece[screw].Place} has no hold there")).ToList();
        // Measured between the heads, not the holes, because screws on a bent piece lean towards
        // or away from each other. Anything nearer than nine tenths of a screw's size is refused.
        if (holes.Any(hole => holes.Any(other => other != hole && Vector3.Distance(HeadOf(hole), HeadOf(other)) < BoardParts.ScrewSize * 0.9f)))
            Refuse($"two screws of its piece {NumberOf(piece)} overlap");
        // Only matters where plates swing and the piece has exactly one screw. Two or more are
        // never tested for balance.
        if (_plan.Swings && holes is [var only] && !seating.IsBalancedOn(only))
            Refuse($"its piece {NumberOf(piece)} would turn over on its only screw; let it hang");
        if (!piece.AllScrews.Any(screw => screw.IsTied || screw.IsCovered || screw.IsFrozen))
        {
            // The plate becomes a prefab outside the tree, and its holes are stored as plain
            // places. The count of prefabs so far goes into its name, which keeps the names on one
            // board apart.
            record.pws.Add(new()
            {
                pi = _area._areaWrapper.AddPrefab(new Template($"{_plan.Name} {_area._areaWrapper.prefabs.Count}", plate).Root),
                mi = int.MaxValue,
                p = piece.Middle,
                r = piece.Rotation.ToEuler(),
                hws = holes,
            });
            return;
        }
        // From here on the plate has a tied, covered or frozen screw. It goes into the tree under
        // its layer, and each screw gets a real Hole.
        plate.Transform.SetParent(layer.Transform, keepWorld: false);
        plate.Transform.PutAt(piece.Middle, piece.Rotation.ToEuler(), Vector3.One);
        // Pairs screws and places by position, which works because SeatsOf kept the order of
        // AllScrews.
        foreach (var (screw, place) in piece.AllScrews.Zip(holes))
            _tied.Add(screw, AddHole(plate, screw, place));
    }

    /// <summary>
    /// The plate's origin is the middle of its body, so whoever places it must put it at
    /// piece.Middle. The player sees the detailed look, while the collider uses the plainer body.
    /// </summary>
    SceneObject MakePlate(Piece piece)
    {
        var (look, middle) = Show(piece);
        var (body, hulls) = _bodies[piece.Body];
        var plate = SceneObject.Dormant("plate");
        var model = plate.AddChild("model");
        var renderer = model.Add<MeshRenderer>(r => (r._mesh, r._materials) = (look, [Art.Once(BoardParts.Plastic)]));
        model.Add<MeshCollider>(c => (c._mesh, c._hulls) = (body, hulls));
        var present = piece.Gift == null ? null : AddGift(piece, piece.Gift, model, middle);
        // Must exist even when it stays empty: AddHole looks for this child by name and puts its
        // copies under it.
        plate.AddChild("holes");
        var rigid = plate.Add<Rigidbody>(b => b._isKinematic = true);
        plate.Add<Pian>(p =>
        {
            (p._holePrefab, p._pianRenderer, p._dropRigidbody) = (Art.Once(BoardParts.Hole).Root, renderer, rigid);
            p._blockedMaterial = Art.Once(Outline);
            (p._dropShow.Sound, p._dropShow.Effect, p._dropReward) = (piece.IsBursting ? BurstSound : FallSound, piece.Effect, piece.Reward);
            p._present = present;
            if (!piece.IsBursting)
                return;
            plate.Add<Animator>(animator => animator._controller = Art.Once(BoardMotions.OfBursting));
            (p._hideAfterAni, p._dropShow.Player) = (true, plate.Add<AniWrapper>());
        });
        return plate;
    }

    SceneObject AddGift(Piece piece, Shape gift, SceneObject model, Vector3 middle)
    {
        var present = model.AddChild(Present);
        // Shifted by the middle of the piece's body, not by its own, so that it stays where it was
        // put on the piece. It isn't repainted, so it keeps its colours when the toy comes again.
        var look = SlimmingSurface.Slim(gift.Move(-middle.X, -middle.Y, -middle.Z), "present");
        NoteOutside(piece, look);
        present.Add<MeshRenderer>(r => (r._mesh, r._materials) = (look, [Art.Once(BoardParts.Plastic)]));
        return present;
    }

    public static Material Outline() => new("outline", new(1, 0.95f, 0.55f)) { Name = "blocked", IsSeeThrough = true };

    /// <summary>
    /// The place counts from the plate's own origin, so the hole moves along with the plate. Ice
    /// and lids are only flags that are copied from the screw.
    /// </summary>
    static Hole AddHole(SceneObject plate, Screw screw, HoleWrapper place)
    {
        var hole = Art.Once(BoardParts.Hole).Root.Copy(plate.Find("holes")!.Transform).Get<Hole>()!;
        hole.Transform.PutAt(place.p, place.r, place.s);
        (hole._isIceUsed, hole._isCoverUsed, hole._isCoverOpened) = (screw.IsFrozen, screw.IsCovered, screw.IsCoverOpen);
        return hole;
    }

    void AddBlock(Piece piece)
    {
        var (look, _) = Show(piece);
        var block = _blocks.AddChild("block");
        block.Transform.PutAt(piece.Middle, piece.Rotation.ToEuler(), Vector3.One);
        // The look has already been moved to the body's middle, and the box takes the size of its
        // bounds before any turn. The block's own rotation then turns both.
        var box = block.Add<BoxCollider>(b => b._size = look.Bounds.Size);
        var rigid = block.Add<Rigidbody>(b => b._isKinematic = true);
        block.Add<MeshRenderer>(r => (r._mesh, r._materials) = (look, [Art.Once(BoardParts.Plastic)]));
        block.Add<Block>(b => (b._collider, b._rigidbody, b._dropShow.Sound) = (box, rigid, FallSound));
    }

    // It stands where the board stood, and looks at the player however the board was turned.
    void AddSurprise(Piece surprise)
    {
        var stage = Node("surprise");
        var figure = stage.AddChild("figure");
        figure.SetActive(false);
        // The look is used as it is, neither repainted nor moved to its middle, so the shape's own
        // origin is where the figure stands.
        figure.Add<MeshRenderer>(r => (r._mesh, r._materials) = (SlimmingSurface.Slim(surprise.Look, "surprise"), [Art.Once(BoardParts.Plastic)]));
        stage.Add<Animator>(animator => animator._controller = Art.Once(BoardMotions.OfSurprises));
        (_area._overResetPoint, _area._overResetDuration) = (stage.Transform, 0.02f);
        (_area._overAniWrapper, _area._overAniName, _area._overSoundName) = (stage.Add<AniWrapper>(), BoardMotions.Appears, SurpriseSound);
        (_area._overFxName, _area._overDelayDuration) = (surprise.Effect, 1.1f);
    }

    void AddRopes()
    {
        foreach (var (locked, key) in _plan.Chains)
        {
            var chain = Node(Chains).AddChild("chain");
            // The plates must already stand in their places, since the rope's length and the
            // padlock's seat come from where these holes are. A screw that's on no plate of the
            // plan fails here with a missing key.
            var (lockHole, linkHole) = (_tied[locked], _tied[key]);
            var rope = AddRope(chain, lockHole, linkHole);
            rope.Object.AddChild("links").Add<ChainLinks>(l => (l._rope, l._link, l._spacing, l._hiddenEnds) = (rope, Art.Once(BoardParts.ChainLink).Root, 0.24f, 0.3f));
            var padlock = chain.AddChild("lock");
            var seat = lockHole.ScrewPoint;
            // A screw points along its own Y axis, so the padlock hangs 0.45 out from the screw
            // point, and the quarter turn around X is made in the screw's own frame.
            padlock.Transform.PutAt(seat.Point(new(0, 0.45f, 0)), (seat.Rotation * Angles.Around(Vector3.UnitX, 90)).ToEuler(), new(0.62f));
            padlock.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("lock"), [Art.Once(BoardParts.Plastic)]));
            chain.Add<Chain>(c => (c._rope, c._locker, c._lockHole, c._linkHole) = (rope, padlock, lockHole, linkHole));
        }
        foreach (var (one, other) in _plan.Pairs)
        {
            var pair = Node("pairs").AddChild("pair");
            var rope = AddRope(pair, _tied[one], _tied[other]);
            var line = rope.Object.AddChild("line");
            var renderer = line.Add<LineRenderer>(l => (l._startWidth, l._endWidth, l._isInWorld, l._materials) = (0.11f, 0.11f, true, [Art.Once(BoardParts.RopeColour)]));
            line.Add<RopeLine>(l => (l._rope, l._line) = (rope, renderer));
            pair.Add<Pair>(p => (p._rope, p._bindHole1, p._bindHole2) = (rope, _tied[one], _tied[other]));
        }
    }

    // It hangs through a little.
    static Rope AddRope(SceneObject owner, Hole one, Hole other) => owner.AddChild("rope").Add<Rope>(rope =>
    {
        rope._pins = [new() { Node = one.Transform }, new() { Node = other.Transform, Place = 1 }];
        // 12 percent longer than the straight way: holes 2 apart get a rope of 2.24.
        rope._length = Vector3.Distance(one.Transform.Position, other.Transform.Position) * 1.12f;
        rope._radius = 0.06f;
    });

    /// <summary>So near that the board fills the room above the table, whichever way it is turned.</summary>
    void AddView()
    {
        const float RoomAcross = 6.5f, RoomUp = 7.4f;
        // Aggregate would throw on an empty list, but FillBoxes has already refused a plan without
        // pieces.
        var (low, high) = (_outside.Aggregate(Vector3.Min), _outside.Aggregate(Vector3.Max));
        var (middle, height) = ((low + high) / 2, high.Y - low.Y);
        // Twice the longest way from the upright axis through the middle, not the extent along X.
        // It therefore holds for any turn around that axis.
        var width = 2 * _outside.Max(point => new Vector2(point.X - middle.X, point.Z - middle.Z).Length());
        // Seen from above, a thick toy is higher on the screen than it is.
        var size = Math.Max(width / RoomAcross, (height + width * 0.22f) / RoomUp);
        BoardView.AddTo(_root, size: Math.Clamp(size, 0.7f, 1.1f));
    }

    (Mesh Look, Vector3 Middle) Show(Piece piece)
    {
        var shown = _looks[piece];
        NoteOutside(piece, shown.Look);
        return shown;
    }

    void NoteOutside(Piece piece, Mesh look)
    {
        // The vertices count from the body's middle, so they're turned first and then moved to
        // where that middle lies on the board.
        foreach (var vertex in look.Vertices)
            _outside.Add(piece.Middle + Vector3.Transform(vertex, piece.Rotation));
    }

    (Mesh Look, Vector3 Middle) LookOf(Piece piece)
    {
        var (middle, tint) = (piece.Body.Bounds.Center, TintOf(piece));
        // The paint is swapped before the tint is multiplied in. The other way round, a tinted
        // colour would no longer match its key in _paints.
        return (SlimmingSurface.Slim(piece.Look.Repaint(colour => _paints.GetValueOrDefault(colour, colour) * tint).Move(-middle.X, -middle.Y, -middle.Z), "piece"), middle);
    }

    // In its own mesh, not by the materials that the board deals anew each time: the toy looks as in its picture.
    Color TintOf(Piece piece)
    {
        // White leaves a colour as it is when multiplied.
        if (piece.IsBlock || _plan.LayerColours.Length == 0)
            return Color.White;
        // Layers count from 1 and the colours from 0, and they start over when they run out: with
        // 3 colours, layer 4 takes the first again.
        var colour = Color.Hex(_plan.LayerColours[(piece.Layer - 1) % _plan.LayerColours.Length]);
        return _paints.GetValueOrDefault(colour, colour);
    }

    static (Mesh Mesh, Hulls Hulls) BodyOf(Piece piece)
    {
        var middle = piece.Body.Bounds.Center;
        var mesh = piece.Body.Move(-middle.X, -middle.Y, -middle.Z).ToMesh("body");
        var lumps = piece.Lumps == piece.Body ? mesh : piece.Lumps.Move(-middle.X, -middle.Y, -middle.Z).ToMesh("lumps");
        // Lumps in more than one part give one hull for each part. Otherwise the hulls are worked
        // out from the body's mesh.
        return (mesh, lumps.PartCount > 1 ? Hulls.OfParts(lumps) : new Recipe("../Engine/Physics").With(mesh).Make(mesh.Name, () => Hulls.Around(mesh)));
    }

    /// <summary>The place of each screw; none for one that has no hold.</summary>
    (Seating Seating, List<HoleWrapper?> Holes) SeatsOf(Piece piece)
    {
        var seating = new Seating(piece, _bodies[piece.Body].Mesh, piece.Body.Bounds.Center);
        return (seating, [.. piece.AllScrews.Select(seating.Find)]);
    }

    /// <summary>
    /// Finds the node or makes it, so all chains share one parent and all pairs another, and a
    /// board without them has no empty node.
    /// </summary>
    SceneObject Node(string name) => _root.Find(name) ?? _root.AddChild(name);

    /// <summary>
    /// Counts from 1 in the order of the plan, blocks included, so that the number in a message
    /// leads to the piece.
    /// </summary>
    int NumberOf(Piece piece) => _plan.Pieces.ToList().IndexOf(piece) + 1;

    /// <summary>
    /// A quarter of a screw's size out from the hole, along the screw's own axis.
    /// </summary>
    static Vector3 HeadOf(HoleWrapper hole) => hole.p + Vector3.Transform(Vector3.UnitY, Angles.FromEuler(hole.r)) * (BoardParts.ScrewSize / 4);

    void Refuse(string why) => throw Refusal(why);

    /// <summary>
    /// Returned instead of thrown, so that it can also stand in a throw expression behind ??, where
    /// a call to Refuse wouldn't fit.
    /// </summary>
    ArgumentException Refusal(string why) => new($"The board '{_plan.Name}' can't be played: {why}.");
}
