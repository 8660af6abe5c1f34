using Game;

namespace Content.Boards;

/// <summary>
/// A board in the making: a little object of pieces that screws hold together. It's built as the player sees it from the
/// front, x right and y up, around the origin; six units fill the screen's width. The first layer lies outermost.
/// <code>
/// var gift = new BoardPlan("gift", Red, Blue, Yellow);
/// gift.Plate(Outline.Square(3, 0.2f), Pink).At(0, 0, -1.5f).Screws(Corners(1.1f, 1.1f)).Ice(0);
/// gift.Layer();
/// </code>
/// </summary>
internal sealed class BoardPlan(string name, params EScrewType[] colours)
{
    /// <summary>From a plate to one that lies on the heads of its screws.</summary>
    public const float Step = 0.52f;

    public const int ScrewsPerBox = 3;

    readonly List<Piece> _pieces = [];
    readonly List<(Screw One, Screw Other)> _chains = [];
    readonly List<(Screw One, Screw Other)> _pairs = [];

    public string Name => name;

    /// <summary>The colours of the screws. The boxes are shared out among them.</summary>
    public IReadOnlyList<EScrewType> Colours => colours;

    /// <summary>Plates swing on their last screw. Otherwise they lie still, and hold the screws that they hide.</summary>
    public bool Swings { get; init; } = true;

    /// <summary>The number of these rules in the tables of levels.</summary>
    public int Rules => Swings ? 1 : 0;

    /// <summary>The colours that tint the layers in turn. None: every piece keeps its own.</summary>
    public string[] LayerColours { get; init; } = [];

    /// <summary>What it wears when it comes again in later levels: for each of its colours another one.</summary>
    public IReadOnlyDictionary<string, string> OtherColours { get; private set; } = new Dictionary<string, string>();

    /// <summary>
    /// One more box, locked until this share of the screws has left the board. None: 0. After a third of them it comes too late:
    /// it takes one of the last boxes, and a place beside it stays empty. A board with it needs more colours, and ice, to be as hard.
    /// </summary>
    public float LateBox { get; init; }

    /// <summary>The colours of the first boxes, in their order. A toy that has them shows them.</summary>
    public EScrewType[] FirstBoxes { get; init; } = [];

    /// <summary>One more waiting hole, behind a lock.</summary>
    public HoleLock? ExtraHole { get; init; }

    /// <summary>Who comes out when the last piece has gone.</summary>
    public Piece? Surprise { get; private set; }

    public int ScrewCount => _pieces.Sum(piece => piece.AllScrews.Count);
    public int BoxCount => ScrewCount / ScrewsPerBox;
    public int LayerCount { get; private set; } = 1;
    public IReadOnlyList<Piece> Pieces => _pieces;
    public IReadOnlyList<(Screw Locked, Screw Key)> Chains => _chains;
    public IReadOnlyList<(Screw One, Screw Other)> Pairs => _pairs;

    /// <summary>What follows lies deeper.</summary>
    public void Layer() => LayerCount++;

    public Piece Plate(Outline outline, string colour, float thickness = 0.3f) => Add(new(Form.Plate(outline, thickness), colour));

    /// <summary>
    /// A bent plate: a part of a round hull whose wall goes through these points, from below. Each gives the distance from
    /// the axis and the height. The player looks at its middle.
    /// </summary>
    /// <param name="around">The degrees that it goes around.</param>
    public Piece Shell(float around, string colour, params Vector2[] wall) => Add(new(Form.Shell(around, 0.28f, wall), colour));

    /// <summary>
    /// A hull that lies along the board, in a near and a far half. Its wall goes from right to left through these points;
    /// each gives the distance from the axis and the place on it, which counts to the left. What's said of the near half's
    /// front goes for the far half's back.
    /// </summary>
    public Piece[] Halves(string colour, params Vector2[] wall) =>
        [Shell(180, colour, wall).Lay(0, 0, 90), Shell(180, colour, wall).Lay(180, 0, -90).Mirrored()];

    public Piece Solid(Shape shape, string colour) => Add(new(Form.Of(shape), colour));

    /// <summary>A heavy piece without screws of its own. Those that go through it, from plates in front, hold it.</summary>
    public Piece Block(Shape shape, string colour) => Add(new(Form.Of(shape), colour) { IsBlock = true });

    /// <summary>It was in the toy all the time: when the last piece has gone it hops out and dances.</summary>
    /// <param name="effect">What the level screen shows for it, one of <see cref="LevelEffects"/>.</param>
    public Piece Hide(Shape shape, string colour, string effect = LevelEffects.Confetti) => Surprise = new Piece(Form.Of(shape), colour).Bursts(effect);

    /// <summary>One screw is chained until the other has been taken.</summary>
    public void Chain(Screw locked, Screw key) => _chains.Add((locked, key));

    /// <summary>Ties two screws together: one pulls the other out.</summary>
    public void Tie(Screw one, Screw other) => _pairs.Add((one, other));

    /// <summary>When it comes again, it looks like another toy.</summary>
    public BoardPlan Again(params (string Own, string Other)[] colours)
    {
        OtherColours = colours.ToDictionary(colour => colour.Own, colour => colour.Other);
        return this;
    }

    Piece Add(Piece piece)
    {
        piece.Layer = LayerCount;
        _pieces.Add(piece);
        return piece;
    }
}
