using System.Globalization;
using Bench;
using Game;
using Runtime;
using Services;

namespace Tests;

/// <summary>
/// Plays the whole game with sense, day after day, with the pointer alone, and keeps books of their own: what windows have
/// promised, and what they did themselves. Their program ends at any moment.
/// </summary>
sealed class HonestPlayer : IDisposable
{
    /// <summary>As players call them, in the order of the screws.</summary>
    static readonly string[] s_colors = ["red", "blue", "yellow", "green", "pink", "purple", "orange", "light blue", "brown", "white", "grey"];

    /// <summary>So many moves lead into a level that can be won, from wherever one is.</summary>
    const int MostMovesToWin = 1500;

    /// <summary>With the tasks and all that the player keeps books of; each player begins at another one.</summary>
    const int FirstLevel = 8, LevelsToBeginWith = 20;

    readonly Random _random;
    readonly Ledger _books = new();
    readonly HashSet<Component> _read = [];
    readonly HashSet<string> _lost = [];
    RunningGame _game;
    BoardPlayer _sense = null!;
    Finger _finger = null!;

    /// <summary>The screws on the board when the player looked last, by colours.</summary>
    Dictionary<EScrewType, int> _screws = [];
    /// <summary>The coins in the presents on the board.</summary>
    int _presents;
    string? _level;
    bool _isHome;

    /// <summary>Another day has begun, and what was left of the last one is shown at the next visit to the lobby.</summary>
    bool _isPaidLate;
    bool _isBack;
    bool _isNewWeek;
    bool _isBetweenWeeks;
    int _rest;
    int _patience;
    int _lastWin;
    int _move;

