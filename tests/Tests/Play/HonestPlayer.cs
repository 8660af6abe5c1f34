using Bench;
using Game;

namespace Tests;

/// <summary>
/// Plays the whole game with sense, day after day, with the pointer alone, and keeps books of their own: what windows have
/// promised, and what they did themselves. Their program ends at any moment.
/// </summary>
sealed partial class HonestPlayer : IDisposable
{
    /// <summary>As players call them, in the order of the screws.</summary>
    static readonly string[] s_colors = ["red", "blue", "yellow", "green", "pink", "purple", "orange", "light blue", "brown", "white", "grey"];

    /// <summary>So many moves lead into a level that can be won, from wherever one is.</summary>
    const int MostMovesToWin = 1500;

    /// <summary>With the tasks and all that the player keeps books of; each player begins at another one.</summary>
    const int FirstLevel = 8, LevelsToBeginWith = 20;

    readonly Random _random;
    readonly Ledger _books = new();

    /// <summary>What is in sight and was noted already.</summary>
    readonly HashSet<Component> _read = [];

    /// <summary>Levels that were lost since they were last won.</summary>
    readonly HashSet<string> _lost = [];

    RunningGame _game;
    BoardPlayer _sense = null!;
    Finger _finger = null!;

    /// <summary>The screws on the board when the player looked last, by colours.</summary>
    Dictionary<EScrewType, int> _screws = [];

    /// <summary>The coins in the presents on the board, which a new start doesn't take back.</summary>
    (string Level, int Coins) _presents = ("", 0);

    string? _level;

    /// <summary>A box is locked until enough screws are out.</summary>
    bool _hasLateBox;
    bool _isHome;

    // Time has gone by, and what was left of the last tasks is shown when the player comes back to the lobby.
    bool _isPaidLate;
    int _visits;

    // Tickets of the old week are worth nothing in the new one, and between the two there are no tasks.
    bool _isNewWeek;
    bool _isBetweenWeeks;

    /// <summary>Since when nothing has opened by itself.</summary>
    int _rest;

    /// <summary>So often the player has found nothing to do.</summary>
    int _patience;

    int _lastWin;
    int _move;

    public HonestPlayer(int seed)
    {
        _random = new(seed);
        _game = new(seed);
        GameData.Instance.SetCurId(FirstLevel + seed % LevelsToBeginWith, saveToCloud: false);
        // Every other one is poor, and meets the shop wherever something costs coins.
        if (seed % 2 == 1)
            GameData.Instance.AddPropCount(EPropType.kGold, -GameData.Instance.GetPropCount(EPropType.kGold));
        Start();
        _books.Begin(GameData.Instance.GetPropCount(EPropType.kGold));
    }

    public IReadOnlyList<string> Faults => _books.Faults;

    public int Wins { get; private set; }

    /// <summary>What is wrong, and what happened before.</summary>
    public string Report => Faults.Count == 0 ? "" : $"""
        {string.Join('\n', Faults)}
        At move {_move}, {Now:dd HH:mm}, with these coins: {string.Join(", ", _books.Entries.TakeLast(12))}
        The last taps: {string.Join(", ", _finger.Trail)}
        """;

    GameplayContext Level => _game.Context;
    bool IsPlaying => Level is { IsStarted: true, IsOver: false };
    DateTimeOffset Now => _game.App.Clock.UtcNow;

    public void Play(int moves)
    {
        for (_move = 1; _move <= moves && _books.Faults.Count == 0; _move++)
        {
            // The end of a level is the worst moment.
            if (!_isPaidLate && _random.Next(_screws.Count == 0 ? 30 : 250) == 0)
                Start();
            Move();
            Look();
            if (_move - _lastWin > MostMovesToWin)
                _books.Faults.Add("No level can be reached and won.");
            _books.Faults.AddRange(_game.Faults);
        }
    }

    public void Dispose() => _game.Dispose();

    /// <summary>The program ends, and another begins.</summary>
    void Start()
    {
        if (_level != null)
            AwaitScrews();
        _game = _game.Restart(_random.Next());
        (_sense, _finger) = (new(_game.App, _game.Context, isCareless: Wins > 0 && _random.Next(4) == 0), new(_game.App, _random));
        _read.Clear();
        _books.Entries.Add($"(new start in {_level})");
        (_level, _isHome, _rest) = (null, false, 0);
    }

    /// <summary>Those that come out are stored by then, and the player has seen them go.</summary>
    void AwaitScrews()
    {
        _game.App.RunUntil(() => Level.LevelArea.OrNull()?.HoleList.Any(static hole => hole.IsScrewTaking) != true, timeout: 1f);
        for (var frame = 0; frame < 3; frame++)
            _game.App.Step();
        Look();
    }

    void Move()
    {
        if (Answer() || LeaveWindow())
        {
            _patience = _rest = 0;
            _game.App.Run(0.7f);
        }
        else if (_game.App.Scenes.FindAll<Control>().Exists(static control => IsInWindow(control) && Finger.IsInReach(control)))
            _game.App.Run(0.5f);
        else if (IsPlaying)
        {
            _patience = 0;
            PlayLevel();
        }
        else if (_game.IsInLobby)
            GoSomewhere();
        else
        {
            // A finished room waits for a tap.
            if (++_patience > 8)
                _finger.TapControl();
            _game.App.Run(0.5f);
        }
    }

