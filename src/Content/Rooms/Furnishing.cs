using Runtime;

namespace Content.Rooms;

/// <summary>
/// A piece of furniture in the making. It stands at the origin with its face to the player (−z) until it gets its place.
/// </summary>
sealed class Furnishing(string name)
{
    readonly List<(string Name, Vector3 Joint, Model Model, Action<AnimationClip, string>? Life)> _limbs = [];
    Vector3 _position;
    float _turn;

    public string Name => name;
    public Model Model { get; } = new();

    public Furnishing Looks(Action<Model> build)
    {
        build(Model);
        return this;
    }

    /// <summary>A part that moves by itself around its joint.</summary>
    /// <param name="life">Adds the motion of one round to a clip, for the part at a path.</param>
    public Furnishing Limb(string limb, Vector3 joint, Action<Model> build, Action<AnimationClip, string>? life = null)
    {
        var model = new Model();
        build(model);
        _limbs.Add((limb, joint, model, life));
        return this;
    }

    /// <summary>Puts it on the floor.</summary>
    public Furnishing At(float x, float z, float turn = 0) => Hang(x, 0, z, turn);

    public Furnishing Hang(float x, float y, float z, float turn = 0)
    {
        (_position, _turn) = (new(x, y, z), turn);
        return this;
    }

    public SceneObject AddTo(SceneObject room) => Dress(room.AddChild(name, new Transform { _position = _position, _rotation = Angles.FromEuler(0, _turn, 0) }));

    /// <summary>By itself, for places that are found later.</summary>
    public SceneObject Make() => Dress(SceneObject.Dormant(name));

    SceneObject Dress(SceneObject piece)
    {
        var body = piece.AddChild("body");
        Model.ShowOn(body);
        var motions = new AnimatorController(name).State("idle").State(Arrival()).Go("in", "idle");
        foreach (var (limb, joint, model, life) in _limbs)
        {
            // The shadow of a thing that always moves would be drawn anew in every frame.
            model.ShowOn(body.AddChild(limb, new Transform { _position = joint }), throwsShadow: life == null, standsStill: life == null);
            if (life == null)
                continue;
            var clip = new AnimationClip(limb).Loop();
            life(clip, $"body/{limb}");
            motions.Layer().State(clip);
        }
        AddSparkles(piece, Solid.Bounds);
        piece.Add<Animator>(animator => animator._controller = motions);
        return piece;
    }

    /// <summary>What is shown of it before it stands in its room.</summary>
    public Sprite ToSticker() => Sticker.Paint(name, Solid);

    Shape Solid => Shape.Join(AllParts.Select(part => part.Model.Solid.Move(part.Joint.X, part.Joint.Y, part.Joint.Z)));

    IEnumerable<(Vector3 Joint, Model Model)> AllParts => _limbs.Select(limb => (limb.Joint, limb.Model)).Prepend((default, Model));

    /// <summary>Jumps out of nothing, lands softly and swings out.</summary>
    static AnimationClip Arrival() => new AnimationClip("in")
        .Stretch("body", new(0, new(0.01f)), new(0.16f, new(0.84f, 1.24f, 0.84f), Ease.OutQuad), new(0.3f, new(1.16f, 0.82f, 1.16f)), new(0.46f, new(0.95f, 1.08f, 0.95f)), new(0.62f, Vector3.One))
        .Show("sparkles", new(0, false), new(0.16f, true), new(1.6f, true));

    static void AddSparkles(SceneObject piece, Bounds around)
    {
        var sparkles = piece.AddChild("sparkles", new Transform { _position = around.Center });
        sparkles.SetActive(false);
        sparkles.Add<ZynAudio>(audio => audio._clip = Art.Clip("star"));
        sparkles.AddChild("stars").Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._shape, fx._shapeSize) = (0.4f, [new(0, 14), new(0.14f, 12), new(0.3f, 8)], ParticleShape.Box, around.Size * 0.9f);
            (fx._life, fx._speed, fx._size, fx._angle, fx._spin) = (new(0.5f, 1.1f), new(0.6f, 2.2f), new(0.2f, 0.5f), new(0, 360), new(-160, 160));
            (fx._drag, fx._gravity, fx._isHiddenByThings, fx._followsObject) = (2, new(0, 0.8f, 0), false, true);
            (fx._sprites, fx._sizeOverLife) = ([Art.Sprite("sparkle"), Art.Sprite("particle-star")], Curve.Through(0, 0, 0.25f, 1, 1, 0));
            fx._colors = new(new(0, Color.White), new(0.5f, Color.Hex("FFF0A8")), new(1, Color.Hex("FFD3E4")));
        });
    }
}
