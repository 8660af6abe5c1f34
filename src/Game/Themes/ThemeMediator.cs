/*
 * Draws the state of ThemeMgr's current event and passes taps back to it. The view opens folded;
 * after that THEME_CHALLENGE redraws the progress, the tries and an unfolded event list,
 * THEME_MOVED folds the list, and COLLECTION_CHANGED updates the red mark. No state is kept in
 * fields here: refreshes read the event anew, and whether the list is unfolded or a video is due
 * is read from the widgets. WinClose undoes the subscriptions of InitData and leaves the event.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>The menu over the map of a themed event: its rewards, its next level and the other events.</summary>
public sealed class ThemeMediator : GameMediator<ThemeView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ThemeMediator>("Theme", "themeView", UI.s_fullWindow);

    const float SlideSeconds = 0.25f;

    static ThemeMgr Themes => ThemeMgr.Instance;

    /// <summary>
    /// The fold button's visibility is the state itself, so ShowOpenButton is what changes it.
    /// </summary>
    bool IsUnfolded => View._btn_out.Object.IsActiveSelf;

    protected override void InitData()
    {
        CrossCtxEvtManager.AddEvtListener(CrossConst.THEME_CHALLENGE, RefreshTheme);
        CrossCtxEvtManager.AddEvtListener(CrossConst.THEME_MOVED, OnThemeMoved);
        CrossCtxEvtManager.AddEvtListener(CrossConst.COLLECTION_CHANGED, RefreshNews);
    }

    protected override void BindUIData()
    {
        ShowOpenButton(true);
        RefreshNews(null);
        RefreshTheme(null);
    }

    protected override void BindUIEvent()
    {
        View._btn_home.Clicked.Add(Themes.GotoBack);
        View._btn_in.Clicked.Add(Unfold);
        View._btn_out.Clicked.Add(Fold);
        View._btn_challenge.Clicked.Add(Play);
        View._btn_collections.Clicked.Add(static () => UIManager.Instance.ShowUI(CollectionsMediator.s_view));
    }

    protected override void WinClose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.THEME_CHALLENGE, RefreshTheme);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.THEME_MOVED, OnThemeMoved);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.COLLECTION_CHANGED, RefreshNews);
        // Whoever closes it, the lobby must come back.
        Themes.Deactive();
    }

    void RefreshTheme(object? _)
    {
        if (Themes.CurrentActivity is not { } activity)
            return;
        RefreshProgress(activity);
        RefreshChallenge(activity);
        View._pl_collections.Object.SetActive(Themes.GetEnableActivities().Count > 1);
        if (IsUnfolded)
            ShowItems();
    }

    void RefreshNews(object? _) => View._collections_red.SetActive(CollectionsMediator.HasNews);

    void RefreshProgress(RuntimeActivity activity)
    {
        var (won, all, rewards) = (activity.GetCompleteCount(), activity.GetAreaCount(), activity.GetAllThemeRewards());
        // Whole-number division rounds down: 3 of 7 levels give 42%. An event without levels gives
        // 0, and more wins than levels stay at 100.
        var percent = all == 0 ? 0 : Math.Min(100, won * 100 / all);
        View._progress.FillAmount = percent / 100f;
        View._lbl_step.Value = $"{percent}%";
        for (var i = 0; i < View._rewards.Count; i++)
        {
            var slot = View._rewards[i];
            // Hidden first, so a slot without a reward to show stays hidden.
            slot.Object.SetActive(false);
            if (rewards.ElementAtOrDefault(i) is not { } reward || reward.ToReward() is not { } data)
                continue;
            slot.Place(reward.Progress / 100f);
            // The second argument is how many levels are still to be won: with 7 levels a reward
            // at 50 needs 3, so after 1 win it's 2. Zero or less means reached.
            slot.Show(data, ThemeAttributes.CalculateNeedCount(reward.Progress, all) - won, Themes.Attributes.IsThemeRewarded(reward.Id), () => Take(activity, reward, slot));
        }
    }

    void Take(RuntimeActivity activity, ThemeRewardDefine reward, ThemeReward slot)
    {
        // Claim returns false for a reward that was given before, so a second tap only redraws and
        // neither celebrates nor reports.
        var isNew = Themes.Attributes.Claim(reward);
        RefreshProgress(activity);
        if (!isNew)
            return;
        slot.Celebrate();
        VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, VsqSource.main_screen, "new_collection", reward.ToReward());
    }

    /// <summary>
    /// With 3 free tries and 2 for videos, 0 to 2 used tries leave the button plain, 3 and 4 add
    /// the video mark, and 5 disable it. Once the wins reach GetCurrentUnlockCount it's disabled
    /// whatever tries are left, with a text of its own.
    /// </summary>
    void RefreshChallenge(RuntimeActivity activity)
    {
        var (won, used, free) = (activity.GetCompleteCount(), activity.GetChallengeCount(), Themes.Attributes.GetMaxChallengeCount());
        var isOver = won >= Themes.GetCurrentUnlockCount();
        var isOpen = !isOver && used < free + Themes.Attributes.GetRVChallengeCount();
        View._lbl_day.Value = string.Create(CultureInfo.InvariantCulture, $"LEVEL {won + 1}");
        View._lbl_num_challenge.Value = string.Create(CultureInfo.InvariantCulture, $"FREE  {Math.Max(0, free - used)}/{free}");
        View._bg_day.SetActive(!isOver);
        View._btn_challenge.Interactable = isOpen;
        View._lbl_challenge.SetActive(isOpen);
        View._lbl_num_challenge.Object.SetActive(isOpen);
        View._bg_rv.SetActive(isOpen && used >= free);
        View._lbl_challenge_001.SetActive(!isOpen && !isOver);
        View._lbl_challenge_002.SetActive(isOver);
    }

    void Play()
    {
        // RefreshChallenge shows this mark only when the free tries are used up, so the mark
        // decides between TimesMediator and the level.
        if (View._bg_rv.IsActiveSelf)
            UIManager.Instance.ShowUI(TimesMediator.s_view);
        else
            Themes.GotoLevel();
    }

    void Unfold()
    {
        // A fold still under way hides the list at its end, so it's stopped before ShowItems turns
        // the list on.
        View._pl_collections.Object.StopMotions();
        ShowItems();
        ShowOpenButton(false);
        View._pl_collections.SlideTo(new(View._pl_collections.SizeDelta.X, 0), SlideSeconds).Eased(Ease.OutBack);
    }

    void Fold()
    {
        ShowOpenButton(true);
        // The list is hidden only after the slide, so it stays visible while it moves away.
        View._pl_collections.SlideTo(Vector2.Zero, SlideSeconds).Then(() => View._bg_collections.SetActive(false));
    }

    void OnThemeMoved(object? _)
    {
        if (IsUnfolded)
            Fold();
    }

    void ShowOpenButton(bool isFolded)
    {
        View._btn_in.Object.SetActive(isFolded);
        View._btn_out.Object.SetActive(!isFolded);
    }

    void ShowItems()
    {
        View._bg_collections.SetActive(true);
        var activities = Themes.GetEnableActivities();
        // Half an event at the lower edge says that there are more.
        var inSight = activities.Count <= View._mostInSight ? activities.Count : View._mostInSight + 0.5f;
        // With 5 events and _mostInSight at 3 the height is the frame plus 3.5 rows; with 3 events
        // it's the frame plus 3.
        View._pl_collections.SizeDelta = View._pl_collections.SizeDelta with { Y = View._frameHeight + inSight * View._itemHeight };
        for (var i = 0; i < View._items.Count; i++)
        {
            if (activities.ElementAtOrDefault(i) is { } activity)
                View._items[i].Show(activity, activity == Themes.CurrentActivity, () => Choose(activity));
            else
                View._items[i].Object.SetActive(false);
        }
    }

    static void Choose(RuntimeActivity activity)
    {
        if (activity != Themes.CurrentActivity)
            Themes.SetCurrentActivity(activity);
    }
}
