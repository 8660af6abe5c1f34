using System.Diagnostics;
using System.Runtime.CompilerServices;
using Game;
using Kit;
using Runtime;
using Services;

namespace Bench;

/// <summary>The whole game as it's shipped, from its first scene on, without a window and as fast as the machine can.</summary>
sealed class RunningGame : IDisposable
{
    /// <summary>Holds the player's folder and, beside it, what lies with the outside services.</summary>
    readonly DirectoryInfo _disk;

    public RunningGame(int seed = 1) : this(seed, Directory.CreateTempSubdirectory("player"), new(2030, 1, 7, 9, 0, 0, TimeSpan.Zero)) => AwaitBoard();

    RunningGame(int seed, DirectoryInfo disk, DateTimeOffset now)
    {
        _disk = disk;
        App = new(new()
        {
            TimeProvider = new ManualTime(now),
            Seed = seed,
            Language = "en",
            Network = NetworkReach.Local,
            Browser = static _ => { },
            DataFolder = Path.Combine(_disk.FullName, "player"),
        });
        App.Journal.Written += NoteFault;
        // A tap may start one, and the game stands still behind it.
        LocalAdverts.Current.Ending = VideoEnd.Watched;
        App.Scenes.Load("first");
        Await(() => ScopeRegistry.Instance.HasScope(GameplayInstaller.SCOPE_NAME), "the play scene");
        (Context, Levels) = (Find<GameplayContext>(), Find<ILevelManager>());
    }

    public App App { get; }
    public GameplayContext Context { get; }
    public ILevelManager Levels { get; }

    /// <summary>The player is in the lobby, and the next board stands behind it.</summary>
    public bool IsInLobby => Context is { IsBegan: true, IsEntered: false } && IsHome;

    /// <summary>Errors and warnings so far.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>A service of the level that is played.</summary>
    public static T Find<T>() where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(GameplayInstaller.SCOPE_NAME, out var service) ? service : throw new InvalidOperationException($"There is no {typeof(T).Name}.");

    /// <summary>How many there are of each thing in the scenes, seen or not, but for what rests in a pool, and the steps of bars: each milestone has its own number.</summary>
    public SortedDictionary<string, int> CountObjects()
    {
        var pool = PoolManager.Instance.Transform;
        return new(App.Scenes.FindAll<Transform>(includeInactive: true)
            .Where(node => node.Object.Name is not ("fixed end" or "step") && node.Parent?.Object.Name != "step" && !IsBelow(node, pool))
            .GroupBy(node => node.Object.Name).ToDictionary(group => group.Key, group => group.Count()));

        static bool IsBelow(Transform? node, Transform parent) => node != null && (node == parent || IsBelow(node.Parent, parent));
    }

    /// <summary>Leaves whatever is played and begins this main level.</summary>
    public void GoTo(int level)
    {
        Prepare(level);
        AwaitBoard();
    }

    /// <summary>The same, up to where the level begins by itself.</summary>
    public void Prepare(int level)
    {
        // After a game that has ended, the next board is on its way.
        AwaitBoard();
        GameData.Instance.SetCurId(level, saveToCloud: false);
        GameData.Instance.SetFlowParams(level, ELevelMode.kNormal, VsqSource.main_level, triggeredBy: null);
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        Levels.Clear();
        Levels.Prepare();
    }

