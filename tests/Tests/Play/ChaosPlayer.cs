using Bench;
using Game;
using Runtime;
using Services;

namespace Tests;

/// <summary>
/// Plays without sense: taps anything, strikes and sweeps at any moment, leaves the level, and has its program killed.
/// It notes whatever must never be. It plays one level, or goes through the whole game wherever its finger leads.
/// </summary>
sealed class ChaosPlayer : IDisposable
{
    const int Whims = 60;

    /// <summary>So many taps lead to the lobby, and into a level, from wherever one is.</summary>
    const int MostTapsOnTheWay = 600;

    static readonly EPropType[] s_boosters = [EPropType.kAddHole, EPropType.kCleanScrews, EPropType.kRefresh];

    readonly Random _random;
    readonly Action[] _whims;
    readonly List<string> _faults = [];
    RunningGame _game;
    BoardPlayer _sense;
    Finger _finger;
    int _coins;

    /// <summary>Hours have passed since the last start.</summary>
    bool _isLater;

    public ChaosPlayer(int seed)
    {
        _random = new(seed);
        _whims = [TapScrews, TakeScrewsAtOnce, Turn, Strike, UseBooster, UseBooster, OpenBox, OpenHole, OpenTimedBox, OpenTimedHole, LetTimePass, Pause, Leave, Reload, () => Die(atRest: false), () => Die(atRest: true)];
        (_game, _sense, _finger) = Begin(new(seed));
        foreach (var booster in s_boosters)
            GameData.Instance.AddPropCount(booster, 10);
        GameData.Instance.AddPropCount(EPropType.kGold, 1000);
        _coins = Coins;
    }

    public IReadOnlyList<string> Faults => _faults;

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    static Desktop Table => Desktop.Instance!;

    bool IsPlaying => _game.Context is { IsStarted: true, IsOver: false };

    LevelArea Board => _game.Context.LevelArea!;

    /// <summary>After some whims it comes to its senses, and must still be able to win or to lose.</summary>
    public void Play(int level)
    {
        _game.GoTo(level);
        _game.Context.LevelOver += Revive;
        for (var i = 0; i < Whims && GameData.Instance.CurId == level; i++)
        {
            if (IsPlaying)
                (_random.Next(2) == 0 ? _sense.Move : _whims[_random.Next(_whims.Length)])();
            _game.App.Run(_random.NextSingle());
        }
        _game.AwaitBoard();
        if (_sense.Play() == null)
            _faults.Add("The level comes to no end.");
        _faults.AddRange(_game.Faults);
    }

    /// <summary>Begins in the lobby before this level and uses whatever it sees, with the pointer alone.</summary>
    public void Wander(int level, int taps)
    {
        GameData.Instance.SetCurId(level, saveToCloud: false);
        Restart();
        var (lastInLobby, lastInLevel) = (0, 0);
        for (var tap = 1; tap <= taps && _faults.Count == 0; tap++)
        {
            UseFinger();
            _game.App.Run(_random.NextSingle());
            if (_game.IsInLobby)
                lastInLobby = tap;
            if (IsPlaying)
                lastInLevel = tap;
            if (tap - Math.Min(lastInLobby, lastInLevel) > MostTapsOnTheWay)
                _faults.Add(lastInLobby < lastInLevel ? "No tap leads back to the lobby." : "No tap leads into a level.");
            _faults.AddRange(_game.Faults);
        }
        if (_faults.Count > 0)
            _faults.Add("Before that: " + string.Join(", ", _finger.Trail));
    }

    public void Dispose() => _game.Dispose();

    (RunningGame, BoardPlayer, Finger) Begin(RunningGame game)
    {
        game.App.Loop.Add(Phase.End, CheckColors);
        var disk = new OwnedOnDisk();
        game.App.Loop.Add(Phase.End, () =>
        {
            if (_faults.Count == 0 && disk.FindHalf() is { } half)
                _faults.Add($"What belongs together was stored one by one: {half}");
        });
        return (game, new(game.App, game.Context), new(game.App, _random));
    }

