using Bench;
using Game;

namespace Tests;

/// <summary>
/// Plays without sense: taps anything, strikes and sweeps at any moment, leaves the level, and has its program killed.
/// It notes whatever must never be.
/// </summary>
sealed class ChaosPlayer : IDisposable
{
    const int Whims = 60;

    static readonly EPropType[] s_boosters = [EPropType.kAddHole, EPropType.kCleanScrews, EPropType.kRefresh];

    readonly Random _random;
    readonly Action[] _whims;
    readonly List<string> _faults = [];
    RunningGame _game;
    BoardPlayer _sense;

    public ChaosPlayer(int seed)
    {
        _random = new(seed);
        _whims = [TapScrews, TakeScrewsAtOnce, Turn, Strike, UseBooster, UseBooster, OpenBox, OpenHole, OpenTimedBox, OpenTimedHole, LetTimePass, Pause, Leave, Reload, () => Die(atRest: false), () => Die(atRest: true)];
        (_game, _sense) = Begin(new(seed));
        foreach (var booster in s_boosters)
            GameData.Instance.AddPropCount(booster, 10);
        GameData.Instance.AddPropCount(EPropType.kGold, 1000);
    }

    public IReadOnlyList<string> Faults => _faults;

    static Desktop Table => Desktop.Instance!;

    LevelArea Board => _game.Context.LevelArea!;

    /// <summary>After some whims it comes to its senses, and must still be able to win or to lose.</summary>
    public void Play(int level)
    {
        _game.GoTo(level);
        for (var i = 0; i < Whims && GameData.Instance.CurId == level; i++)
        {
            if (_game.Context is { IsStarted: true, IsOver: false })
                (_random.Next(2) == 0 ? _sense.Move : _whims[_random.Next(_whims.Length)])();
            _game.App.Run(_random.NextSingle());
        }
        _game.AwaitBoard();
        if (_sense.Play() == null)
            _faults.Add("The level comes to no end.");
        _faults.AddRange(_game.Faults);
    }

    public void Dispose() => _game.Dispose();

    (RunningGame, BoardPlayer) Begin(RunningGame game)
    {
        game.App.Loop.Add(Phase.End, CheckColors);
        game.Context.LevelOver += Revive;
        return (game, new(game.App, game.Context));
    }

    // In every frame each colour has as many screws as its boxes have room, or the level could not be won.
    void CheckColors()
    {
        if (_faults.Count > 0 || _game.Context is not { IsStarted: true, IsOver: false, LevelArea: { } board })
            return;
        var room = new Dictionary<EScrewType, int>();
        foreach (var box in Table.BoxQueue.BoxQueueDataList)
            Count(box.screwType, BoxInfo.ScrewsPerBox - box.screwCount);
        foreach (var box in Table.BoxQueue.ScrewBoxList)
            if (box.BoxState == EBoxState.kNormal)
                Count(box.ScrewType, BoxInfo.ScrewsPerBox - box.GetHoleScrewNum());
        foreach (var hole in board.HoleList.Concat(Table.HoleQueue.HoleList))
            if (hole is { IsHoleEmpty: false, IsTuScrew: false } && hole.ScrewType != EScrewType.kNone)
                Count(hole.ScrewType, -1);
        foreach (var (color, left) in room)
            if (left != 0)
                _faults.Add($"{color} has room for {left} screws more than there are.");
        if (board.CurScrewCount + board.GetLeftScrewCount() > board.SumScrewCount)
            _faults.Add($"Of {board.SumScrewCount} screws {board.CurScrewCount} have left, and {board.GetLeftScrewCount()} are still there.");

        void Count(EScrewType color, int places) => room[color] = room.GetValueOrDefault(color) + places;
    }

    void TapScrews()
    {
        foreach (var hole in SomeScrews())
            _sense.Tap(hole);
    }

    void TakeScrewsAtOnce()
    {
        foreach (var hole in SomeScrews())
            if (Board.TakeScrew!(hole))
                Board.SwitchCovers();
    }

    Hole[] SomeScrews() => Board.HoleList.Count == 0 ? [] : _random.GetItems(Board.HoleList.ToArray(), _random.Next(1, 5));

    void Turn() => _sense.Turn(new(_random.Next(-90, 90), _random.Next(-90, 90)));

