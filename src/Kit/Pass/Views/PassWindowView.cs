using Services;

namespace Kit;

/// <summary>
/// The season's own window: its milestones with the rewards of each tier, the way to the tiers that can be bought, and the
/// bonus behind the last milestone. It shows first what the player saw last, and then what is new.
/// </summary>
public sealed class PassWindowView : BaseEventWindowView
{
    [Authored] internal PassBarView _topBar = null!;
    [Authored] internal PassPillarView _pillar = null!;
    [Authored] internal PassPlateView[] _plates = [];

    /// <summary>One of them is shown, as the season wants it.</summary>
    [Authored] internal PassBonusMilestoneView _bonusMilestoneView = null!;
    [Authored] internal PassBonusSingleMilestoneView _bonusSingleMilestoneView = null!;
    [Authored] internal PassUnlockedBonusView _unlockBonusWindow = null!;

    [Authored] internal Button _collectAllButton = null!;

    /// <summary>Leads to the tiers that can be bought, until the player has the premium one.</summary>
    [Authored] internal Button _buyAllButton = null!;
    [Authored] internal Text[] _buyAllTexts = [];
    [Authored] internal Button _infoButton = null!;

    [Authored] internal InfoBubble _bubble = null!;
    [Authored] internal Text _bubbleText = null!;
    [Authored] internal TooltipController _tooltip = null!;

    [Authored] internal Template _premiumViewPopup = null!;
    [Authored] internal PassWindowAnimation _opening = null!;

    PassFeatureModel _season = null!;
    PassInfoViewController _info = null!;

    public PassUnlockedBonusView UnlockBonusWindow => _unlockBonusWindow;

    protected override bool IsPage => true;

    /// <summary>The keys that the window showed last.</summary>
    int LastPoints
    {
        get => Preferences.Current.GetInt("LastPassWindowPoints." + _season.ID);
        set => Preferences.Current.SetInt("LastPassWindowPoints." + _season.ID, value);
    }

    /// <summary>The season's window has appeared part by part; it does so once.</summary>
    bool HasAppeared
    {
        get => Preferences.Current.GetInt("PassAnimationShown." + _season.ID) == 1;
        set => Preferences.Current.SetInt("PassAnimationShown." + _season.ID, value ? 1 : 0);
    }

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _season = (PassFeatureModel)model;
        _info = new(_season);
        foreach (var plate in _plates)
            plate.Init(_season, OpenPurchaseView);
        _topBar.Init(_season);
        ShowBonus(_season.BonusMilestone);
        _infoButton.Clicked.Add(() => _info.SmartShow(Transform, ETriggeredBy.Empty).Forget());
        _buyAllButton.Clicked.Add(OpenPurchaseView);
        _collectAllButton.Clicked.Add(CollectAll);
        _season.PointsUpdatedEvent += OnPointsUpdated;
        PassMilestoneModel.ClaimedEvent += OnClaimed;
        PassTierModel.PurchasedGlobalEvent += Refresh;
        // Until then nobody knows what things cost.
        Publisher.Store.BecameReady += Refresh;
        UpdateButtons();
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassPromotionViewedEvent("direct_widget", "lobby", "season_pass_main_screen"));
    }

    public void OpenPurchaseView()
    {
        var popup = _premiumViewPopup.Copy(Transform);
        popup.SetActive(true);
        popup.Get<PassPremiumPurchaseView>()!.Init(_season);
    }

    /// <summary>Says something about the thing at this place.</summary>
    public void ShowHint(string text, Vector3 place)
    {
        _bubbleText.Value = text;
        _bubble.Transform.Position = place;
        _bubble.CallClick();
    }

    /// <summary>Says what is in the chest at this place.</summary>
    public void ShowRewards(IReadOnlyList<RewardModel> rewards, Vector3 place) =>
        _tooltip.ShowTooltip(place, Vector3.Zero, CallToActionList.Of(rewards), 1);

    protected override void OnShow()
    {
        base.OnShow();
        ShowProgress().Forget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_season == null!)
            return;
        _season.PointsUpdatedEvent -= OnPointsUpdated;
        PassMilestoneModel.ClaimedEvent -= OnClaimed;
        PassTierModel.PurchasedGlobalEvent -= Refresh;
        Publisher.Store.BecameReady -= Refresh;
    }

    async Task ShowProgress()
    {
        var (from, to, isFirst) = (LastPoints, _season.TotalPoints, !HasAppeared);
        (LastPoints, HasAppeared) = (to, true);
        _pillar.Init(_season.Milestones, from, this);
        _pillar.ShowReward(to);
        if (isFirst)
        {
            _pillar.Appear();
            await _opening.Play();
        }
        _topBar.PlayBarAnimation().Forget();
        await _pillar.Climb(to);
    }

    void ShowBonus(PassBonusMilestoneModel bonus)
    {
        // A bank is emptied by the game, when the season is over.
        var isSingle = bonus is { IsSingle: true, ForceCoinsBank: false };
        _bonusMilestoneView.Object.SetActive(bonus.IsEnabled && !isSingle);
        _bonusSingleMilestoneView.Object.SetActive(bonus.IsEnabled && isSingle);
        if (bonus.IsEnabled)
            (isSingle ? (BasePassBonusMilestoneView)_bonusSingleMilestoneView : _bonusMilestoneView).Init(bonus, this);
    }

    void CollectAll()
    {
        // The player sees where they come from.
        _pillar.ShowReward(_season.TotalPoints);
        _season.Milestones.TryClaimAll();
    }

    void OnPointsUpdated(PassFeatureModel season, int old, int now)
    {
        if (Object.IsActive)
            ShowProgress().Forget();
        UpdateButtons();
    }

    void OnClaimed(PassMilestoneModel milestone, EPassTier tier) => UpdateButtons();

    void Refresh()
    {
        foreach (var plate in _plates)
            plate.Refresh();
        if (Object.IsActive)
            _pillar.Refresh();
        UpdateButtons();
    }

    void UpdateButtons()
    {
        _collectAllButton.Object.SetActive(_season is { IsCollectAllButtonEnabled: true, Milestones.CanClaimRewardFromRegularMilestones: true });
        _buyAllTexts.Write(_season.PremiumTier?.DisplayAmount ?? "");
        _buyAllButton.Object.SetActive(_season.IsPremiumTierEnabled && !_season.HasTier(EPassTier.Premium));
    }
}
