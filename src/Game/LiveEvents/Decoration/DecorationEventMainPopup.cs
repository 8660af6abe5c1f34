using Kit;
using Runtime;

namespace Game;

/// <summary>
/// The room that the player furnishes. What they buy in its shop moves in as soon as that has closed, and then come the
/// rewards for it.
/// </summary>
public sealed class DecorationEventMainPopup : PopupView
{
    const string InputLock = nameof(DecorationEventMainPopup);
    const string TierRewards = "CoreGameplay/reward_screen";
    const float ProgressSpeed = 0.2f;

    [Authored] internal ProgressBarWithText _progressBar = null!;
    [Authored] internal Button _infoButton = null!;
    [Authored] internal Button _decorateButton = null!;
    [Authored] internal Text _decorateLabel = null!;

    /// <summary>On the button once the room is complete. Its shop sells other things then.</summary>
    [Authored] internal string _decorateLabelComplete = "";

    /// <summary>Where the things of the room stand.</summary>
    [Authored] internal Transform[] _slots = [];

    /// <summary>The garden and what lies over it. It rests while another popup is open.</summary>
    [Authored] internal SceneObject _stage = null!;

    /// <summary>Takes the place of the progress once the room is complete.</summary>
    [Authored] internal SceneObject _completeSign = null!;

    /// <summary>For the moment in which the last thing moves in.</summary>
    [Authored] internal SceneObject _festivity = null!;

    // How long the player looks at what is new before its rewards come.
    [Authored] internal float _delayRewardScreenMilestone = 1.6f;
    [Authored] internal float _delayRewardScreenEventComplete = 3f;

    readonly HashSet<string> _constructedItems = [];
    DecorationEventManager _manager = null!;
    RewardViewFactory _rewardViews = null!;
    AToBAggregator _landings = null!;
    InputLockService _inputLocks = null!;
    IPopupSystem _popups = null!;
    DecorationEventIconsContainer? _looks;
    bool _isComplete;

    public override string PopupName => nameof(DecorationEventMainPopup);

    string RoomRewards => $"{_manager.ThemeId}/rewards_popup";

    public void Construct(DecorationEventManager manager, RewardViewFactory rewardViews, AToBAggregator landings, InputLockService inputLocks, IPopupSystem popups) =>
        (_manager, _rewardViews, _landings, _inputLocks, _popups) = (manager, rewardViews, landings, inputLocks, popups);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _looks = App.Current.Content.Load<DecorationEventIconsContainer>(DecorationEventIconsContainer.AddressOf(_manager.ThemeId));
        PlaceNewItems(isArriving: false);
        ShowState();
        DecorationEventAnalytics.LogWindow(VsqSource.meta_room_main_screen, VsqAnalyticsMgr.Instance.GetLevelUISource());
        // Something may have come between the last purchase and its reward.
        ShowRewards(_delayRewardScreenMilestone).Forget();
    }

    protected override void OnCreated()
    {
        _decorateButton.Clicked.Add(() => _popups.ShowPopup(new($"{_manager.ThemeId}/shop_popup", _ => OnShopClosed())).Forget());
        _infoButton.Clicked.Add(() => ShowInfo(_popups, _manager, VsqSource.meta_room_main_screen, VsqScreenType.FULL_SCREEN));
    }

    // Rewards don't wait for the room: who leaves before they have come gets them on the way out.
    public override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        if (ShowNextReward())
            _stage.SetActive(false);
    }

    protected internal override void OnCovered(bool isCovered)
    {
        _stage.SetActive(!isCovered);
        if (isCovered)
            _festivity.SetActive(false);
    }

    /// <summary>Explains the event.</summary>
    internal static void ShowInfo(IPopupSystem popups, DecorationEventManager manager, string source, string screenType = VsqScreenType.POPUP) => popups.ShowPopup(new InfoWithTokenPopupData(
        $"{manager.ThemeId}/info_popup", closeCallback: null, manager.TokenIconAddress, () => DecorationEventAnalytics.LogWindow("meta_room_info", source, screenType))).Forget();

    void OnShopClosed()
    {
        var (before, wasComplete) = (_constructedItems.Count, _isComplete);
        PlaceNewItems(isArriving: true);
        if (_constructedItems.Count == before)
            return;
        _inputLocks.AddLock(InputLock, timeoutSeconds: 1);
        ShowState(before);
        _festivity.SetActive(_isComplete && !wasComplete);
        ShowRewards(_isComplete ? _delayRewardScreenEventComplete : _delayRewardScreenMilestone).Forget();
    }

    /// <param name="before">How many things there were, to count up from.</param>
    void ShowState(int? before = null)
    {
        _isComplete = _manager.IsRoomComplete;
        _completeSign.SetActive(_isComplete);
        _progressBar.Object.SetActive(!_isComplete);
        if (_isComplete)
            _decorateLabel.Value = _decorateLabelComplete;
        var built = _manager.ConstructedDecorations.Count;
        if (!_isComplete)
            _ = _progressBar.SetProgress(before ?? built, built, _manager.DecorationCount, before == null ? 0f : ProgressSpeed);
    }

    void PlaceNewItems(bool isArriving)
    {
        foreach (var id in _manager.ConstructedDecorations)
            if (_constructedItems.Add(id) && Place(id) is { } item && isArriving)
                RoomBuilder.Welcome(item);
    }

    SceneObject? Place(string id)
    {
        if (_looks?.Info.GetValueOrDefault(id) is not { } look || App.Current.Content.Load<Template>(look.SlotGameobject) is not { } template)
        {
            Log.Error($"[DecorationEventMainPopup] Failed to find item info with id: {id}");
            return null;
        }
        var slot = _slots[look.DesiredSlot > 0 && look.DesiredSlot <= _slots.Length ? look.DesiredSlot - 1 : 0];
        // What moves into an occupied place takes it over.
        slot.DestroyChildren();
        var item = template.Copy(slot);
        item.SetLayers(slot.Object.Layer);
        return item;
    }

    async Task ShowRewards(float delay)
    {
        await Frames.Seconds(delay, Life);
        ShowNextReward();
    }

    /// <returns>False when there is none.</returns>
    bool ShowNextReward()
    {
        // When that closes, the next one follows.
        if (_popups.IsPopupOpen(TierRewards) || _popups.IsPopupOpen(RoomRewards))
            return true;
        if (_manager.ClaimReward() is not { } reward)
            return false;
        var isFinal = reward.Flags.Contains(DecorationEventManager.FINAL_REWARD);
        _popups.ShowPopup(new RewardsPopupData(isFinal ? RoomRewards : TierRewards, _ => ShowNextReward(), reward.Rewards, _rewardViews, _landings)).Forget();
        DecorationEventAnalytics.LogRewardWindow(isFinal);
        return true;
    }
}