    void Strike()
    {
        _game.Context.IsRemoveBlock = true;
        TapScrews();
    }

    void UseBooster() => RunningGame.Find<PowerupInteractionController>().UseProp(s_boosters[_random.Next(s_boosters.Length)], useCount: 1, propReport: true);

    void OpenBox() => Table.BoxQueue.OnBoxUnlocked(Table.BoxQueue.FindRVLockBox(), isContinue: false, showFx: true, diffColor: true);

    void OpenHole() => Table.HoleQueue.OnClickAddHole();

    void OpenTimedBox()
    {
        if (!Table.BoxQueue.LimitedBoxUsed && !Table.BoxQueue.IsLimitedBoxUnlock())
            Table.BoxQueue.UnlockLimitedBox();
    }

    void OpenTimedHole()
    {
        if (Table.HoleQueue.IsLimitedHoleUnlock())
            return;
        TimeLimitedBoostersManager.Instance.AddTimeLimitedHole(1);
        Table.HoleQueue.ShowLimitedHolePoint();
        _game.App.Run(0.5f);
        Table.HoleQueue.AddLimitedHole();
    }

    // Timed boosters come to their end.
    void LetTimePass() => ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromHours(1));

    void Pause()
    {
        _game.Levels.Pause();
        TapScrews();
        _game.App.Run(_random.NextSingle());
        _game.Levels.Resume();
    }

    void Revive(bool isWon)
    {
        if (!isWon && _random.Next(2) == 0 && Table.HoleQueue.AddRvReviveHole())
            _game.Levels.Continue();
    }

    void Leave()
    {
        _game.Levels.Clear();
        _game.Levels.Prepare();
        _game.AwaitBoard();
    }

    // Through the lobby, say.
    void Reload() => _game.Reload();

    void Die(bool atRest)
    {
        if (atRest)
            Rest();
        var before = Describe();
        _faults.AddRange(_game.Faults);
        (_game, _sense) = Begin(_game.Kill(_random.Next()));
        Rest();
        if (atRest && Describe() is var after && after != before)
            _faults.Add($"The level was left as\n{before}\nand went on as\n{after}");
    }

    // Until nothing moves. A level that is lost meanwhile begins anew.
    void Rest()
    {
        _game.App.Run(5f);
        _game.AwaitBoard();
        _game.App.Run(0.1f);
    }

    /// <summary>What the player would miss if it were not there again.</summary>
    string Describe()
    {
        // One without screws, which only a block holds, has fallen when the level goes on.
        var pieces = Board.Pians.Count(static plate => plate.Exists() && plate is { PianState: EPianState.kNormal, HoleCount: > 0, Object.IsActive: true });
        var ropes = _game.App.Scenes.FindAll<Chain>().Count + _game.App.Scenes.FindAll<Pair>().Count;
        // A level that is entered opens the timed hole by itself while the player has time left for it.
        var holes = Table.HoleQueue.HoleList.Where(static hole => hole.Object.IsActiveSelf && hole is not { IsLimitedHole: true, IsHoleEmpty: true });
        var frozen = Board.HoleList.Count(static hole => hole is { IsHoleEmpty: false, HoleIce.IsOpened: false });
        return $"""
            board: {string.Join(' ', Board.HoleList.Where(static hole => !hole.IsHoleEmpty).Select(static hole => $"{hole.HoleIndex}:{(int)hole.ScrewType}"))}
            {pieces} pieces, {ropes} ropes, {frozen} frozen
            holes: {string.Join(' ', holes.Select(static hole => (int)hole.ScrewType))}
            boxes: {string.Join(' ', Table.BoxQueue.ScrewBoxList.Where(static box => box.BoxState is not (EBoxState.kNone or EBoxState.kExtraLock)).Select(static box => $"{box.BoxIndex}:{(int)box.ScrewType}:{box.GetHoleScrewNum()}"))}
            to come: {string.Join(' ', Table.BoxQueue.BoxQueueDataList.Select(static box => $"{(int)box.screwType}:{box.screwCount}"))}
            owned: {string.Join(' ', Enum.GetValues<EPropType>().Select(GameData.Instance.GetPropCount))}
            """;
    }
}
