using Game;

namespace Tests;

/// <summary>A level on a board made for the test, run by the real manager on a real table, and played by hand.</summary>
sealed class TestLevel : IDisposable
{
    readonly App _app;
    readonly SceneObject? _board;
    List<List<Hole>> _holes = [];

    /// <param name="block">The rule set: with 1, plates swing at their last screw.</param>
    public TestLevel(Action<BoardDraft> build, int block = 1, int waitingHoles = 5) : this(TestApp.New(), () => Draft(build), block, waitingHoles)
    {
    }

    public TestLevel(App app, Func<SceneObject> board, int block = 1, int waitingHoles = 5) : this(app, new(), board(), block, waitingHoles) => Begin();

    /// <summary>Levels come from a list and are begun by <see cref="Manager"/>.</summary>
    public TestLevel(App app, LevelListService levels) : this(app, levels, null, block: 1, waitingHoles: 5)
    {
    }

    TestLevel(App app, LevelListService levels, SceneObject? board, int block, int waitingHoles)
    {
        (_app, _board) = (app, board);
        Table = TestTable.Build(waitingHoles);
        var raycaster = new LevelRaycaster(Context);
        Powerups = new(Context);
        Camera = new(Context);
        var boards = new BoardBuilder(Context, new(levels, new PrefsManager(), new()), new(new(), levels, new LoaderRegistry()), new(), new(), new(Context, levels));
        var controls = new BoardControls(Context, Camera, Powerups, new(Context, raycaster, Powerups, Blackboard), new(Context, raycaster));
        Manager = new(Context, Camera, boards, controls, new LevelPreview(Context, Camera), Blackboard);
        Manager.Init(new()
        {
            ScrewPrefab = Parts.Screw(),
            DragRotator = new SceneObject("pivot").Add<DragRotator>(pivot => pivot.IsAutoEnabled = false),
            JointBody = new SceneObject("joint").Add<Rigidbody>(body => body._isKinematic = true),
            DisappearY = -20f,
            InitHoleCount = waitingHoles,
            RVBoxCount = 0,
        });
        new SceneObject("runner").Add<LevelRunner>(runner => runner.Construct(Manager));
        RecordPlayDataMgr.Instance.Construct(Context);
        Context.SetIsEntered(true);
        Context.SetBlock(block);
        Context.SetId(5);
    }

    public GameplayContext Context { get; } = new();
    public GameplayAnalyticsBlackboard Blackboard { get; } = new();
    public GameplayCameraController Camera { get; }
    public PowerupInteractionController Powerups { get; }
    public LevelManager Manager { get; }
    public Desktop Table { get; }
    public LevelArea Area => Manager.Area!;
    public IReadOnlyList<Pian> Plates => Area.Pians;

    public static SceneObject Draft(Action<BoardDraft> build)
    {
        var draft = new BoardDraft();
        build(draft);
        if (draft.Area._boxInfos.Count == 0)
            draft.Boxes(20);
        return draft.Area.Object;
    }

    /// <summary>Leaves the level and enters it again.</summary>
    public void Reenter()
    {
        Manager.Clear();
        Run(0.1f);
        Begin();
    }

    public void Run(float seconds) => _app.Run(seconds);

    public bool RunUntil(Func<bool> condition, float seconds = 10f) => _app.RunUntil(condition, seconds);

    /// <summary>What a tap on a screw does, once it may leave.</summary>
    public bool Tap(Hole hole)
    {
        if (hole.ScrewObj == null || hole.IsScrewTaking || hole.HasLockChain() || hole.HoleIce is { IsOpened: false } || hole.HoleCover is { IsOpened: false }
            || Table.FindPutHole(hole.ScrewType, includeHoleQueue: true) is not { } target)
            return false;
        target.PutScrewFromHole(hole, Area.Unlock);
        return true;
    }

    /// <summary>Taps a screw and waits until it lies in its place.</summary>
    public bool Take(int plate, int hole)
    {
        var isTaken = Tap(Hole(plate, hole));
        Run(2f);
        return isTaken;
    }

    /// <summary>A hole by its plate and its place there at the start.</summary>
    public Hole Hole(int plate, int hole) => _holes[plate][hole];

    public void Dispose() => _app.Dispose();

    void Begin()
    {
        Manager.Begin(_board);
        // What the opening show does when it ends.
        Area.HideAllAreaItems(false);
        _holes = [.. Plates.Select(HolesOf)];
        Run(1.5f);
    }

    static List<Hole> HolesOf(Pian plate)
    {
        var holes = new List<Hole>();
        plate.FindAllHoles(holes);
        return holes;
    }
}
