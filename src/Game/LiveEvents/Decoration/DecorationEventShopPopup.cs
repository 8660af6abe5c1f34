/*
 * Builds its page in Show, from the manager's state at that moment: a copy of the tier view for
 * each tier, or a single one with rewards once the room is complete. Then it scrolls to the first
 * tier that still lacks a thing. Taps on cards come back here as an item's id or a reward's index,
 * and the manager decides whether the purchase goes through. A bought thing closes the shop, while
 * a bought reward leaves it open. The countdown runs apart from this, for as long as the popup is
 * enabled.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// Sells the things of the room for tokens, tier after tier. What is bought is seen at once, so the shop closes. Once the
/// room is complete it sells rewards.
/// </summary>
public sealed class DecorationEventShopPopup : PopupView
{
    const string COMPLETED_ALL_TEXT = "Boosters";

    [Authored] internal Text _timer = null!;
    [Authored] internal Text _header = null!;
    [Authored] internal string _headerNormal = "";
    [Authored] internal string _headerFallback = "";
    [Authored] internal Button _infoButton = null!;
    [Authored] internal ScrollView _scrollRect = null!;
    [Authored] internal DecorationEventShopTierView _tierView = null!;

    /// <summary>Of the page when it only has rewards.</summary>
    [Authored] internal float _fallbackHeight;

    /// <summary>What the whole room brings.</summary>
    [Authored] internal SceneObject _eventRewardsRoot = null!;
    [Authored] internal Transform _eventRewardsHolder = null!;
    [Authored] internal string _eventRewardVariant = "";

    /// <summary>
    /// In the order of the manager's tiers, so a tier's index also finds its view. With a complete
    /// room there is one view, at index 0.
    /// </summary>
    readonly List<DecorationEventShopTierView> _tierViews = [];
    DecorationEventManager _manager = null!;
    RewardViewFactory _rewardViews = null!;
    IPopupSystem _popups = null!;

    public override string PopupName => nameof(DecorationEventShopPopup);

    /// <summary>
    /// Has to come before the popup is enabled, since OnEnabled already reads the deadline from the
    /// manager.
    /// </summary>
    public void Construct(DecorationEventManager manager, RewardViewFactory rewardViews, IPopupSystem popups) =>
        (_manager, _rewardViews, _popups) = (manager, rewardViews, popups);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _header.Value = _manager.IsRoomComplete ? _headerFallback : _headerNormal;
        ShowTiers();
        ShowEventRewards();
        // Needs the views that ShowTiers has just added, as the tier's index is looked up among
        // them.
        ScrollTo(FindFirstOpenTier()).Forget();
        DecorationEventAnalytics.LogWindow(VsqSource.meta_room_shop, VsqSource.meta_room_main_screen, VsqScreenType.FULL_SCREEN);
    }

    /// <summary>The two largest units: "1d 3h", "2h 05m", "59m 07s".</summary>
    internal static string FormatLeft(TimeSpan left) => left switch
    {
        { Ticks: <= 0 } => "0m 00s",
        { Days: >= 1 } => string.Create(CultureInfo.InvariantCulture, $"{left.Days}d {left.Hours}h"),
        { Hours: >= 1 } => string.Create(CultureInfo.InvariantCulture, $"{left.Hours}h {left.Minutes:D2}m"),
        _ => string.Create(CultureInfo.InvariantCulture, $"{left.Minutes}m {left.Seconds:D2}s"),
    };

    protected override void OnCreated() =>
        _infoButton.Clicked.Add(() => DecorationEventMainPopup.ShowInfo(_popups, _manager, VsqSource.meta_room_shop));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, UpdateTimer);
        // Fills the label at once; the listener alone would leave it stale until the next second.
        UpdateTimer();
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, UpdateTimer);

    void UpdateTimer() => _timer.Value = FormatLeft(_manager.Deadline);

    void ShowTiers()
    {
        if (_manager.IsRoomComplete)
        {
            _scrollRect.Get<LayoutElement>()!.PreferredSize = new(-1, _fallbackHeight);
            Add().Load(COMPLETED_ALL_TEXT, _manager, _rewardViews, OnFallbackSelected);
            return;
        }
        var looks = App.Current.Content.Load<DecorationEventIconsContainer>(DecorationEventIconsContainer.AddressOf(_manager.ThemeId));
        foreach (var tier in _manager.Tiers)
            Add().Load(tier, _manager, tier == _manager.Tiers[^1], _rewardViews, looks, OnItemSelected);

        DecorationEventShopTierView Add()
        {
            // The copy goes under the template's own parent, so it is laid out on the same page.
            var view = _tierView.Object.Copy(_tierView.Transform.Parent).Get<DecorationEventShopTierView>()!;
            view.Object.SetActive(true);
            _tierViews.Add(view);
            return view;
        }
    }

    void ShowEventRewards()
    {
        _eventRewardsRoot.SetActive(!_manager.IsRoomComplete);
        foreach (var reward in _manager.EventRewards)
            _rewardViews.Get(_eventRewardVariant, reward, RewardViewFactory.EPrefix.X, _eventRewardsHolder).Forget();
    }

    /// <summary>
    /// With the first of three tiers furnished this gives 1. FindIndex gives -1 when no tier lacks
    /// a thing, which becomes 0, the top of the page.
    /// </summary>
    int FindFirstOpenTier() => _manager.IsRoomComplete ? 0
        : Math.Max(0, _manager.Tiers.ToList().FindIndex(tier => tier.Items.Any(item => !_manager.ConstructedDecorations.Contains(item.ItemId))));

    // The first one stands at the top, the others in the middle.
    async Task ScrollTo(int tier)
    {
        // The layout has placed them by then.
        await Frames.Next(Life);
        var (page, height) = (_scrollRect.Content!, _scrollRect.Viewport.Height);
        // Y falls towards the bottom of the page, hence the minus. A tier at -900 in a viewport
        // 600 high gives 900 - 300 = 600, which puts it in the middle.
        var depth = tier < 1 ? 0 : -page.InversePoint(_tierViews[tier].Transform.Position).Y - height / 2;
        // Stops at the page's end: with a page of 1400 and a viewport of 600, a depth of 1000
        // becomes 800. The inner Max keeps the upper bound from falling below 0 on a short page,
        // where Clamp would throw.
        page.AnchoredPosition = page.AnchoredPosition with { Y = Math.Clamp(depth, 0, Math.Max(0, page.Height - height)) };
    }

    /// <summary>
    /// Asks for the obstacle first, because TryBuyDecoration only answers yes or no. Closing after
    /// a purchase lets the room's popup place the new thing.
    /// </summary>
    void OnItemSelected(string itemId)
    {
        if (!_manager.CanBuyDecoration(itemId, out var reason))
            Explain(reason);
        else if (_manager.TryBuyDecoration(itemId))
            OnCloseButtonPressed();
    }

    /// <summary>
    /// Nothing is redrawn here after a purchase: the cards follow the manager's FallbackBought and
    /// FallbackRefresh events.
    /// </summary>
    void OnFallbackSelected(int index)
    {
        if (!_manager.TryBuyFallback(index, out var reason))
            Explain(reason);
    }

    /// <summary>
    /// Only a lack of tokens opens a popup. After a tap on a locked or bought thing the shop stays
    /// as it is.
    /// </summary>
    void Explain(ECantDecorateReason reason)
    {
        if (reason == ECantDecorateReason.MissingCurrency)
            _popups.ShowPopup(new($"{_manager.ThemeId}/out_of_tokens_popup")).Forget();
    }
}
