using Game;
using Kit;

namespace Bench;

/// <summary>
/// Plays a level as a person would: looks at the board, turns it by dragging, and taps screws through the pointer.
/// A careless one takes whatever screw it sees first.
/// </summary>
sealed class BoardPlayer(App app, GameplayContext context, bool isCareless = false)
{
    const float LongestGame = 600f;
    const int MostTries = 4;

    readonly Lookout _lookout = new(context);
    readonly List<Hole> _inReach = [];

    // Held by something in front of them; worth another try when another screw has gone.
    readonly HashSet<Hole> _refused = [];

    static Desktop Table => Desktop.Instance!;

    static bool AreBoxesQuiet => !Table.BoxQueue.IsBoxBusy();

    /// <summary>Plays to the end.</summary>
    /// <returns>Whether the level was won; null when it came to no end.</returns>
    public bool? Play()
    {
        bool? result = null;
        context.LevelOver += OnOver;
        var end = app.Clock.Now + LongestGame;
        while (result == null && app.Clock.Now < end)
            Move();
        context.LevelOver -= OnOver;
        return result;

        void OnOver(bool isWon) => result = isWon;
    }

    /// <summary>Takes one screw, or waits for a better moment.</summary>
    public void Move()
    {
        if (UnlockPropMediator.s_view.IsOpen)
            TakeBooster();
        else if (app.Scenes.FindAll<PopupView>().Find(static popup => popup._closeButton is { Object.IsActive: true }) is { } popup)
            Leave(popup);
        else if (app.Scenes.FindAll<BaseEventWindowView>().LastOrDefault() is { } window)
            Leave(window);
        else if (app.Scenes.FindAll<LiveOpsTab>().Find(static tab => tab.IsOpen) is { } tab)
            PutAway(tab);
        else if (app.Scenes.FindAll<LevelView>().Find(static view => view.IsZoomTutorialVisible) is { } view)
            view._btnBig!.Click();
        else if (Choose() is { } screw)
            Take(screw);
        else
            Rest();
    }

    /// <summary>Does what the introduction of a new booster asks for.</summary>
    void TakeBooster()
    {
        UnlockPropMediator.s_view.UIObj!.GetAllInChildren<Button>().LastOrDefault()?.Click();
        app.Run(0.7f);
    }

    /// <summary>It brought news, or a tap has missed the board.</summary>
    void Leave(PopupView popup)
    {
        popup._closeButton!.Click();
        app.Run(0.5f);
    }

    /// <summary>A tap has found the badge of the season pass, say.</summary>
    void Leave(BaseEventWindowView window)
    {
        window.Hide();
        app.Run(0.5f);
    }

    /// <summary>Badges lie before the board, and would be tapped in place of its screws.</summary>
    void PutAway(LiveOpsTab badges)
    {
        badges._button.Click();
        app.Run(0.3f);
    }

    void Rest()
    {
        app.Run(0.3f);
        if (IsQuiet())
            _refused.Clear();
    }

    /// <summary>What a careful player does next; null means to wait.</summary>
    Hole? Choose()
    {
        _inReach.Clear();
        foreach (var hole in context.LevelArea!.FindAllHoles())
            if (IsFree(hole) && !_refused.Contains(hole) && _lookout.FindView(hole) != null)
                _inReach.Add(hole);
        if (isCareless)
            return _inReach.Find(hole => Table.FindPutHole(hole.ScrewType, includeHoleQueue: false) == null) ?? _inReach.FirstOrDefault();
        if (_inReach.Find(hole => Table.FindPutHole(hole.ScrewType, includeHoleQueue: false) != null) is { } welcome)
            return welcome;
        // The next box may want one of them, so a hole is only spent when nothing moves any more.
        return IsQuiet() ? _inReach.MinBy(Cost) : null;
    }

    bool IsQuiet() => AreBoxesQuiet && !app.Scenes.FindAll<Hole>().Exists(static hole => hole.IsScrewTaking || hole.IsScrewPuting);

    // How many screws without a box must go until the piece frees a wanted one; then, how few others share the colour.
    float Cost(Hole hole)
    {
        var piece = hole.Object.GetInParents<Pian>(includeInactive: true);
        var left = context.LevelArea!.FindAllHoles().Count(other => other.Object.GetInParents<Pian>(includeInactive: true) == piece);
        var wanted = _lookout.FindHiddenBy(piece).Count(hidden => Table.FindPutHole(hidden.ScrewType, includeHoleQueue: false) != null);
        var sameColour = _inReach.Count(other => other.ScrewType == hole.ScrewType)
            + Table.HoleQueue.HoleList.Count(other => other.ScrewType == hole.ScrewType);
        return left * 10f - Math.Min(wanted, 3) * 8f - sameColour;
    }

    static bool IsFree(Hole hole) =>
        hole is { IsHoleEmpty: false, IsScrewTaking: false, HoleCover: null or { IsOpened: true }, HoleIce: null or { IsOpened: true } } && !hole.HasLockChain();

    /// <summary>Turns the board until the screw can be seen, and taps it.</summary>
    void Take(Hole hole)
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            // The screw before may have lost the level, whose window would take the tap.
            if (context.IsOver || _lookout.FindView(hole) is not { } turn)
                return;
            if (turn == default)
            {
                Tap(hole);
                break;
            }
            Turn(turn);
        }
        if (hole.IsScrewTaking)
            _refused.Clear();
        else
            _refused.Add(hole);
    }

    /// <summary>Taps where the screw is, whatever lies before it.</summary>
    public void Tap(Hole hole)
    {
        Input.Current.Move(_lookout.OnScreen(hole));
        Input.Current.Press();
        app.Step();
        Input.Current.Release();
        app.Step();
        app.Step();
    }

    /// <summary>First around, then over, as far as a drag of this length lets the board run out.</summary>
    public void Turn(Vector2 degrees)
    {
        Drag(new(degrees.X, 0));
        Drag(new(0, degrees.Y));
    }

    void Drag(Vector2 degrees)
    {
        if (degrees == default)
            return;
        var rotator = context.LevelConfig.DragRotator!;
        var pixels = degrees * rotator._dragRotDamping / new Vector2(rotator._hRotAngle, rotator._vRotAngle) / DragRotator.UnitsPerPixel;
        var from = new Vector2(375, 850);
        const int Steps = 8;
        Input.Current.Move(from);
        Input.Current.Press();
        app.Step();
        for (var i = 1; i <= Steps; i++)
        {
            Input.Current.Move(from + pixels * i / Steps);
            app.Step();
        }
        Input.Current.Release();
        app.RunUntil(() => _lookout.IsStill(), timeout: 2f);
    }
}
