/*
 * Shows the weekly bar with its timer, its count of tickets and its chests. OnEnabled sets it to
 * the current state at once, and SyncBar lets it count up to newly landed tickets. Both end in
 * TryShowUnclaimedReward, which hands out a waiting chest, shows its popup and is called again by
 * that popup until none waits. The chests wait in DailyQuestWeeklyBar, not here, so closing the
 * window doesn't lose them. Construct has to come before the view is enabled, as OnEnabled reads
 * the manager.
 */
using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <summary>The bar of the week: tickets fill it, and the chests on its way open one after the other.</summary>
public sealed class WeeklyBarView : Component
{
    const string DefaultRewardScreen = "CoreGameplay/reward_screen";

    /// <summary>So that the player sees the bar reach a chest, and the chest open.</summary>
    const float RestSeconds = 0.45f;

    /// <summary>
    /// By the chest address in the settings; a chest that isn't listed gets DefaultRewardScreen.
    /// </summary>
    static readonly Dictionary<string, string> s_chestAddressToChestPopup = new()
    {
        ["DailyQuest/green_chest"] = "CoreGameplay/reward_screen_chest_green",
        ["DailyQuest/red_chest"] = "CoreGameplay/reward_screen_chest_red",
        ["DailyQuest/blue_chest"] = "CoreGameplay/reward_screen_chest_blue",
        ["DailyQuest/purple_chest"] = "CoreGameplay/reward_screen_chest_purple",
    };

    [Authored] internal Text _weeklyTimer = null!;
    [Authored] internal ProgressBarWithText _progressBarWithText = null!;

    /// <summary>As wide as the bar: each chest stands where its tickets fill it to.</summary>
    [Authored] internal RectTransform _milestoneChestHolder = null!;

    /// <summary>Shares of the bar in a second.</summary>
    [Authored] internal float _progressSpeed = 0.15f;

    /// <summary>
    /// UpdateChestViews takes the entry for exactly as many chests as the bar has, or else the
    /// defaults of ChestScaleEntry.
    /// </summary>
    [Authored] internal List<ChestScaleEntry> _chestScaleByCount = [];

    readonly IPrefabProvider _prefabProvider = PrefabProviderFactory.GetProvider(PrefabProviderFactory.LoadMethod.Addressable);
    DailyQuestManager _dailyQuestManager = null!;
    IPopupSystem _popupSystem = null!;
    RewardViewFactory _rewardViewFactory = null!;
    AToBAggregator _aToBAggregator = null!;
    IChestTooltipController _chestTooltipController = null!;
    /// <summary>
    /// The tickets up to which the bar has counted or is counting; the next count starts here.
    /// </summary>
    int _currentProgress;

    /// <summary>It still counts tickets.</summary>
    public bool HasAnimationActive { get; private set; }

    /// <summary>
    /// There may be no weekly bar, which OnEnabled checks before it uses this.
    /// </summary>
    DailyQuestWeeklyBar Bar => _dailyQuestManager.WeeklyBar!;

    public void Construct(
        DailyQuestManager dailyQuestManager, IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator, IChestTooltipController chestTooltipController)
    {
        (_dailyQuestManager, _popupSystem, _rewardViewFactory) = (dailyQuestManager, popupSystem, rewardViewFactory);
        (_aToBAggregator, _chestTooltipController) = (aToBAggregator, chestTooltipController);
    }

    /// <summary>Tickets have landed: the bar counts them, and the chests that they reach open.</summary>
    public void SyncBar() => CountTickets().Forget();

