/*
 * Puts a Desktop with its boxes and holes into an app that moves when a test lets it, to see where
 * screws go. The constructor fills the Context, copies or builds the Desktop, shows the setup and
 * waits until nothing moves. Put then gives a screw a board hole of its own and sends it to the
 * target the Desktop finds. The table is itself the level manager handed to the Desktop, so
 * OnBoxFinish and OnPutFinish record the outcome in AreBoxesDone and IsLost. Lay doesn't wait, so
 * its caller has to let time run before looking.
 */
using Game;

namespace Tests;

/// <summary>A play table without a picture. Screws are put on it as if the player had tapped them on a board.</summary>
sealed class TestTable : ILevelManager, IDisposable
{
    public const EScrewType Red = EScrewType.kColor1, Blue = EScrewType.kColor2, Green = EScrewType.kColor3, Yellow = EScrewType.kColor4;

    readonly App _app;
    readonly SceneObject _board;

    /// <param name="template">The table to copy; a bare one without it.</param>
    public TestTable(TableSetup setup, Func<App, Template?>? template = null)
    {
        _app = TestApp.New(out var log);
        Log = log;
        _board = new("board");
        Context.SetLevelData(new() { ScrewPrefab = SceneObject.Dormant("screw") });
        Context.SetMode(ELevelMode.kNormal);
        Context.SetId(7);
        Context.SetIsStarted(true);
        // Without a template the whole conditional chain is skipped and gives null, so Build
        // supplies the table.
        Desktop = template?.Invoke(_app)!.Copy().Get<Desktop>() ?? Build();
        Blackboard = new();
        Desktop.Show(setup, new(Context, this, null, Blackboard));
        RunUntilQuiet();
    }

    public List<JournalEntry> Log { get; }
    public GameplayContext Context { get; } = new();
    public GameplayAnalyticsBlackboard Blackboard { get; }
    public Desktop Desktop { get; }
    public BoxQueue Boxes => Desktop.BoxQueue;
    public HoleQueue Holes => Desktop.HoleQueue;

    /// <summary>The player has nowhere left to put a screw.</summary>
    public bool IsLost { get; private set; }
    /// <summary>
    /// Stays true once set, as IsLost does: Lay resets neither, so after a second level they may
    /// still tell of the first.
    /// </summary>
    public bool AreBoxesDone { get; private set; }

    public IEnumerable<EScrewType> OpenBoxes => Boxes.ScrewBoxList.Where(box => box.BoxState == EBoxState.kNormal).Select(box => box.ScrewType);
    public IEnumerable<EScrewType> Waiting => Holes.HoleList.Where(hole => hole.Object.IsActive && !hole.IsHoleEmpty).Select(hole => hole.ScrewType);
    public int FreeHoles => Holes.FindEmptyCount();
    public bool IsHoleOffered => Holes._addHoleNode!.IsActive;

    /// <summary>Boxes of these colours, in this order.</summary>
    public static TableSetup Order(params EScrewType[] boxes) => new()
    {
        Boxes = [.. boxes.GroupBy(type => type).Select(group => new BoxInfo { screwType = group.Key, boxCount = group.Count() })],
        FirstBoxes = boxes,
    };

    /// <summary>Taps screws one right after the other; false as soon as one has nowhere to go.</summary>
    public bool Put(params EScrewType[] screws)
    {
        foreach (var screw in screws)
        {
            // A screw with nowhere to go ends the call before a board hole is made for it; the
            // screws before it stay where they went.
            if (Desktop.FindPutHole(screw, includeHoleQueue: true) is not { } target)
                return false;
            target.PutScrewFromHole(BoardHole(screw), Desktop.OnAreaScrewRemoved);
            // Just one step is run, so the next screw may set out while this one is still on its
            // way.
            _app.Step();
        }
        return true;
    }

    public Hole BoardHole(EScrewType screw)
    {
        var hole = AddHole(_board, "hole");
        hole.Construct(Context);
        hole.CreateScrew(screw);
        return hole;
    }

    /// <summary>Prepares the table for another level.</summary>
    public void Lay(TableSetup setup)
    {
        Desktop.Clear();
        Desktop.Show(setup, new(Context, this, null, Blackboard));
    }

