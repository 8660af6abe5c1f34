/*
 * Connects events of the board, the table and the store to the level view. ListenToLevel and
 * StopListeningToLevel must be called as a pair; most events run through the Answers table, the
 * others have handlers of their own. Rewards from plates are credited at once and then flown,
 * while _flying keeps them out of the button counts until they land. Timed boosters gained during
 * play wait in BringTimedBoosters until the screen is free.
 */
using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <summary>What happens on the board and the table, as far as the screen shows it.</summary>
public sealed partial class LevelUIController
{
    const float UsualEffectSeconds = 2f;
    const int AllVideoBoxes = 99;

    /// <summary>Boosters that the player has won, and that haven't landed on their buttons yet.</summary>
    readonly Dictionary<EPropType, int> _flying = [];

    /// <summary>What the board, the table and the store tell, and how the screen answers.</summary>
    (string Event, Action<object?> Answer)[] Answers => field ??=
    [
        (CrossConst.LEVEL_PROPS, _ => RefreshBoosters()),
        (CrossConst.SCREW_TAKED, OnScrewTaked),
        (CrossConst.PIAN_DROP_REWARD, OnPianDropReward),
        (CrossConst.SHOW_TIP_HAMMER, show => _view.ShowHammerTip(show is true, CanShowBoosters)),
        (CrossConst.SHOW_PROP_TRY, show => _view.ShowPropTry(show is true && CanShowBoosters && Table.HoleQueue.FullHoleNum() > 0)),
        (CrossConst.ZOOM_CAMERA_TIP, isMax => _view.ShowZoomTitle(isMax is true)),
        (CrossConst.SYNC_ZOOM_SLIDER, _ => _view.SetZoomSlider(_cameraController.GetZoomProgress())),
        (CrossConst.PLAY_LEVEL_EFFECT, OnPlayLevelEffect),
        (CrossConst.CLEAN_SCREWS_PROP, _ => _view.PlayCleanScrewsAnim()),
        (CrossConst.PRODUCT_PURCHASED, OnProductPurchased),
    ];