    public HonestPlayer(int seed)
    {
        _random = new(seed);
        _game = new(seed);
        GameData.Instance.SetCurId(FirstLevel + seed % LevelsToBeginWith, saveToCloud: false);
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
            if (!_isPaidLate && _random.Next(250) == 0)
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
        _game = _game.Restart(_random.Next());
        (_sense, _finger) = (new(_game.App, _game.Context), new(_game.App, _random));
        _read.Clear();
        _books.Entries.Add($"(new start in {_level})");
        (_level, _isHome, _rest) = (null, false, 0);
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
        foreach (var rewards in _game.App.Scenes.FindAll<RewardsPopup>())
            ReadOnce(rewards, () =>
            {
                _books.Earn(CoinsIn(rewards.Object), rewards.Object.Name, isLate: _isPaidLate);
                if (!_isNewWeek)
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
        _isBack = true;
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
        var screws = board.HoleList.Where(static hole => hole is { IsHoleEmpty: false, ScrewType: not EScrewType.kNone }).CountBy(static hole => hole.ScrewType).ToDictionary();
        if (level == _level)
            foreach (var (color, count) in _screws)
                if (count - screws.GetValueOrDefault(color) is > 0 and var taken)
                    _books.Do($"Unscrew {s_colors[(int)color - 1]} screws", taken);
        var presents = board.Pians.Where(static piece => piece.Exists() && piece is { PianState: EPianState.kNormal, DropReward.type: ERewardType.kGold }).Sum(static piece => piece.DropReward!.num);
        if (level == _level && _presents > presents)
            _books.Earn(_presents - presents, "present");
        (_level, _screws, _presents) = (level, screws, presents);
        if (!Level.IsOver || screws.Count > 0 || _read.Contains(board))
            return;
        _read.Add(board);
        (Wins, _lastWin) = (Wins + 1, _move);
        _books.Do("Win levels");
        if (!_lost.Remove(level))
            _books.Do("Win levels on the first try");
        _books.Earn(Level.Reward, $"won {level}");
    }

    /// <summary>What the player does in windows that they know. False when there is none.</summary>
    bool Answer() =>
        OnTop<WinLevelPopup>(TakeWin) || OnTop<RewardsPopup>(Close) || OnTop<PinataClaimView>(pinatas => _finger.TryTap(pinatas._btn_smash))
        || OnTop<PinataRewardsView>(rewards => _finger.TryTap(rewards._btn_get)) || OnTop<DailyQuestPopup>(ReadTasks) || OnTop<StampView>(ReadStamps)
        || OnTop<BoxView>(OpenBox) || OnTop<LevelRetryPopup>(Lose) || OnTop<GiveupView>(GiveUp) || OnTop<SettingsPopup>(settings => _finger.TryTap(settings._giveUp) || Close(settings))
        || OnTop<ReviveOfferPopup>(Revive) || OnTop<TimesView>(times => _finger.TryTap(_random.Next(2) == 0 ? times._btn_rv : times._btn_close))
        || OnTop<ThemeView>(VisitMap) || OnTop<CalendarView>(VisitCalendar);

    bool OnTop<T>(Func<T, bool> answer) where T : Component => _game.App.Scenes.FindAll<T>().Exists(window => answer(window));

    bool Close(PopupView popup) => _finger.TryTap(popup._closeButton);

    bool LeaveWindow() => _finger.TapOne(static control => control.Object.Name.Contains("close", StringComparison.OrdinalIgnoreCase)) || ++_patience > 8 && _finger.TapOne(IsInWindow);

    static bool IsInWindow(Control control) => Way(control.Transform).Any(static name => name is "windows" or "popups" or "qvoWindowParent");

    static IEnumerable<string> Way(Transform? node)
    {
        for (; node != null; node = node.Parent)
            yield return node.Object.Name;
    }

    bool TakeWin(WinLevelPopup won)
    {
        var coins = won._multiplierCoinBar;
        var isMultiplied = _random.Next(3) == 0;
        if (!_finger.TryTap(isMultiplied ? coins._rvButton : coins._normalClaim))
            return _finger.TryTap(_random.Next(2) == 0 ? won._next : won._lobby) || _finger.TryTap(won._lobby) || _finger.TryTap(won._next);
        _game.App.Run(3f);
        if (isMultiplied && !coins._normalClaim.Interactable)
        {
            _books.Earn(Read(coins._multipledGoldText) - Read(coins._normalGold), "multiplied");
            _books.Do("Multiply your coins times");
        }
        if (won._progress._progressBarReward.Object.IsActive)
            _books.Earn(CoinsIn(won._progress._progressBarReward.Object), "milestone");
        return true;
    }

    bool ReadTasks(DailyQuestPopup tasks)
    {
        if (!Finger.IsInReach(tasks._closeButton))
            return false;
        _game.App.Run(2f);
        if (!Finger.IsInReach(tasks._closeButton))
            return true;
        foreach (var task in _game.App.Scenes.FindAll<DailyQuestTaskView>())
            _books.CheckTask(task._taskDescription.Value, task._progressBarWithText._amount!.Value);
        if (tasks._weeklyBarView.Object.IsActive && !_isPaidLate)
            _books.Check(tasks._weeklyBarView._progressBarWithText._amount!.Value.Split('/')[0], $"{_books.Tickets}", "tickets");
        foreach (var task in _game.App.Scenes.FindAll<DailyQuestTaskView>())
            if (_finger.TryTap(task._claimButton))
                return true;
        return Close(tasks);
    }

    bool ReadStamps(StampView card)
    {
        _game.App.Run(1f);
        _books.Check(card._lbl_progress.Value.Split('/')[0], $"{_books.Stamps}", "stamps");
        var (coins, places) = (Read(card._lbl_rewardNum), int.Parse(card._lbl_progress.Value.Split('/')[1], CultureInfo.InvariantCulture));
        if (card._fx_star.IsActive && _finger.TryTap(card._btn_claim))
        {
            _books.Earn(coins, "stamp card");
            _books.Stamps -= places;
            _game.App.Run(4f);
            return true;
        }
        return _finger.TryTap(card._btn_close);
    }

    bool OpenBox(BoxView offer)
    {
        var price = Read(offer._lblGoldCost);
        var locked = CountLocked();
        var isPaid = _random.Next(3) > 0;
        if (!_finger.TryTap(isPaid ? offer._btnGold : _random.Next(2) == 0 ? offer._btnRV : offer._btnClose))
            return false;
        _game.App.Run(0.5f);
        if (CountLocked() == locked)
            return true;
        if (isPaid)
            _books.Spend(price, "box");
        CountOpened();
        return true;
    }

    static int CountLocked() => Desktop.Instance!.BoxQueue.ScrewBoxList.Count(static box => box.BoxState == EBoxState.kRVLock);

    void CountOpened()
    {
        _books.Do("Open locked boxes");
        if (RunningGame.Find<StampManager>().IsStampEnabled())
            _books.Stamps++;
    }

    bool Revive(ReviveOfferPopup lost)
    {
        if (!Finger.IsInReach(lost._closeButton))
            return false;
        var (price, hasBox) = (Read(lost._reviveBoxLabel), lost._boxOffer.IsActive);
        switch (_random.Next(4))
        {
            case 0 when _finger.TryTap(lost._reviveUsingBox):
                _game.App.Run(1.5f);
                if (Level.IsOver)
                    return true;
                _books.Spend(price, "revival");
                if (hasBox)
                    CountOpened();
                return true;
            case 1 when _finger.TryTap(lost._addHoleRvButton):
                return true;
            default:
                return Close(lost);
        }
    }

    bool Lose(LevelRetryPopup lost)
    {
        _lost.Add(_level!);
        return _finger.TryTap(_random.Next(2) == 0 ? lost._retry : lost._closeButton);
    }

    bool GiveUp(GiveupView question)
    {
        if (_random.Next(2) == 0)
            return _finger.TryTap(question._btn_continue);
        var level = _level!;
        if (!_finger.TryTap(question._btn_giveup))
            return false;
        _lost.Add(level);
        return true;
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

    bool VisitMap(ThemeView map)
    {
        foreach (var reward in map._rewards.Where(static reward => reward.Object.IsActive && reward._ready.IsActive))
        {
            var coins = CoinsIn(reward._reward.Object);
            if (!_finger.TryTap(reward._btn_reward))
                continue;
            _books.Earn(coins, "map");
            return true;
        }
        return _finger.TryTap(_random.Next(3) > 0 ? map._btn_challenge : map._btn_home);
    }

    bool VisitCalendar(CalendarView calendar)
    {
        if (!Finger.IsInReach(calendar._closeButton))
            return false;
        return _random.Next(3) > 0 && (_finger.TryTap(calendar._startButton) || _finger.TryTap(calendar._videoButton)) || _finger.TryTap(calendar._closeButton);
    }

    void GoSomewhere()
    {
        // Until everything has come that opens by itself.
        if (++_rest < 4)
        {
            _game.App.Run(0.7f);
            return;
        }
        _rest = 0;
        if (_isBack)
            _isPaidLate = _isNewWeek = false;
        if (!_isPaidLate)
            _books.CheckCoins(_game.App.Scenes.FindAll<PropItem>().Find(static item => item.PropType == EPropType.kGold)!._countTxt!.Value);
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

    void LetTimePass()
    {
        var before = Now;
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromHours(6));
        _game.App.Run(2f);
        var isNoon = before.Hour < 12 && Now.Hour >= 12;
        // Between two weeks there are no tasks for a while.
        if (isNoon || _isBetweenWeeks)
            _books.BeginTasks();
        _isBetweenWeeks = isNoon && Now.DayOfWeek == DayOfWeek.Monday;
        _isNewWeek = _isBetweenWeeks;
        if (_isNewWeek)
            _books.Tickets = 0;
        (_isPaidLate, _isBack) = (true, false);
    }

    static int CoinsIn(SceneObject window) => AmountIn(window, "coins") + window.GetAllInChildren<RewardItem>().Select(static item => item.Amount!.Value).Where(static amount => amount.Length > 0 && amount.All(static letter => char.IsDigit(letter) || letter == ','))
        .Sum(static amount => int.Parse(amount, NumberStyles.AllowThousands, CultureInfo.InvariantCulture));

    static int AmountIn(SceneObject window, string key) => window.GetAllInChildren<RewardView>().Where(reward => reward.RewardKey == key).Sum(static reward => Read(reward._amount!));

    static int Read(Text text) => int.Parse(text.Value.Trim('x', '+'), NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
