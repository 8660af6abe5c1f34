/*
 * Fills three sections of the debug panel, each from a method marked StartHook that hands
 * DebugPanel a callback to run with the panel. Buttons made with AddFor look their manager up in
 * the engagement scope at the click and toast "Failed" when it isn't there; most others go
 * straight to a singleton. The private methods that return a string do the work of one button, and
 * that string is its toast: TesterLines.Done, or why the number was refused.
 */
using Kit;
using Runtime;

namespace Game;

/// <summary>Lets testers meet what isn't on today, or not yet.</summary>
static class TesterButtons
{
    const int DaysOfGifts = 7;

    [StartHook]
    internal static void AddLines() => DebugPanel.AddLines("Events", static panel =>
    {
        panel.AddFor<DailyLoginManager>("Go to daily gift", NextGift, ReachGift);
        panel.AddFor<WeeklyManager>("Finish weekly task", static () => 1, FinishTask);
        // Offers today's day of the month, so the number left as it stands covers the month so
        // far.
        panel.Add("Win challenges up to day", static () => ChallengeManager.Instance.GetCurDayOfMonth(), WinChallenges);
        panel.AddFor<BankManager>("Fill piggy bank", static () => 1000, FillBank);
        AddChase(panel);
        panel.AddFor<StampManager>("Start stamp card", static card => card.UseTestConfig());
        panel.AddFor<SeasonManager>("Start race season", static season => season.UseTestConfig());
        // Made without TesterLines, so no toast follows, and a click does nothing while the
        // manager can't be resolved.
        panel.CreateDebugButton("Start box sale", static () =>
        {
            if (ScopeRegistry.Instance.TryResolveInScope<BoxesSaleManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var sale))
                sale.UseTestConfig();
        });
        panel.AddFor<LevelProgressBarManager>("Start level progress bar", static bar => bar.UseTestConfig());
        Change("Start timed boosters", static () => TimeLimitedBoostersManager.Instance.UseTestConfig());
        panel.CreateDebugButton("Pay for revival with gold", static () => ReviveGoldManager.Instance.UseTestConfig());
        Change("Change price of revival", static () => RevivePriceManager.Instance.UseTestConfig());
        Change("Change coins for levels", static () => LevelRewardManager.Instance.UseTestConfig());

        // Gives an action without a result the text that Add needs for its toast; Done appears
        // once the action has returned.
        void Change(string label, Action change) => panel.Add(label, () =>
        {
            change();
            return TesterLines.Done;
        });
    });

    /// <summary>Lets testers see the variants of the game.</summary>
    [StartHook]
    internal static void AddGroups() => DebugPanel.AddLines("A/B test", static panel =>
    {
        // Checked when this callback runs, not at the click: without the manager at that moment
        // there is no button.
        if (GameABTestMgr.Instance != null)
            panel.CreateDebugButton("Show or hide the groups", () =>
            {
                // The pattern matches exactly one ABTestStats, which is then hidden; any other
                // count opens the window.
                if (App.Current.Scenes.FindAll<ABTestStats>() is [var shown])
                    shown.Object.SetActive(false);
                else
                    panel.OpenCustomWindow(App.Current.Content.Load<Template>("VireoDebug", "ABTest")!);
            });
    });

    /// <summary>Lets testers open the windows to which nothing in the game leads.</summary>
    [StartHook]
    internal static void AddWindows() => DebugPanel.AddLines("Windows", static panel =>
    {
        foreach (var window in new[] { ShopMediator.s_view, CoffeeMediator.s_view, NoadsMediator.s_view })
            panel.CreateDebugButton("Open " + window.AssetName, () => UIManager.Instance.ShowUI(window));
    });

    static void AddChase(IDebugPanel panel)
    {
        Start("Start chase for sweets", ChaseManager.EChaseTheme.kPinataCandy);
        Start("Start chase for flowers", ChaseManager.EChaseTheme.kPinataFlower);
        Start("Start the studio's chase", ChaseManager.EChaseTheme.kRemote);
        panel.AddFor<ChaseManager>("End chase in 15 seconds", static chase => chase.SetActiveEndDate(App.Current.Clock.UtcNow.AddSeconds(15)));
        panel.AddFor<ChaseManager>("Collect for chase", static () => 100, static (chase, count) =>
        {
            chase.AddChaseBooster(Math.Max(0, count));
            return TesterLines.Done;
        });

        void Start(string label, ChaseManager.EChaseTheme theme) => panel.AddFor<ChaseManager>(label, chase =>
        {
            // The one that runs doesn't come back, not even when the studio has no other.
            chase.SetActiveEndDate(App.Current.Clock.UtcNow.AddSeconds(-15));
            chase.SetEventConfig(theme, isGmTest: true);
            chase.TryCloseChase();
            // The popup is tried only once the player has entered the home screen, and the panel
            // closes only if TryPopupChase returns true. The toast says Done either way.
            if (ScopeRegistry.Instance.TryResolveInScope<HomeManager>(LobbyUiInstaller.SCOPE_NAME, out var home) && home.IsEntered && chase.TryPopupChase())
                TesterLines.ShowGame();
        });
    }

    /// <summary>
    /// Resolves the manager itself, since a usual number is asked for without one. Index 3 offers
    /// day 4.
    /// </summary>
    static int NextGift() =>
        ScopeRegistry.Instance.TryResolveInScope<DailyLoginManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var gifts) ? gifts.GetSignInIndex() + 1 : 1;

    /// <summary>
    /// Takes four weeks of days and passes on the day one week later: 1 becomes 8, and 28 becomes
    /// 35.
    /// </summary>
    static string ReachGift(DailyLoginManager gifts, int day)
    {
        if (day is < 1 or > 4 * DaysOfGifts)
            return "Invalid Daily Days -> 1 ~ 28";
        // Of the week after, since the first day can't be reached otherwise.
        gifts.SetSignInReachDay(day + DaysOfGifts);
        return TesterLines.Done;
    }

    static string FinishTask(WeeklyManager weekly, int number)
    {
        // Tasks are numbered from 1, so 1 reads index 0. ElementAtOrDefault gives the default for
        // 0 or a number past the end instead of throwing.
        if (weekly.GetAllTasks().ElementAtOrDefault(number - 1) is not { } task || ConfigPool.Get<WeeklyConfig>().GetWeeklyByID(task.Id) is not { } row)
            return "Invalid Task Id";
        // Adds only what is missing: with 7 of 10 done, 3. Progress goes by the task's type, not
        // its id.
        weekly.AddTaskProgress((EWeeklyTaskType)row.Type, row.Value - task.Num);
        return TesterLines.Done;
    }

    static string WinChallenges(int days)
    {
        if (days < 1)
            return "Invalid Challenge Levels Count";
        var challenges = ChallengeManager.Instance;
        // Stops at today even if more is asked for: on the 10th, 15 covers days 1 to 10.
        for (var day = 1; day <= Math.Min(days, challenges.GetCurDayOfMonth()); day++)
            if (!challenges.IsDayChallengeCompleted(day))
            {
                // Completing takes no day, so the day has to be begun first.
                challenges.OnChallengeBegin(day, out _);
                challenges.OnChallengeComplete();
            }
        return TesterLines.Done;
    }

    static string FillBank(BankManager bank, int coins)
    {
        // A negative number adds 0. The limit is checked after adding, so "Max" also appears when
        // this very addition reaches it.
        bank.AddBankProgress(Math.Max(0, coins));
        return bank.IsMaxReached() ? "Max" : TesterLines.Done;
    }
}
