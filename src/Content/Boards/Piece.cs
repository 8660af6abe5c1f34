using Content.Painting;
using Game;
using static Content.Boards.Hues;

namespace Content.Boards;

/// <summary>One piece of a board. Its own front looks at the player until it's turned.</summary>
internal sealed class Piece(Form form, string colour)
{
    static readonly (Shape Shape, string Paint)[] s_present =
    [
        (Solids.Box(0.56f, 0.44f, 0.56f, 0.08f).Move(0, 0.24f), Gold),
        (Solids.Box(0.16f, 0.48f, 0.6f, 0).Move(0, 0.24f) + Solids.Box(0.6f, 0.48f, 0.16f, 0).Move(0, 0.24f)
            + Solids.Box(0.3f, 0.16f, 0.2f, 0.06f).Turn(0, 0, 24).Move(0.17f, 0.55f).Both(), Ribbon),
    ];

    Form _form = form;
    readonly List<Screw> _screws = [];
    Shape _trim = Shape.Nothing;
    int _prints;
    Printed? _printed;
    bool _isMirrored;

    public Shape Look => Bare.Paint(colour) + _trim;

    /// <summary>Without anything on it: here its screws sit.</summary>
    public Shape Bare => _form.Look;

    public Shape Body => _form.Body;
    public Shape Lumps => _form.Lumps;
    public int Layer { get; set; }
    public bool IsBlock { get; init; }
    public RewardData? Reward { get; private set; }