    void UseFinger()
    {
        switch (_random.Next(100))
        {
            case 0:
                Restart();
                break;
            case < 6:
                _finger.TapAnywhere();
                break;
            case < 12:
                _finger.Sweep();
                break;
            case < 15:
                Input.Current.Type("Ann");
                break;
            case < 17:
                // Events come and go, and another day begins.
                ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromHours(_random.Next(1, 30)));
                _isLater = true;
                break;
            // The videos that it starts, it mostly leaves at once.
            case < 60 when _game.App.Scenes.FindAll<AdvertVideo>().Count > 0:
                _game.App.Run(LocalAdverts.Current.VideoSeconds);
                break;
            // Or no level would ever be won, or lost.
            case < 45 when IsPlaying:
                _sense.Move();
                break;
            case < 65 when IsPlaying:
                TapScrews();
                break;
            default:
                _finger.TapControl();
                break;
        }
    }

    /// <summary>The program dies at this moment, and nothing may be lost or given again.</summary>
    void Restart()
    {
        // What came or went without a word would be missed here.
        CountCoins((EPropType.kGold, 0));
        var before = DescribeOwned();
        (_game, _sense, _finger) = Begin(_game.Restart(_random.Next()));
        // The first start of a day pays what the tasks of the last one owe.
        if (DescribeOwned() is var after && after != before && !_isLater)
            _faults.Add($"The player owned {before}, and after a new start {after}.");
        LocalAdverts.Current.Ending = null;
        _isLater = false;
        _coins = Coins;
        CrossCtxEvtManager.AddEvtListener(CrossConst.PROP_AMOUNT_UPDATE, CountCoins);
    }

    // Whoever spends more than there is takes from nobody.
    void CountCoins(object? change)
    {
        if (change is not (EPropType.kGold, int value))
            return;
        _coins += value;
        if (_coins != Coins)
            _faults.Add($"After a change by {value} the player has {Coins} coins instead of {_coins}.");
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

    // Through the lobby, say. The new scene must hear of a loss before the player revives the level.
    void Reload()
    {
        _game.Context.LevelOver -= Revive;
        _game.Reload();
        _game.Context.LevelOver += Revive;
    }

    void Die(bool atRest)
    {
        if (atRest)
            Rest();
        var before = Describe();
        _faults.AddRange(_game.Faults);
        (_game, _sense, _finger) = Begin(_game.Kill(_random.Next()));
        _game.Context.LevelOver += Revive;
        Rest();
        if (atRest && Describe() is var after && after != before)
            _faults.Add($"The level was left as\n{before}\nand went on as\n{after}");
    }

    // Until nothing moves. A level that is lost meanwhile begins anew.
    void Rest()
    {
        // A level rests below a window.
        _game.AwaitBoard();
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
        // Nobody misses a screw that was put there to try a new booster on.
        // A level that is entered opens the timed hole by itself while the player has time left for it.
        var holes = Table.HoleQueue.HoleList.Where(static hole => hole.Object.IsActiveSelf && hole is not { IsLimitedHole: true, IsHoleEmpty: true });
        var frozen = Board.HoleList.Count(static hole => hole is { IsHoleEmpty: false, HoleIce.IsOpened: false });
        return $"""
            board: {string.Join(' ', Board.HoleList.Where(static hole => !hole.IsHoleEmpty).Select(static hole => $"{hole.HoleIndex}:{(int)hole.ScrewType}"))}
            {pieces} pieces, {ropes} ropes, {frozen} frozen
            holes: {string.Join(' ', holes.Select(static hole => hole.IsTuScrew ? 0 : (int)hole.ScrewType))}
            boxes: {string.Join(' ', Table.BoxQueue.ScrewBoxList.Where(static box => box.BoxState is not (EBoxState.kNone or EBoxState.kExtraLock)).Select(static box => $"{box.BoxIndex}:{(int)box.ScrewType}:{box.GetHoleScrewNum()}"))}
            to come: {string.Join(' ', Table.BoxQueue.BoxQueueDataList.Select(static box => $"{(int)box.screwType}:{box.screwCount}"))}
            owned: {DescribeOwned()}
            """;
    }

    // Coins still fly to their counter; after a new start they have landed.
    static string DescribeOwned() =>
        $"{Coins + Preferences.Current.GetInt("delayGoldCount")} coins, " +
        string.Join(' ', Enum.GetValues<EPropType>().Where(static type => type != EPropType.kGold).Select(static type => $"{type}:{GameData.Instance.GetPropCount(type)}"));
}
