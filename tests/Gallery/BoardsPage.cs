using Content;
using Content.Boards;
using Content.Painting;
using Game;

namespace Gallery;

/// <summary>Boards of the game with all their screws, each seen from some sides.</summary>
static class BoardsPage
{
    const int Layer = 1;
    const float Room = 7.4f;

    public static readonly (float Turn, float Lean)[] Front = [(-20, 12)];
    public static readonly (float Turn, float Lean)[] FrontAndTurned = [(0, 9), (-140, 20)];
    public static readonly (float Turn, float Lean)[] AllSides =
    [
        (0, 9), (-40, 15), (40, 15), (90, 9), (-90, 9), (180, 9),
        (140, 25), (0, 88), (0, -88), (20, -35), (-70, -45), (160, -35),
    ];

    public static Action<Stage> With(int columns, (float Turn, float Lean)[] sides, Func<BoardPlan, Template> write, params IEnumerable<BoardPlan> plans) => stage =>
    {
        var context = new GameplayContext();
        context.SetLevelData(new() { ScrewPrefab = Screw() });
        Arrange(stage, columns, plans.SelectMany(plan => sides.Select(side => (plan, side))), item => item.side, (item, pivot) =>
        {
            try
            {
                Show(item.plan, write, pivot, context);
            }
            catch (ArgumentException mistake)
            {
                Console.WriteLine(mistake.Message);
            }
        });
    };

    /// <summary>Who comes out of the boards at the end.</summary>
    public static void Surprises(Stage stage) => Arrange(stage, 3, Road.Boards.Where(plan => plan.Surprise != null), _ => Front[0], (plan, pivot) =>
        pivot.Object.Add<MeshRenderer>(r => (r._mesh, r._materials) = (plan.Surprise!.Look.ToMesh(plan.Name), [new("plastic", Color.White)])));

    /// <summary>A level that can be played.</summary>
    public static Action<Stage> Level(int level) => stage =>
    {
        StartPage.Level(level)(stage);
        StartPage.Find<BankManager>().SetOpened();
        stage.App.Run(4f);
        StartPage.CloseWindows(stage);
    };

    /// <summary>A level at the moment when its last piece has gone.</summary>
    public static Action<Stage> Won(int level) => stage =>
    {
        Level(level)(stage);
        var area = stage.App.Scenes.FindAll<LevelArea>()[0];
        foreach (var plate in area.Pians)
            plate.Object.SetActive(false);
        area.SetAllHolesVisible(false);
        area.PlayAreaOver(static () => { });
    };

    static void Arrange<T>(Stage stage, int columns, IEnumerable<T> items, Func<T, (float Turn, float Lean)> sideOf, Action<T, Transform> show)
    {
        stage.Camera.Mask = 1;
        (stage.Camera.Clear, stage.Camera.Depth) = (CameraClear.Depth, 1);
        var root = new SceneObject("boards");
        var all = items.ToArray();
        var rows = (all.Length + columns - 1) / columns;
        for (var i = 0; i < all.Length; i++)
        {
            var pivot = root.AddChild("pivot").Transform;
            var (turn, lean) = sideOf(all[i]);
            pivot.Position = new Vector3(i % columns - (columns - 1) / 2f, (rows - 1) / 2f - i / columns, 0) * Room;
            pivot.Rotation = Angles.FromEuler(-lean, 0, 0) * Angles.Around(Vector3.UnitY, turn);
            show(all[i], pivot);
        }
        const float Angle = 12;
        var picture = stage.App.State<Picture>().ScreenSize;
        var tall = Math.Max(rows, columns * picture.Y / picture.X) * Room;
        var camera = root.AddChild("camera").Add<Camera>(c => (c._fieldOfView, c._mask, c._background, c._far) = (Angle, 1 << Layer, Color.Hex("#8CC8F5"), 1000));
        camera.Transform.Position = new(0, 0, -tall / 2 / MathF.Tan(Angle * MathF.PI / 360));
        root.AddChild("light").Add<Light>(light => light._turnsWithCamera = true).Transform.LookAt(new(0.4f, -0.75f, 0.85f));
        root.SetLayers(Layer);
    }

    static void Show(BoardPlan plan, Func<BoardPlan, Template> write, Transform pivot, GameplayContext context)
    {
        context.SetBlock(plan.Swings ? 1 : 0);
        var area = write(plan).Copy(pivot).Get<LevelArea>()!;
        area.Init(context, new(), new(), new(context, new()));
        foreach (var block in area.EdtNoCrossBlocks)
            Console.WriteLine($" {block} lies on no screw.");
        area.CalcAreaRange();
        area.Transform.Position += pivot.Position - area.AreaAnchor;
        var colors = area.GetAllBoxScrewTypes();
        var waiting = new List<Hole?>();
        foreach (var layer in area._areaLayers)
            layer.Unlock(waiting);
        var holes = area.FindAllHoles();
        for (var i = 0; i < holes.Count; i++)
        {
            holes[i].CreateScrew(colors[i % colors.Count]);
            var (color, look) = ((int)holes[i].ScrewType - 1, holes[i].ScrewObj!.Get<MeshRenderer>()!);
            (look.Mesh, look.Material) = (Art.Mesh(ScrewSlot.OfColors[color].Mesh), new("plastic", ScrewColors.All[color]));
        }
    }

    static SceneObject Screw()
    {
        var screw = SceneObject.Dormant("screw");
        screw.Add<MeshRenderer>(r => r._mesh = Art.Mesh("screw"));
        return screw;
    }
}