    /// <summary>The present on it, which goes when the player has it.</summary>
    public Shape? Gift { get; private set; }
    public bool IsBursting { get; private set; }
    public string Effect { get; private set; } = "";
    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; } = Quaternion.Identity;

    /// <summary>The place of its middle on the board.</summary>
    public Vector3 Middle => Position + Vector3.Transform(Body.Bounds.Center, Rotation);

    Quaternion Front => _isMirrored ? Side.Back : Side.Front;

    public IReadOnlyList<Screw> AllScrews => _screws;
    public Screw this[int screw] => _screws[screw];

    public Piece At(float x, float y, float z = 0)
    {
        Position = new(x, y, z);
        return this;
    }

    /// <summary>Makes it wider, taller or deeper. What it carries comes after that.</summary>
    public Piece Stretch(float x, float y, float z)
    {
        _form = _form.Change(shape => shape.Scale(x, y, z));
        return this;
    }

    /// <summary>Makes it lie or stand another way from the start: its front is what then looks at the player.</summary>
    public Piece Lay(float x, float y, float z)
    {
        _form = _form.Change(shape => shape.Turn(x, y, z));
        return this;
    }

    /// <summary>Turns it in its place.</summary>
    public Piece Turn(float x, float y, float z)
    {
        Rotation = Angles.FromEuler(x, y, z) * Rotation;
        return this;
    }

    /// <summary>Takes it to another side of the board: 90 is the left side, 180 the back.</summary>
    public Piece Around(float degrees)
    {
        var turn = Angles.Around(Vector3.UnitY, degrees);
        (Position, Rotation) = (Vector3.Transform(Position, turn), turn * Rotation);
        return this;
    }

    /// <summary>From now on its back takes what's said of its front, as in a mirror.</summary>
    public Piece Mirrored()
    {
        _isMirrored = !_isMirrored;
        return this;
    }

    /// <summary>Does the same to its front and to its back.</summary>
    public Piece BothSides(Action<Piece> change)
    {
        change(this);
        change(Mirrored());
        return Mirrored();
    }

    /// <summary>Screws on its front.</summary>
    public Piece Screws(params ReadOnlySpan<(float X, float Y)> places)
    {
        foreach (var (x, y) in places)
            Screws(Front, (_isMirrored ? -x : x, y));
        return this;
    }

    public Piece Screws(Quaternion side, params ReadOnlySpan<(float X, float Y)> places)
    {
        foreach (var (x, y) in places)
            _screws.Add(new(new(x, y), side));
        return this;
    }

    /// <summary>Its only screw, this far above the middle of its weight, so that it hangs still.</summary>
    public Piece Hang(float above = 0.25f) => Hang(Front, above);

    public Piece Hang(Quaternion side, float above = 0.25f)
    {
        _screws.Add(new(new(0, above), side) { IsHook = true });
        return this;
    }

    /// <summary>Something flat on its front: an eye, a stripe, a window.</summary>
    public Piece Sticker(Outline outline, string paint, float height = 0.06f)
    {
        var front = _isMirrored ? -_form.Look.Bounds.Max.Z : _form.Look.Bounds.Min.Z;
        return With(Solids.Plate(outline, height * 2, 0.03f).Move(0, 0, front), paint);
    }

    /// <summary>A picture that follows its surface, however round: a window, a stripe, a spot. Later ones lie on earlier ones.</summary>
    public Piece Print(Outline outline, string paint) => Print(Front, _isMirrored ? outline.Mirror() : outline, paint);

    public Piece Print(Quaternion side, Outline outline, string paint) => Print(side, outline, Color.Hex(paint));

    /// <summary>In the colour of a screw, which stays when the toy comes in other colours.</summary>
    public Piece Print(Outline outline, EScrewType screw) => Print(Front, _isMirrored ? outline.Mirror() : outline, ScrewColors.All[(int)screw - 1]);

    /// <summary>A window's glass in a white frame. The frame ends behind the glass: on round pieces it would shine through.</summary>
    public Piece Glass(Outline pane) => Print(FrameOf(pane), Snow).Print(pane, Sky);

    public Piece Glass(Quaternion side, Outline pane) => Print(side, FrameOf(pane), Snow).Print(side, pane, Sky);

    static Outline FrameOf(Outline pane) => pane.Grow(0.07f) - pane.Grow(-0.03f);

    Piece Print(Quaternion side, Outline outline, Color paint)
    {
        if (_printed?.Bare != Bare || _printed.Side != side)
            _printed = new(Bare, side, new(Bare.ToMesh("surface"), side));
        _trim += _printed.Surface.Print(outline, 0.01f + 0.006f * _prints++).Paint(paint);
        return this;
    }

    /// <summary>Something that belongs to it and is only looked at.</summary>
    public Piece With(Shape trim, string paint)
    {
        _trim += (_isMirrored ? trim.Scale(1, 1, -1) : trim).Paint(paint);
        return this;
    }

    /// <summary>A floor, say: it belongs to the piece, and no finger reaches through it.</summary>
    public Piece Joined(Shape part, string paint)
    {
        var body = _form.Body + part;
        _form = _form with { Body = body, Lumps = _form.Lumps == _form.Body ? body : _form.Lumps + part };
        return With(part, paint);
    }

    /// <summary>Flies to the player when the piece falls. The piece should look as if it were worth it.</summary>
    public Piece Pays(ERewardType type, int amount)
    {
        Reward = new(type, amount);
        return this;
    }

    /// <summary>A present sits here, with this reward in it.</summary>
    public Piece Present(ERewardType type, int amount, Quaternion side, float x = 0, float y = 0)
    {
        if (new Surface(Bare.ToMesh("surface"), side).Find(new(x, y)) is not var (point, normal))
            throw new ArgumentException($"A present at {x}, {y} has no hold on its piece.");
        var stand = Matrix4x4.CreateFromQuaternion(Angles.Between(Vector3.UnitY, normal)) * Matrix4x4.CreateTranslation(point);
        Gift = s_present.Aggregate(Shape.Nothing, (gift, part) => gift + part.Shape.Transform(stand).Paint(part.Paint));
        return Pays(type, amount);
    }

    /// <summary>A row of lights that tell in which order the first boxes come.</summary>
    public Piece Lights(IReadOnlyList<EScrewType> colours, float x, float y, float apart = 0.36f, bool isColumn = false)
    {
        for (var i = 0; i < colours.Count; i++)
        {
            var along = (i - (colours.Count - 1) / 2f) * apart;
            var light = isColumn ? Outline.Circle(apart * 0.42f).Move(x, y - along) : Outline.Circle(apart * 0.42f).Move(x + along, y);
            Print(light.Grow(apart * 0.09f), Ink).Print(light, colours[i]);
        }
        return this;
    }

    /// <summary>It bursts instead of falling.</summary>
    /// <param name="effect">What the level screen shows for it, one of <see cref="LevelEffects"/>.</param>
    public Piece Bursts(string effect = "")
    {
        (IsBursting, Effect) = (true, effect);
        return this;
    }

    /// <summary>Freezes these of its screws, counted from 0.</summary>
    public Piece Ice(params ReadOnlySpan<int> screws)
    {
        foreach (var screw in screws)
            _screws[screw].IsFrozen = true;
        return this;
    }

    /// <summary>Puts lids over these of its screws; every other one is open at first.</summary>
    public Piece Lids(params ReadOnlySpan<int> screws)
    {
        for (var i = 0; i < screws.Length; i++)
            (_screws[screws[i]].IsCovered, _screws[screws[i]].IsCoverOpen) = (true, i % 2 == 1);
        return this;
    }

    /// <summary>What the last picture was printed on, for the next one.</summary>
    sealed record Printed(Shape Bare, Quaternion Side, Surface Surface);
}