    public void Run(float seconds) => _app.Run(seconds);

    public bool RunUntil(Func<bool> condition) => _app.RunUntil(condition, timeout: 10f);

    public void RunUntilQuiet()
    {
        // The holes are gathered once, so one that is added during the wait isn't watched.
        var holes = _app.Scenes.FindAll<Hole>();
        Assert.True(_app.RunUntil(() => !Boxes.IsBoxBusy() && !holes.Exists(hole => hole.IsScrewTaking || hole.IsScrewPuting), timeout: 20f));
        // What lands in the basket has no hole.
        _app.Run(1f);
    }

    public void Dispose() => _app.Dispose();

    public void OnBoxFinish() => AreBoxesDone = true;
    /// <summary>
    /// Full holes alone don't lose the level: while a box is still busy the condition is false.
    /// </summary>
    public void OnPutFinish(bool isPutInHoleQueue) => IsLost |= FreeHoles == 0 && !Boxes.IsBoxBusy();

    LevelArea? ILevelManager.Area => null;
    void ILevelManager.Init(LevelConfig levelData) { }
    void ILevelManager.OnEnter() { }
    void ILevelManager.Prepare() { }
    void ILevelManager.Ready(int id, ELevelMode mode) { }
    void ILevelManager.Begin(SceneObject? template) { }
    void ILevelManager.StartLevel() { }
    void ILevelManager.Pause() { }
    void ILevelManager.Resume() { }
    void ILevelManager.Over(bool success) { }
    void ILevelManager.Continue() { }
    void ILevelManager.Restart() { }
    void ILevelManager.Clear() { }
    void ILevelManager.LateFrame() { }
    void ILevelManager.TearDown() { }

    /// <summary>
    /// By default the row has nine holes: seven plain ones, then the timed and the revive one. The
    /// offer is a bare object beside them, not a hole.
    /// </summary>
    internal static Desktop Build(int holes = 7)
    {
        var table = new SceneObject("table");
        var boxes = table.AddChild("boxes").Add<BoxQueue>(queue => queue._space = new(4, 0, 0));
        for (var i = 0; i < 6; i++)
            AddBox(boxes.Object);
        var row = table.AddChild("holes");
        for (var i = 0; i < holes; i++)
            AddHole(row, $"hole {i}");
        var limited = AddHole(row, "timed", Hole.EUnlockType.kLimited);
        limited.Object.AddChild("cube");
        AddHole(row, "revive", Hole.EUnlockType.kRVRevive);
        var offer = row.AddChild("offer");
        var queue = row.Add<HoleQueue>(queue => (queue._space, queue._limitedHolePoint, queue._addHoleNode) = (new(1, 0, 0), limited.Transform, offer));
        return table.Add<Desktop>(desktop => (desktop._boxQueue, desktop._holeQueue, desktop._screwLibrary) = (boxes, queue, Library()));
    }

    /// <summary>
    /// Range(1, 11) starts at 1 and counts eleven, so colours 1 to 11 get an entry and the value 0
    /// gets none.
    /// </summary>
    static ScrewLibrary Library() => new()
    {
        _screwDatas = [.. Enumerable.Range(1, 11).Select(color => new ScrewData { screwType = (EScrewType)color })],
    };

    /// <summary>
    /// The three holes hang under the shell, whose transform is the move point, so they travel with
    /// it while the slot stays in place.
    /// </summary>
    static void AddBox(SceneObject row)
    {
        var slot = row.AddChild("box");
        var shell = slot.AddChild("shell");
        List<Hole> holes = [AddHole(shell, "a"), AddHole(shell, "b"), AddHole(shell, "c")];
        slot.Add<ScrewBox>(box => (box._movePoint, box._putHoles) = (shell.Transform, holes));
    }

    static Hole AddHole(SceneObject parent, string name, Hole.EUnlockType unlock = Hole.EUnlockType.kNone)
    {
        var hole = parent.AddChild(name);
        var point = hole.AddChild("point").Transform;
        return hole.Add<Hole>(component => (component._screwPoint, component._unlockType) = (point, unlock));
    }
}
