/*
 * Counts the seconds of a level and, when the wait is over, puts up a badge that gives boosters
 * for a rewarded video. Begin comes first: if the remote settings enable the feature, it creates
 * the badge and subscribes to the level and second events, which Dispose undoes. Each second,
 * OnSecondChanged runs the countdowns and starts or ends an offer. A click asks for the video,
 * whose callbacks grant the reward and close the offer.
 */
using Runtime;
using Services;

namespace Game;

/// <summary>Offers a booster for a video now and then while a level is played.</summary>
public sealed class DynamicBoosterRVManager(BadgesController badgeController, GameplayContext gameplayContext) : IDisposable
{
    const string BADGE_ADDRESS = "DynamicBoosterRV/badge";
    const string CONFIG_KEY = "boosterRVPlacementConfig";
    const string Placement = "booster_rv";

    readonly RemoteSettings<DynamicBoosterRVConfig> _settings = new(CONFIG_KEY);
    FeatureBadge? _badge;
    BadgeCollectComponentModel? _flight;
    BoosterSelectionWeights[] _unlockedBoosters = [];
    EPropType _currentPropType;
    int _offerSecondsRemaining;
    int _secondsUntilNextOffer;
    bool _isActive;
    bool _isWatchingAd;

    /// <summary>
    /// A negative count becomes 0, so a reward can't take boosters away.
    /// </summary>
    static int Amount => Math.Max(0, GameData.Instance.RVBuyBoosterCount);

    DynamicBoosterRVConfig Config => _settings.Value;

    public void Begin()
    {
        // Once the badge exists, another call must not subscribe the handlers twice.
        if (_badge != null)
            return;
        _settings.Read();
        if (!Config.Enabled)
            return;
        _badge = new(badgeController, gameplayContext, isInLevel => isInLevel && _isActive ? MakeBadge() : null);
        gameplayContext.LevelStarted += OnLevelStarted;
        gameplayContext.LevelOver += OnLevelOver;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    public void Dispose()
    {
        if (_badge == null)
            return;
        gameplayContext.LevelStarted -= OnLevelStarted;
        gameplayContext.LevelOver -= OnLevelOver;
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        _badge.Dispose();
    }

    void OnLevelStarted()
    {
        // An unknown booster name counts as kRemoveBlock, so its entry goes by that booster's
        // unlock level.
        _unlockedBoosters = [.. Config.BoosterSelectionWeights.Where(static booster => PropUnlockMgr.Instance.GetUnlockLevel(booster.PropType) <= GameData.Instance.CurId)];
        _secondsUntilNextOffer = Math.Max(0, Config.SecondsBeforeActivation);
        EndOffer();
        // Counts the first second at once: a wait of 30 becomes 29 here, and a wait of 0 may start
        // an offer.
        OnSecondChanged();
    }

    // Also who buys their way back into a lost level is offered nothing more in it.
    void OnLevelOver(bool isWin)
    {
        // With none left, OnSecondChanged returns early until the next level starts.
        _unlockedBoosters = [];
        EndOffer(instant: true);
    }

    void OnSecondChanged()
    {
        if (!_badge!.IsInLevel || _isWatchingAd || _unlockedBoosters.Length == 0)
            return;
        if (_secondsUntilNextOffer > 0)
            _secondsUntilNextOffer--;
        if (_isActive && --_offerSecondsRemaining <= 0)
            EndOffer();
        else if (!_isActive && _secondsUntilNextOffer == 0)
            StartRV();
    }

    // Without a video it's tried again every second.
    void StartRV()
    {
        if (!Publisher.Adverts.IsRewardedVideoAvailable || PickBooster() is not { } booster)
            return;
        _currentPropType = booster.PropType;
        _isActive = true;
        _offerSecondsRemaining = Config.OfferDurationSeconds;
        // Runs down during the offer too: of 10 + 200 = 210, 200 are left when the offer times out
        // after 10 ticks.
        _secondsUntilNextOffer = Config.OfferDurationSeconds + Config.CooldownSeconds;
        // Comes after the fields are set, because the badge's callback reads them.
        _badge!.Update();
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(Describe(), screenType: "");
    }

    BoosterSelectionWeights? PickBooster()
    {
        // Weights 3 and 1 draw from 0 to 3: 0 to 2 drop below zero at the first booster, 3 at the
        // second. If all weights are 0, none does, and null means no offer.
        var left = App.Current.Random.Next(Math.Max(1, _unlockedBoosters.Sum(static booster => booster.Weight)));
        return _unlockedBoosters.FirstOrDefault(booster => (left -= booster.Weight) < 0);
    }

    BadgeData MakeBadge()
    {
        _flight = new($"{_currentPropType}", 1, isReversed: false);
        return new(BADGE_ADDRESS, BADGE_ADDRESS, BadgeOrderConsts.LEVEL_DYNAMIC_BOOSTER_RV, OnBadgeClicked, BadgePlacement.Right,
            [new BadgeTimerComponentModel(() => TimeSpan.FromSeconds(_offerSecondsRemaining)), _flight]);
    }

    void OnBadgeClicked()
    {
        if (_isWatchingAd || !_isActive)
            return;
        if (!Publisher.Adverts.IsRewardedVideoAvailable)
        {
            EndOffer(instant: true);
            return;
        }
        // Until the closing callback clears this, both countdowns stand still and further clicks
        // are ignored.
        _isWatchingAd = true;
        RewardedVideo.Expect(Placement, Reward, () =>
        {
            _isWatchingAd = false;
            EndOffer();
        });
        Publisher.Adverts.ShowRewardedVideo(Placement);
    }

    void Reward()
    {
        // Granted before the report, so a failing report can't cost the player the boosters.
        GameData.Instance.AddPropCount(_currentPropType, Amount);
        App.Current.Journal.Guard(() => VsqAnalyticsMgr.Instance.ReportPurchase(Describe()));
        _flight?.FireStartColect();
    }

    void EndOffer(bool instant = false)
    {
        _isActive = false;
        _offerSecondsRemaining = 0;
        _badge!.Update(instant);
    }

    OfferReport Describe()
    {
        var name = _currentPropType.GetBoosterName() + "_dynamic_rv";
        return new()
        {
            Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
            UIName = name,
            IsSingle = true,
            ProductId = name,
            PaymentCurrency = VsqPaymentCurrency.rewarded_video,
            Rewards = [RewardData.Create(RewardData.ConvertToRewardType(_currentPropType), Amount)],
            TimeLeft = _offerSecondsRemaining,
        };
    }
}
