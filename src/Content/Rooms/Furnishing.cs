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

    public SceneObject AddTo(SceneObject room)
    {
        var piece = room.AddChild(name, new Transform { _position = _position, _rotation = Angles.FromEuler(0, _turn, 0) });
        var body = piece.AddChild("body");
        Model.ShowOn(body);
        var motions = new AnimatorController(name).State("idle").State(Arrival()).Go("in", "idle");
        foreach (var (limb, joint, model, life) in _limbs)
        {
            model.ShowOn(body.AddChild(limb, new Transform { _position = joint }));
            if (life == null)
                continue;
            var clip = new AnimationClip(limb).Loop();
            life(clip, $"body/{limb}");
            motions.Layer().State(clip);
        }
        piece.Add<Animator>(animator => animator._controller = motions);
        return piece;
    }

    /// <summary>Jumps out of nothing, lands softly and swings out.</summary>
    static AnimationClip Arrival() => new AnimationClip("in").Stretch("body",
        new(0, new(0.01f)), new(0.16f, new(0.84f, 1.24f, 0.84f), Ease.OutQuad), new(0.3f, new(1.16f, 0.82f, 1.16f)), new(0.46f, new(0.95f, 1.08f, 0.95f)), new(0.62f, Vector3.One));
}