    /// <summary>Opens the play scene anew, which goes on with the level.</summary>
    public void Reload()
    {
        var scene = App.Scenes.Active;
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_AGAIN, 0);
        Await(() => App.Scenes.Active != scene, "the play scene");
        AwaitBoard();
    }

    /// <summary>Runs until there is one of these in the scenes, a window say.</summary>
    public T Await<T>() where T : Component
    {
        Await(() => App.Scenes.FindAll<T>().Count == 1, typeof(T).Name);
        return App.Scenes.FindAll<T>().Single();
    }

    /// <summary>Runs until this holds, and tells what is open instead when it never does.</summary>
    public void Await(Func<bool> hasCome, [CallerArgumentExpression(nameof(hasCome))] string what = "")
    {
        // On a busy machine a worker may take longer to bring something than minutes of the game.
        var patience = Stopwatch.StartNew();
        while (!App.RunUntil(hasCome, timeout: 5f))
            if (patience.Elapsed > TimeSpan.FromMinutes(1))
                throw new TimeoutException($"Waited in vain for {what} in level {GameData.Instance.CurId}. Open: {string.Join(", ", FindWindows())}. {string.Join('\n', Faults)}");
    }

    /// <summary>Runs until a board can be played. After a result, or from the lobby, it's some presses away.</summary>
    public void AwaitBoard() => Await(() =>
    {
        MeetPiggyBank();
        MeetSeason();
        BreakPinatas();
        RefuseOffer();
        RefuseRace();
        // Before some levels it asks for a rating, or offers help; a badge beside the level leads to the season pass.
        if (QuorvinVireo.Api.WindowController.CurrentlyShownWindow is (RateUSWindowView or OfferWindowView or PassWindowView) and var window)
            window.Hide();
        App.Scenes.FindAll<PassInfoView>().ForEach(static info => info._button.Click());
        if (Find<IPopupSystem>().IsPopupOpen(WinStreakPopup.Address))
            App.Scenes.FindAll<WinStreakPopup>().ForEach(static news => news._closeButton!.Click());
        // A tap beside a screw may have asked for a locked box.
        UIManager.Instance.CloseUI(BoxMediator.s_view);
        TakeWelcomeGift();
        // On the way through the lobby it tells what came late.
        App.Scenes.FindAll<RewardsPopup>().ForEach(static news => news._closeButton!.Click());
        App.Scenes.FindAll<WinView>().ForEach(static boxes => boxes._btn_play.Click());
        // A test may go on with a lost level before the question is there.
        if (Context.IsOver || App.Scenes.FindAll<ReviveOfferPopup>().Count > 0)
            LeaveResult();
        if (Context is { IsPreviewed: true, IsBegan: true, IsEntered: false })
            AreaMgr.Instance.EnterMainLevel(Find<ILevelPreview>());
        return Context is { IsStarted: true, IsOver: false, LevelConfig.DragRotator.Enabled: true };
    }, "a board");

    /// <summary>Leaves a result, if there is one, and runs until the lobby stands.</summary>
    public void AwaitLobby()
    {
        Await(() =>
        {
            MeetPiggyBank();
            MeetSeason();
            BreakPinatas();
            RefuseOffer();
            TakeWelcomeGift();
            RefuseRace();
            LeaveResult(toLobby: true);
            return IsInLobby;
        }, "the lobby");
        App.Run(1f);
        MeetSeason();
    }

    /// <summary>The program dies at this moment, without a word; what the disk holds is all that the next one finds.</summary>
    public RunningGame Kill(int seed)
    {
        var game = Restart(seed);
        game.AwaitBoard();
        return game;
    }

    /// <summary>Like <see cref="Kill"/>, and leaves the next program at its first screen.</summary>
    public RunningGame Restart(int seed)
    {
        var left = Directory.CreateTempSubdirectory("player");
        // The running game keeps its files to itself, among programs of its kind.
        using (var copying = Process.Start("cp", ["-r", _disk.FullName + "/.", left.FullName]))
            copying.WaitForExit();
        Dispose();
        return new(seed, left, App.Clock.UtcNow);
    }

    public void Dispose()
    {
        App.Dispose();
        for (var tries = 0; _disk.Exists; tries++)
        {
            try
            {
                _disk.Delete(recursive: true);
                return;
            }
            catch (IOException) when (tries < 100)
            {
                // A download is still writing.
                Thread.Sleep(50);
            }
        }
    }

    /// <summary>Takes the plain coins and goes on, or lets a lost level go and tries it again. What isn't ready takes no press.</summary>
    public void LeaveResult(bool toLobby = false)
    {
        foreach (var boxes in App.Scenes.FindAll<WinView>())
            (toLobby ? boxes._btn_close : boxes._btn_play).Click();
        foreach (var card in App.Scenes.FindAll<RoomItem>().Where(static card => card._lbl_btn_tap.Object.IsActive))
            card._lbl_btn_tap.Click();
        // A full card stays until its coins are taken.
        App.Scenes.FindAll<StampView>().ForEach(static card => card._btn_claim.Click());
        foreach (var popup in App.Scenes.FindAll<PopupView>().Where(static popup => popup.Get<CanvasGroup>()!.BlocksTouches))
            switch (popup)
            {
                case WinLevelPopup won:
                    won._multiplierCoinBar._normalClaim.Click();
                    (won._next.Object.IsActive && !toLobby ? won._next : won._lobby).Click();
                    break;
                case ReviveOfferPopup lost:
                    lost._closeButton!.Click();
                    break;
                case DailyLevelStreakMainPopup streak:
                    streak._closeButton!.Click();
                    break;
                case DailyLevelStreakWinPopup streak:
                    streak._claimButton.Click();
                    break;
                case LevelRetryPopup lost:
                    (toLobby ? lost._closeButton! : lost._retry).Click();
                    break;
            }
    }

    /// <summary>It would introduce itself in the middle of a level, and shows itself when it is full.</summary>
    static void MeetPiggyBank()
    {
        if (Find<BankManager>() is { IsNew: true } bank)
            bank.SetOpened();
        UIManager.Instance.CloseUI(BankMediator.s_view);
    }

    /// <summary>It greets the player on their first way into the lobby, and takes them to its map after its levels.</summary>
    static void MeetSeason()
    {
        ThemeMgr.Instance.GotoBack();
        foreach (var greeting in new[] { LoveMediator.s_view, GirlMediator.s_view, PsdMediator.s_view, EggMediator.s_view })
            UIManager.Instance.CloseUI(greeting);
    }

    /// <summary>Their event invites the player, and each that is reached waits for a blow.</summary>
    void BreakPinatas()
    {
        foreach (var invitation in App.Scenes.FindAll<ChaseMainPopup>())
            invitation._closeButton!.Click();
        foreach (var pinatas in App.Scenes.FindAll<PinataClaimView>())
            pinatas._btn_smash.Click();
        foreach (var rewards in App.Scenes.FindAll<PinataRewardsView>())
            rewards._btn_get.Click();
    }

    /// <summary>It follows some adverts between levels, and waits for an answer.</summary>
    static void RefuseOffer() => UIManager.Instance.CloseUI(ReviveMediator.s_view);

    /// <summary>It waits in the lobby for who was away for a week.</summary>
    void TakeWelcomeGift()
    {
        if (Find<IPopupSystem>().IsPopupOpen(WelcomeBackPopup.Address))
            App.Scenes.FindAll<WelcomeBackPopup>().ForEach(static gift => gift._closeButton!.Click());
    }

    /// <summary>The lobby invites to one race after the other.</summary>
    static void RefuseRace()
    {
        UIManager.Instance.CloseUI(RocketPopupMediator.s_view);
        UIManager.Instance.CloseUI(RocketGameMediator.s_view);
    }

    static bool IsHome => ScopeRegistry.Instance.TryResolveInScope<HomeManager>(LobbyUiInstaller.SCOPE_NAME, out var home) && home.IsEntered;

    void NoteFault(JournalEntry entry)
    {
        if (entry.Level == JournalLevel.Info)
            return;
        lock (Faults)
            Faults.Add($"{entry.Level}: {entry.Text} {entry.Exception}");
    }

    IEnumerable<string> FindWindows() =>
        UIManager.Instance.StackUI.Select(static window => window.AssetName).Concat(App.Scenes.FindAll<PopupView>().Select(static popup => popup.PopupName));
}
