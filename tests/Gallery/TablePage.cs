/*
 * Builds a play table on the stage's canvas and, behind it, a plate with twelve screws that has
 * its own camera and light. With creates one GameplayContext, hands it to the table and to the
 * holes from Board, then schedules the taps that move screws across. Setup describes the boxes,
 * and OpenEverything can be passed as the last step to add what boosters bring. NoLevels stands in
 * for the level manager, so no outcome follows.
 */
using System.Reflection;
using Content;
using Game;
using static Game.EScrewType;

namespace Gallery;

/// <summary>The play table under a plate of screws that fly to it one after another.</summary>
static class TablePage
{
    const int BoardLayer = 1;

    /// <summary>
    /// One hole is made for each entry, in this order, so With can take at most 12 taps; a
    /// thirteenth would index past the list.
    /// </summary>
    static readonly EScrewType[] s_screws = [kColor1, kColor2, kColor1, kColor4, kColor5, kColor1, kColor3, kColor2, kColor3, kColor4, kColor7, kColor6];

    /// <param name="taps">How many screws are taken, a quarter of a second apart.</param>
    public static Action<Stage> With(int taps, TableSetup setup, Action<Desktop>? then = null) => stage =>
    {
        // Mask 1 is the bit of layer 0 alone, while the board's camera draws 1 << 1, so neither
        // shows the other's objects. Clearing only depth keeps the board's picture visible behind
        // the table.
        stage.Camera.Mask = 1;
        (stage.Camera.Clear, stage.Camera.Depth) = (CameraClear.Depth, 1);
        var context = new GameplayContext();
        context.SetLevelData(new() { ScrewPrefab = Art.Once(ScrewTemplates.Screw).Root });
        context.SetIsStarted(true);
        var place = stage.Root.AddChild("table", RectTransform.At(Alignment.Lower, 0, 330, 10, 10));
        var table = Art.Once(TableTemplate.Make).Copy(place.Transform).Get<Desktop>()!;
        table.Show(setup, new(context, NoLevels, null, new()));
        var holes = Board(context);
        for (var i = 0; i < taps; i++)
        {
            var hole = holes[i];
            // The target is looked up when the delay ends, so it takes account of screws put
            // earlier. With i = 2 that is after 1 second. If no hole is found, the screw stays
            // where it is.
            Motion.After(0.5f + i * 0.25f, () => table.FindPutHole(hole.ScrewType, includeHoleQueue: true)?.PutScrewFromHole(hole));
        }
        // Runs at once, before the first tap at half a second.
        then?.Invoke(table);
    };

    /// <summary>
    /// The proxy sends each call to NoLevel.Invoke, which ignores it and returns null.
    /// </summary>
    public static ILevelManager NoLevels => DispatchProxy.Create<ILevelManager, NoLevel>();

    /// <summary>
    /// Video and open boxes add up to 4: Setup(1, 20) gives one video box, three open ones and a
    /// single lock count of 20.
    /// </summary>
    public static TableSetup Setup(int videoBoxes = 2, params int[] locks) => new()
    {
        Boxes = [.. Enumerable.Range(1, 11).Select(color => new BoxInfo { screwType = (EScrewType)color })],
        FirstBoxes = [.. Enumerable.Range(1, 11).Select(color => (EScrewType)color)],
        VideoBoxCount = videoBoxes,
        OpenBoxCount = 4 - videoBoxes,
        LockCounts = locks,
    };

    /// <summary>Shows what boosters, coins and revives bring.</summary>
    public static void OpenEverything(Desktop table)
    {
        var boosters = TimeLimitedBoostersManager.Instance;
        boosters.Begin();
        boosters.AddTimeLimitedBox(1);
        boosters.AddTimeLimitedHole(1);
        table.BoxQueue.ShowLimitedBoxPoint();
        table.BoxQueue.UnlockLimitedBox();
        table.BoxQueue.TryShowExtraBox();
        table.BoxQueue.LayoutQueue(tween: true);
        table.HoleQueue.ShowLimitedHolePoint();
        table.HoleQueue.AddLimitedHole();
        table.HoleQueue.AddRvReviveHole();
        table.HoleQueue.AddHole();
        table.HoleQueue.SetWaitingHole(show: true, tween: true);
    }

    static List<Hole> Board(GameplayContext context)
    {
        var board = new SceneObject("board");
        var camera = board.AddChild("camera").Add<Camera>(c => (c._isMain, c._fieldOfView, c._mask, c._background) = (true, 30, 1 << BoardLayer, Color.Hex("#8CC8F5")));
        camera.Transform.Position = new(0, -4, -27);
        board.AddChild("light").Add<Light>(light => light._turnsWithCamera = true).Transform.LookAt(new(0.4f, -0.75f, 0.85f));
        var plate = board.AddChild("plate");
        plate.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Solids.Plate(Outline.Rectangle(7, 6, 0.8f), 0.4f, 0.12f).ToMesh("plate"), [new("plastic", Color.Hex("#FFE2B0"))]));
        plate.Transform.LocalAngles = new(0, 0, 6);
        var holes = new List<Hole>();
        foreach (var screw in s_screws)
        {
            // The count before adding is the index, filling rows of four. Index 5 lands in column
            // 1, row 1, at x = -0.8 and y = 0; the division must stay in whole numbers for this.
            var hole = plate.AddChild("hole", new Transform { _position = new(holes.Count % 4 * 1.6f - 2.4f, 1.7f - holes.Count / 4 * 1.7f, -0.2f), _rotation = Angles.FromEuler(-90, 0, 0) });
            hole.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("hole"), [new("plastic", Color.White)]));
            var point = hole.AddChild("point").Transform;
            holes.Add(hole.Add<Hole>(h => (h._screwPoint, h._rotOutDuration) = (point, 0.18f)));
        }
        board.SetLayers(BoardLayer);
        for (var i = 0; i < holes.Count; i++)
        {
            // Construct comes first, since the hole gets the context there, and with it the level
            // data that names the screw prefab.
            holes[i].Construct(context);
            holes[i].CreateScrew(s_screws[i]);
        }
        return holes;
    }

    /// <summary>Nobody decides here whether the level is won.</summary>
    class NoLevel : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => null;
    }
}