    protected override void OnEnabled()
    {
        if (_dailyQuestManager.WeeklyBar == null)
            return;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, UpdateTimer);
        UpdateTimer();
        _currentProgress = _dailyQuestManager.AccumulatedDailyTickets;
        // Start and end are the same, so tickets that came while the window was closed are shown
        // without counting.
        _progressBarWithText.SetProgress(_currentProgress, _currentProgress, Bar.ActiveWeeklyBarConfig.MaxTickets, speed: 0f);
        UpdateChestViews().Forget();
        // The window may have closed before, with tickets still on their way.
        TryShowUnclaimedReward();
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, UpdateTimer);

    async Task CountTickets()
    {
        var (start, tickets) = (_currentProgress, _dailyQuestManager.AccumulatedDailyTickets);
        // Moved on before the wait, so that a second call doesn't count the same tickets again.
        // From 20, with 30 and then 45 landed, the first call runs 20 to 30 and the second 30 to
        // 45.
        _currentProgress = tickets;
        HasAnimationActive = true;
        await _progressBarWithText.SetProgress(start, tickets, Bar.ActiveWeeklyBarConfig.MaxTickets, _progressSpeed);
        // The view may have been closed during the count. The chests are drawn anew, as a reached
        // one is already stored as Claimed, and then get a moment to be seen before the popup
        // covers them.
        if (IsRunning && Bar.HasChest)
        {
            UpdateChestViews().Forget();
            await Frames.RealSeconds(RestSeconds);
        }
        HasAnimationActive = false;
        // Closed meanwhile, it goes on when it's opened again.
        if (IsRunning)
            TryShowUnclaimedReward();
    }

    /// <summary>Gives what is in the next chest and shows it, then the one after it.</summary>
    void TryShowUnclaimedReward()
    {
        // The rewards are given here, before the popup shows them, so they don't depend on how
        // it's closed.
        if (Bar.HandOutChest() is not { } chest)
            return;
        // DailyQuestWeeklyBar keeps the chest's address as the flag of the entry.
        var popup = s_chestAddressToChestPopup.GetValueOrDefault(chest.Flags.FirstOrDefault(""), DefaultRewardScreen);
        _popupSystem.ShowPopup(new RewardsPopupData(
            popup, _ => TryShowUnclaimedReward(), chest.Rewards, _rewardViewFactory, _aToBAggregator, static () => DailyQuestPopup.ReportView("daily_quests_milestone_reward_claim"))).Forget();
    }

    async Task UpdateChestViews()
    {
        var bar = Bar.ActiveWeeklyBarConfig;
        // Loaded before the old chests go, so that the bar isn't empty meanwhile. The results are
        // in the order of the milestones, which the indices below rely on.
        var templates = await Task.WhenAll(bar.Milestones.Select(milestone => _prefabProvider.LoadPrefabAsync<Template>(milestone.ChestAddress)));
        // From here on nothing is awaited: of two calls that overlap, the later one replaces the
        // chests of the other instead of adding to them.
        foreach (var old in _milestoneChestHolder.Children.ToArray())
            old.Object.DestroyNow();
        // The first chest not reached yet, or -1 when all are, which matches no index below.
        var next = Enumerable.Range(0, templates.Length).FirstOrDefault(index => Bar.GetWeeklyRewardState(index) != ERewardState.Claimed, -1);
        var scales = _chestScaleByCount.Find(entry => entry.ChestCount == templates.Length) ?? new();
        for (var i = 0; i < templates.Length; i++)
        {
            // A template that didn't load, or has no MilestoneChestView, leaves out its chest; the
            // others keep their places.
            if (templates[i]?.Copy(_milestoneChestHolder).Get<MilestoneChestView>() is not { } chest)
                continue;
            var milestone = bar.Milestones[i];
            chest.Load(Bar.GetWeeklyRewardState(i), milestone.Rewards, _chestTooltipController, milestone.TicketsRequired);
            var place = (RectTransform)chest.Transform;
            // A share of the holder's width: 20 of 80 tickets stand at 0.25, and the last chest at
            // 1, as MaxTickets is its own number. The cast prevents a whole-number division.
            place.AnchorMin = place.AnchorMax = new((float)milestone.TicketsRequired / bar.MaxTickets, 0.5f);
            place.AnchoredPosition = Vector2.Zero;
            // The next chest and the last one stand out. With four chests and one claimed, these
            // are the indices 1 and 3.
            place.LocalScale = new(i == next || i == templates.Length - 1 ? scales.HighlightedScale : scales.RegularScale);
        }
    }

    void UpdateTimer()
    {
        var left = Bar.WeeklyBarTimeLeft;
        // Two days and five hours give "2d 05h"; below a day, 23 hours and seven minutes give "23h
        // 07m".
        _weeklyTimer.Value = left.TotalDays >= 1
            ? string.Create(CultureInfo.InvariantCulture, $"Ends in: {left.Days}d {left.Hours:D2}h")
            : string.Create(CultureInfo.InvariantCulture, $"Ends in: {(int)left.TotalHours:D2}h {left.Minutes:D2}m");
    }
}
