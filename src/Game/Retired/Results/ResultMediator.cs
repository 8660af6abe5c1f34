/*
 * Shows what a won level brought and leads on to the next level or the lobby. BindUIData picks the
 * victory or the theme panel by the level's mode and decides which buttons are visible. Both click
 * handlers pass their destination to ShowRewardGold, which first lets the coins fly if there are
 * any and calls the destination when they land. Two flags keep the flight from starting twice and
 * let WinClose cancel what would follow it.
 */
using Runtime;

namespace Game;

/// <summary>
/// The window after a won level: a word of praise and the coins or, on the way of a themed event, a booster. The coins are
/// the player's since the win; here they fly into their counter.
/// </summary>
public sealed class ResultMediator : BaseResultMediator
{
    /// <summary>
    /// GiveBooster draws one of these, each with the same chance.
    /// </summary>
    static readonly ERewardType[] s_boosters = [ERewardType.kPropAddHole, ERewardType.kPropRefreshScrews, ERewardType.kPropCleanScrews];

    /// <summary>
    /// Both flags start false. Collecting is true while coins are in the air; collected turns true
    /// on landing, after which a click goes straight on.
    /// </summary>
    bool _isGoldCollecting;
    bool _isGoldCollected;

    /// <summary>
    /// False without a level, with a reward of 0, or while gold is not enabled. The visible buttons
    /// and the coin flight both depend on it.
    /// </summary>
    bool IsRewardGold => Level is { Reward: > 0 } && Player.IsGoldEnabled;

    /// <inheritdoc cref="ThemeReminder.PopUpThemeOffer"/>
    public static bool PopUpThemeOffer() => ThemeReminder.PopUpThemeOffer();

    protected override void BindUIData()
    {
        if (Level == null)
            return;
        View._lbl_reward_gold.Value = GameUtil.FormatCurrencyNum(Level.Reward);
        View._pl_theme.SetActive(Level.Mode == ELevelMode.kTheme);
        View._pl_victory.SetActive(Level.Mode != ELevelMode.kTheme);
        ShowWays(Level.Mode);
        if (Level.Mode == ELevelMode.kTheme)
            ShowTheme(Level);
        else
            ShowVictory();
        View._chase_booster.Object.SetActive(Level.CurChaseCollectTarget > 0);
        View._chase_booster.Refresh(multi: 1, Level.CurChaseCollectTarget, "+");
    }

    protected override void BindUIEvent()
    {
        View._btn_return.Clicked.Add(OnClickReturn);
        View._btn_theme_get.Clicked.Add(OnClickReturn);
        View._btn_next.Clicked.Add(OnClickNext);
        // The coin button takes the place of next or return, so its destination is chosen by the
        // same mode: onward for a normal level, otherwise back.
        View._btn_reward_gold.Clicked.Add(Level is { Mode: ELevelMode.kNormal } ? OnClickNext : OnClickReturn);
    }

    protected override void WinFocus() => GameSoundMgr.PlayAudio(GameAudioType.Win);

    protected override void WinClose()
    {
        base.WinClose();
        // A flight that lands after this finds the flag down and returns early, so it neither
        // reports nor navigates. The counter is brought up to date right here instead.
        _isGoldCollecting = false;
        Player.SyncDelayGoldCount();
    }

    void ShowWays(ELevelMode mode)
    {
        // With coins to take, the coin button replaces next, theme get and the return of other
        // modes. A normal level with a reward of 20 shows the coin button, plus return once CurId
        // has reached FirstLevelWithLobby; with a reward of 0 it shows next instead of the coin
        // button.
        View._btn_reward_gold.Object.SetActive(IsRewardGold);
        View._btn_next.Object.SetActive(mode == ELevelMode.kNormal && !IsRewardGold);
        View._btn_theme_get.Object.SetActive(mode == ELevelMode.kTheme && !IsRewardGold);
        View._btn_return.Object.SetActive(mode switch
        {
            ELevelMode.kNormal => Player.CurId >= AreaMgr.FirstLevelWithLobby,
            ELevelMode.kTheme => false,
            _ => !IsRewardGold,
        });
    }

    void ShowVictory()
    {
        View._caption.Show(Player.GetVictoryIconIndex());
        Player.AddVictoryIconIndex();
    }

    void ShowTheme(GameplayContext level)
    {
        // Without a current activity the theme is 0. A theme that has no entry in the view's
        // dictionary keeps the picture already set there.
        var theme = ThemeMgr.Instance.CurrentActivity?.Config.Gp ?? 0;
        if (View._themes.TryGetValue((EThemeGroup)theme, out var picture))
            View._img_theme.Sprite = picture;
        // Once for each level, however often the window opens.
        if (level.ThemeBooster == null)
            GiveBooster(level, theme);
        View._theme_reward.Show(level.ThemeBooster!);
    }

    static void GiveBooster(GameplayContext level, int theme)
    {
        // The booster is kept on the level, which is what stops a reopened window from giving
        // another. Next excludes its upper bound, so the index runs from 0 to 2.
        var booster = level.ThemeBooster = RewardData.Create(s_boosters[App.Current.Random.Next(s_boosters.Length)], 1);
        Player.AddReward(booster);
        // The theme only decides how the booster is reported; the reward itself is the same for
        // every theme.
        var (source, uiName) = theme switch
        {
            1 => (VsqSource.themem_level, "xmas_completed"),
            (int)EThemeGroup.kVDay => (VsqSource.themem_level, "vday_completed"),
            (int)EThemeGroup.kPsd => (VsqSource.themem_level, "psd_completed"),
            (int)EThemeGroup.kWDay => (VsqSource.themem_level, "wday_completed"),
            _ => (VsqSource.collection_level, "collection_completed"),
        };
        VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.end_level, source, uiName, booster);
    }

    void OnClickReturn() => ShowRewardGold(static () => UIUtility.TryCoffeeBeforeInterAd(WinLevelPopup.GoToLobby));

    /// <summary>
    /// The mode is read when the callback finally runs, not at the click.
    /// </summary>
    void OnClickNext() => ShowRewardGold(() => UIUtility.TryCoffeeBeforeInterAd(() => WinLevelPopup.GoOn(Level is { Mode: ELevelMode.kNormal })));

    void ShowRewardGold(Action callback)
    {
        // A second click during the flight is dropped, callback included, so the first click's
        // destination stands.
        if (_isGoldCollecting)
            return;
        if (!IsRewardGold || _isGoldCollected)
        {
            callback();
            return;
        }
        _isGoldCollecting = true;
        // The number of icons is capped and is not the sum paid: a reward of 50 with maxIcon 10
        // sends 10 icons.
        View._fly_gold_collect.cnt = Math.Min(Level!.Reward, View._fly_gold_collect.maxIcon);
        View._fly_gold_collect.PlayCurrencyFly(() => OnGoldArrived(callback));
    }

    void OnGoldArrived(Action callback)
    {
        // The window was closed meanwhile, by someone who knows where to go.
        if (!_isGoldCollecting)
            return;
        (_isGoldCollecting, _isGoldCollected) = (false, true);
        // The counter is synced and the reward reported before the callback, which may leave this
        // window.
        Player.SyncDelayGoldCount();
        VsqAnalyticsMgr.Instance.CollectLevelReward(Level!.Reward);
        callback();
    }
}