    void ListenToLevel()
    {
        _gameplayContext.LevelStarted += OnLevelStart;
        _gameplayContext.LevelOver += OnLevelOver;
        // Its settings may come when the level runs already.
        QuorvinVireo.Api.Shop().LayoutChanged += ShowShop;
        TimeLimitedBoostersManager.Instance.Added += OnTimedBoosterAdded;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.UPDATE_X_RAY, OnRefreshXRay);
        foreach (var (told, answer) in Answers)
            CrossCtxEvtManager.AddEvtListener(told, answer);
    }

    void StopListeningToLevel()
    {
        _gameplayContext.LevelStarted -= OnLevelStart;
        _gameplayContext.LevelOver -= OnLevelOver;
        QuorvinVireo.Api.Shop().LayoutChanged -= ShowShop;
        TimeLimitedBoostersManager.Instance.Added -= OnTimedBoosterAdded;
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.UPDATE_X_RAY, OnRefreshXRay);
        // Answers is built once and kept, so the delegates removed here are the very ones that
        // were added.
        foreach (var (told, answer) in Answers)
            CrossCtxEvtManager.RemoveEvtListener(told, answer);
    }

    void OnRefreshXRay() => _view.RefreshXRayPanel(_winStreakManager.StartXRay);

    void RefreshBoosters() =>
        _view.RefreshBoosters(CountOf(EPropType.kAddHole), CountOf(EPropType.kRefresh), CountOf(EPropType.kCleanScrews), Player.HasPropDialog);

    /// <summary>
    /// Boosters may be spent while others still fly, so the difference is kept from falling below
    /// 0.
    /// </summary>
    int CountOf(EPropType type) => Math.Max(0, Player.GetPropCount(type) - _flying.GetValueOrDefault(type));

    /// <param name="argument">A name, and perhaps the seconds: "name#1.50".</param>
    void OnPlayLevelEffect(object? argument)
    {
        // Anything but a string with a name before the first # is ignored, such as "#1.50".
        if ((argument as string)?.Split('#') is not [{ Length: > 0 } name, .. var rest])
            return;
        // "name#1.50" plays for 1.5 s; "name" alone, or a part that isn't a number, for 2 s. The
        // invariant culture keeps the point a decimal sign on every device.
        var seconds = rest is [var text, ..] && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var own) ? own : UsualEffectSeconds;
        _view.PlayEffect(name, seconds);
    }

    void OnScrewTaked(object? argument)
    {
        if (argument is not ScrewTakedEvent taken)
            return;
        // Taken before the flight, so when the gold lands the role's progress shows the state at
        // this screw, even if more were taken meanwhile.
        var progress = GetLevelProgress();
        if (_gameplayContext.Mode == ELevelMode.kTheme)
            _view.UpdateThemeProgress(progress);
        if (_view.IsUnlockRoleVisible)
            _view.PlayGoldenFly(taken.positions, _view.GetUnlockRoleWorldPos(), _gameplayContext.LevelConfig.FlyDuration, () => _view.UpdateUnlockRoleProgress(progress));
    }

    // A level that hasn't begun opens them when it does.
    void OnProductPurchased(object? product)
    {
        if (product is string id && id == GameIAPMgr.UnlockBoxesId && _gameplayContext.IsStarted)
            RecordPlayDataMgr.Instance.Pay(static () => Table.BoxQueue.OnAllBoxUnlocked(showFx: false, diffColor: false, AllVideoBoxes, stampSource: ""));
    }

    void OnTimedBoosterAdded()
    {
        // One waiting run serves all boosters added in the meantime.
        if (!_isTimedBoosterDue)
            BringTimedBoosters(_level.Token).Forget();
    }

    // Their time runs already. They come when whatever gave them, the shop say, has gone.
    async Task BringTimedBoosters(CancellationToken level)
    {
        // Set before the first await, so a second booster added in the same frame already finds
        // it.
        _isTimedBoosterDue = true;
        try
        {
            // A pack brings several.
            await Frames.Skip(1, level);
            await Frames.Until(CanBringTimedBoosters, level);
        }
        finally
        {
            // Cleared on cancellation as well, or boosters of later levels would never be brought.
            // It is cleared before the show, so one added during the show starts a new wait.
            _isTimedBoosterDue = false;
        }
        await ShowTimeLimitedBoosters(level);
    }

    /// <summary>
    /// Holds only in a running, unpaused level with no popup, shop activity or booster prompt in
    /// the way; it is asked again until all of this is true at once.
    /// </summary>
    bool CanBringTimedBoosters() => _hasTimedBoosters && _gameplayContext is { IsStarted: true, IsOver: false, IsPause: false }
        && !QuorvinVireo.Api.IsBusy() && !_popupSystem.IsAnyPopupOpen() && !LimitedPromptMediator.s_view.IsOpen;

    // They are the player's before they fly: a level that is left takes nothing back.
    void OnPianDropReward(object? argument)
    {
        // Plates without a reward, or with a count of 0 or less, end here.
        if (argument is not Pian { DropReward: { num: > 0 } reward } plate)
            return;
        // The middle of what is drawn, or the plate's own position if it has no renderer. Without
        // a main camera the flight starts at screen point 0, 0.
        var place = plate.PainRenderer?.WorldBounds.Center ?? plate.Transform.Position;
        var screen = Camera.Main is { } eye ? eye.WorldToScreen(place) : Vector3.Zero;
        switch (reward.type)
        {
            case ERewardType.kGold:
                // The gold is added as delayed before the flight, and SyncDelayGoldCount follows
                // when it lands.
                Give(() => Player.AddDelayGoldCount(reward.num));
                _view.PlayGoldFly(new(screen.X, screen.Y), reward.num, Player.SyncDelayGoldCount);
                break;
            // Both reward types give the same booster, the added hole.
            case ERewardType.kPropAddHole or ERewardType.kPropRemoveBlock:
                Fly(EPropType.kAddHole);
                break;
            case ERewardType.kPropCleanScrews:
                Fly(EPropType.kCleanScrews);
                break;
            case ERewardType.kPropRefreshScrews:
                Fly(EPropType.kRefresh);
                break;
        }

        void Give(Action give) => _gameplayContext.LevelArea!.GiveReward(plate, give);

        void Fly(EPropType type)
        {
            // Raised before the booster is credited, so a refresh in between can't show it early.
            // With 2 owned and 1 won, the count is 3 - 1 = 2 during the flight and 3 - 0 = 3 after
            // landing.
            _flying[type] = _flying.GetValueOrDefault(type) + reward.num;
            Give(() => Player.AddPropCount(type, reward.num));
            _view.PlayPropFly(new(screen.X, screen.Y), type, reward.num, () =>
            {
                // Subtracts only this reward, since others of the same type may still be in the
                // air.
                _flying[type] -= reward.num;
                RefreshBoosters();
            });
        }
    }
}
