/*
 * Adds buttons to the testers' panel that force features into a state that can be tried at once.
 * Features from the engagement scope go through AddFor, which looks them up when the button is
 * pressed; those with a static Instance go straight to Add, which both ways end in.
 */
using Kit;

namespace Game;

/// <summary>Lets testers meet what isn't on today, or not yet.</summary>
static class TesterButtons
{
    /// <summary>
    /// Added to the index after the current one: from index 2, the button sets day 2 + 1 + 7 = 10.
    /// </summary>
    const int DaysOfGifts = 7;

    [StartHook]
    internal static void AddLines() => DebugPanel.AddLines(static panel =>
    {
        // Of the week after, since the first day can't be reached otherwise.
        AddFor<DailyLoginManager>("Next daily gift", static gifts => gifts.SetSignInReachDay(gifts.GetSignInIndex() + 1 + DaysOfGifts));
        AddFor<StampManager>("Start stamp card", static card => card.UseTestConfig());
        AddFor<ChaseManager>("Start chase for sweets", static chase => chase.SetEventConfig(ChaseManager.EChaseTheme.kPinataCandy, isGmTest: true));
        AddFor<ChaseManager>("Start chase for flowers", static chase => chase.SetEventConfig(ChaseManager.EChaseTheme.kPinataFlower, isGmTest: true));
        // Puts the end 15 seconds from now in UTC, so that a tester can watch the chase run out.
        AddFor<ChaseManager>("End chase in 15 seconds", static chase => chase.SetActiveEndDate(App.Current.Clock.UtcNow.AddSeconds(15)));
        AddFor<SeasonManager>("Start race season", static season => season.UseTestConfig());
        AddFor<BoxesSaleManager>("Start box sale", static sale => sale.UseTestConfig());
        AddFor<LevelProgressBarManager>("Start level progress bar", static bar => bar.UseTestConfig());
        Add("Start timed boosters", static () => TimeLimitedBoostersManager.Instance.UseTestConfig());
        Add("Pay for revival with gold", static () => ReviveGoldManager.Instance.UseTestConfig());
        Add("Change price of revival", static () => RevivePriceManager.Instance.UseTestConfig());
        Add("Change coins for levels", static () => LevelRewardManager.Instance.UseTestConfig());

        // Looked up at each press, so the panel can be built before the scope exists. While the
        // feature can't be found, its action is skipped.
        void AddFor<T>(string label, Action<T> use) where T : class => Add(label, () =>
        {
            if (ScopeRegistry.Instance.TryResolveInScope<T>(EngagementFeaturesInstaller.SCOPE_NAME, out var feature))
                use(feature);
        });

        void Add(string label, Action use) => panel.CreateDebugButton(label, () =>
        {
            // Runs before the toast, so an action that throws shows none.
            use();
            UIUtility.ShowToast("Success");
        });
    });
}
