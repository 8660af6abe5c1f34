using Game;
using static Content.Solids;

namespace Content.Rooms;

/// <summary>Where the player's room stands around the toy of the next level, on clouds.</summary>
static class HomeStage
{
    /// <summary>The lobby sees the toy from further away than the level, by this factor, and by some degrees more from above.</summary>
    public const float ViewScale = 2f, ViewLean = 13;

    /// <summary>By so many radians it's higher on the screen.</summary>
    public const float ViewRise = -0.045f;

    /// <summary>Layers of its own: no other camera shows them.</summary>
    const int Layer = 10;

    /// <summary>A room is as much larger as the toys are larger than the friends who live there.</summary>
    const float Scale = 1.9f;

    // Of the room, in units of the world.
    const float Floor = -4.2f;

    /// <summary>On the floor of the room, a little before its middle.</summary>
    static readonly Vector3 s_podium = new(-0.6f, 0, -0.6f);

    public static SceneObject Make()
    {
        var home = SceneObject.Dormant("home");
        home.Layer = Layer;
        var stage = home.AddChild("stage");
        var eye = stage.AddChild("eye").Add<Camera>(camera => (camera._clear, camera._depth, camera._mask) = (CameraClear.Depth, -2, 1 << Layer));
        stage.AddChild("light", new Transform { _rotation = Angles.Look(new(0.16f, -0.72f, 0.8f), Vector3.UnitY) })
            .Add<Light>(light => (light._turnsWithCamera, light._color, light._strength) = (true, new(1, 0.97f, 0.91f), 1.08f));
        // The corner of its walls looks at the player, and the podium stands where the toy turns.
        var turn = Angles.FromEuler(0, -45, 0);
        var ground = stage.AddChild("ground");
        var place = ground.AddChild("place", new Transform { _rotation = turn, _scale = new(Scale), _position = new Vector3(0, Floor, 0) - Vector3.Transform(s_podium, turn) * Scale });
        var room = place.AddChild("room");
        var podium = place.AddChild("podium", new Transform { _position = s_podium });
        Podium().ShowOn(podium);
        AddClouds(place);
        home.Add<HomeRoom>(h =>
        {
            (h._stage, h._ground, h._place, h._podium, h._eye) = (stage, ground.Transform, place.Transform, podium.Transform, eye);
            h._usualDistance = BoardView.AddTo(SceneObject.Dormant("usual")).Transform.LocalPosition.Length();
            h._room = room.Add<UIUnlockRoom>(r => r._roomPoint = room.Transform);
        });
        return home;
    }

    /// <summary>Its foot is deep in the floor, so that it can rise.</summary>
    static Model Podium() => new Model()
        .Toy(Lathe(0.05f, new(0, -1.6f), new(1.1f, -1.6f), new(1.1f, -0.3f), new(1.42f, -0.2f), new(1.42f, 0), new(0, 0)).Paint("FFF3DC") + Torus(1.42f, 0.06f).Move(0, -0.03f).Paint("FFC53D"))
        .Shade(Soft.Shade(Outline.Circle(0.8f), 0.5f, 0.3f).Move(0, 0.01f));

    static void AddClouds(SceneObject place)
    {
        (float X, float Z, float Size, float Turn, float Seconds)[] clouds = [(-3.4f, -5.1f, 1.25f, 20, 9), (-5.2f, -3, 1.05f, 70, 7), (-5.3f, 2.2f, 0.85f, 80, 8), (2.4f, -5.3f, 0.95f, 0, 6.5f), (5.3f, -4.6f, 0.7f, 30, 8.5f), (-4.9f, 5.2f, 0.6f, 50, 7.5f)];
        foreach (var (x, z, size, turn, seconds) in clouds)
        {
            var cloud = place.AddChild("cloud", new Transform { _position = new(x, -1.6f, z), _scale = new(size), _rotation = Angles.FromEuler(0, turn, 0) });
            new Model().Cloth(Cloud()).ShowOn(cloud.AddChild("puff"), throwsShadow: false, standsStill: false);
            cloud.Add<Animator>(animator => animator._controller = new AnimatorController("cloud").State(new AnimationClip("float")
                .Move("puff", new(0, default), new(seconds / 2, new(0.2f, 0.12f, 0), Ease.InOutSine), new(seconds, default, Ease.InOutSine)).Loop()));
        }
    }

    /// <summary>Flat below, and empty inside: where puffs meet, only their outsides are drawn.</summary>
    static Shape Cloud()
    {
        (float Radius, Vector3 Center)[] puffs = [
            (0.95f, new(0, 0.25f, 0)), (0.72f, new(0.95f, 0.05f, 0.1f)), (0.66f, new(-0.95f, 0, -0.05f)), (0.45f, new(1.6f, -0.15f, 0)),
            (0.42f, new(-1.55f, -0.2f, 0)), (0.6f, new(0.45f, 0, -0.55f)), (0.55f, new(-0.4f, -0.05f, -0.6f))];
        return Shape.Join(puffs.Select(puff => Puff(puff.Radius).Move(puff.Center.X, puff.Center.Y, puff.Center.Z)))
            .Without(point => puffs.Any(puff => Vector3.Distance(point, puff.Center) < puff.Radius * 0.96f))
            .Bend(point => point with { Y = point.Y < -0.3f ? -0.3f + (point.Y + 0.3f) * 0.25f : point.Y })
            .Paint(point => Color.Lerp(Color.Hex("D5E9FF"), Color.White, (point.Y + 0.5f) / 0.9f));
    }

    /// <summary>As coarse as a small ball: clouds are soft, and drawn in every frame of the lobby.</summary>
    static Shape Puff(float radius) => Ball(0.29f).Scale(radius / 0.29f);
}