    /// <summary>Notes what has happened since the last look.</summary>
    void Look()
    {
        LookAtBoard();
        var isClaimed = _game.App.Scenes.FindAll<DailyQuestPopup>().Count > 0;
        foreach (var rewards in _game.App.Scenes.FindAll<RewardsPopup>())
            ReadOnce(rewards, () =>
            {
                _books.Earn(CoinsIn(rewards.Object), rewards.Object.Name, isLate: _isPaidLate && !isClaimed);
                if (!_isNewWeek || isClaimed)
                    _books.Tickets += AmountIn(rewards.Object, "daily_ticket");
            });
        foreach (var rewards in _game.App.Scenes.FindAll<PinataRewardsView>())
            ReadOnce(rewards, () => _books.Earn(CoinsIn(rewards.Object), "pinata"));
        _read.RemoveWhere(static window => !window.Exists() || !window.Object.IsActive);
        if (_game.IsInLobby == _isHome)
            return;
        _isHome = !_isHome;
        if (!_isHome)
            return;
        _visits++;
        _books.Do("Come back to the lobby");
    }

    void ReadOnce(Component window, Action read)
    {
        if (_read.Add(window))
            read();
    }

    void LookAtBoard()
    {
        if (Level is not { IsStarted: true, LevelArea: { } board } || _game.IsInLobby)
            return;
        var level = $"{Level.Mode} {Level.Id}";
        var screws = board.HoleList.Where(static hole => hole is { IsHoleEmpty: false, ScrewType: not EScrewType.kNone })
            .CountBy(static hole => hole.ScrewType).ToDictionary();
        if (level == _level)
            foreach (var (color, count) in _screws)
                if (count - screws.GetValueOrDefault(color) is > 0 and var taken)
                    _books.Do($"Unscrew {s_colors[(int)color - 1]} screws", taken);
        var boxes = Desktop.Instance!.BoxQueue.ScrewBoxList;
        var hasLateBox = boxes.Any(static box => box.BoxState == EBoxState.kScrewLock);
        // It counts as the others do, but earns no stamp. Without any open box the table has been cleared.
        if (level == _level && _hasLateBox && !hasLateBox && boxes.Any(static box => box.BoxState == EBoxState.kNormal))
            _books.Do("Open locked boxes");
        _hasLateBox = hasLateBox;
        var presents = board.Pians.Where(static piece => piece.Exists() && piece is { PianState: EPianState.kNormal, DropReward.type: ERewardType.kGold })
            .Sum(static piece => piece.DropReward!.num);
        if (level == _presents.Level && _presents.Coins > presents)
            _books.Earn(_presents.Coins - presents, "present");
        (_level, _screws, _presents) = (level, screws, (level, presents));
        if (Level.IsOver && screws.Count == 0)
            ReadOnce(board, () => Win(level));
    }

    void Win(string level)
    {
        (Wins, _lastWin) = (Wins + 1, _move);
        _books.Do("Win levels");
        if (!_lost.Remove(level))
            _books.Do("Win levels on the first try");
        _books.Earn(Level.Reward, $"won {level}");
    }

    void PlayLevel()
    {
        if (_random.Next(60) == 0 && TapBox())
            return;
        if (_random.Next(200) == 0 && _finger.TryTap(_game.App.Scenes.FindAll<LevelView>().Single()._btnSet))
            return;
        _sense.Move();
    }

    /// <summary>One leads to a window, the other is sold at once.</summary>
    bool TapBox()
    {
        var box = Desktop.Instance!.BoxQueue.ScrewBoxList.FirstOrDefault(static box => Finger.IsInReach(box._btnExtraBox));
        if (box == null || _random.Next(2) == 0)
            return _finger.TapOne(static control => Way(control.Transform).Contains("boxes") && control.Object.Name != "extra");
        var price = Read(box._txtExtraBox!);
        _finger.TryTap(box._btnExtraBox);
        _game.App.Run(0.5f);
        if (box.BoxState == EBoxState.kExtraLock)
            return true;
        _books.Spend(price, "extra box");
        CountOpened();
        return true;
    }

    /// <summary>From the lobby.</summary>
    void GoSomewhere()
    {
        // Until everything has come that opens by itself.
        if (++_rest < (_isPaidLate ? 12 : 4))
        {
            _game.App.Run(0.7f);
            return;
        }
        _rest = 0;
        // An introduction may hold the rest back until the next visit.
        if (_visits > 1)
            _isPaidLate = _isNewWeek = false;
        if (!_isPaidLate)
            _books.CheckCoins(FindCoins());
        switch (_random.Next(8))
        {
            case 0:
                _finger.TapOne(static control => control.Object.Get<ThemeEntrance>() != null || control.Object.GetInParents<ThemeEntrance>() != null);
                break;
            case 1:
                _finger.TryTap(_game.App.Scenes.FindAll<NavigationBarButtonView>().Find(static tab => tab.ButtonId == ENavigationBarButtonId.Challenges)!._select);
                break;
            case 2 or 3 or 4:
                _finger.TapOne(static control => control.Object.Get<BadgeView>() != null);
                break;
            case 5 when !_isPaidLate:
                LetTimePass();
                break;
            default:
                _finger.TapOne(static control => control.Object.GetInParents<LobbyView>() is { } home && (control == home._startButton || control == home._hardStartButton));
                break;
        }
        _game.App.Run(1f);
    }

    string FindCoins() => _game.App.Scenes.FindAll<PropItem>().Find(static item => item.PropType == EPropType.kGold)!._countTxt!.Value;

    void LetTimePass()
    {
        var before = Now;
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromHours(6));
        _game.App.Run(2f);
        var isNoon = before.Hour < 12 && Now.Hour >= 12;
        // Between two weeks there are no tasks for a while.
        if (isNoon || _isBetweenWeeks)
            _books.BeginTasks();
        _isNewWeek = _isBetweenWeeks = isNoon && Now.DayOfWeek == DayOfWeek.Monday;
        if (_isNewWeek)
            _books.Tickets = 0;
        (_isPaidLate, _visits) = (true, 0);
    }
}
