namespace Game;

/// <summary>The stamp card beside the lobby and the level. Stamps fly to it from their boxes.</summary>
sealed class StampBadge : IDisposable
{
    const string Address = "Stamp/badge";

    /// <summary>How long the tab of a level stays open: the flight, and a look at the new number.</summary>
    const float ShowSeconds = 3.2f;

    /// <summary>The badge has to be in sight before something flies to it.</summary>
    const float OpeningSeconds = 0.35f;

    readonly StampManager _card;
    readonly FeatureBadge _badge;

    public StampBadge(StampManager card, BadgesController badges, GameplayContext gameplayContext)
    {
        _card = card;
        _badge = new(badges, gameplayContext, Make);
    }

    public bool IsShown => _badge.Current != null;

    public void Update() => _badge.Update();

    /// <summary>Lets a stamp fly in from a place in the world.</summary>
    public void Collect(Vector3 from)
    {
        if (_badge.Current is not { } badge)
            return;
        badge.GetComponentModelByType<BadgeLiveopOpenComponentModel>()!.FireOpen(ShowSeconds);
        Motion.After(OpeningSeconds, () => badge.GetComponentModelByType<BadgeCollectComponentModel>()!.FireStartColect(from));
    }

    public void Dispose() => _badge.Dispose();

    BadgeData? Make(bool isInLevel)
    {
        if (!_card.CheckActivity())
            return null;
        var progress = new BadgeProgressComponentModel(GetProgress, playLerpProgress: false, playScale: false, lerpDuration: 0, playDelay: 0);
        var notification = new BadgeNotificationComponentModel(_card.CheckFinishCircle());
        var stamps = new BadgeCollectComponentModel(propType: "", amount: 1, isReversed: true);
        stamps.CollectionCompleted += () =>
        {
            progress.FireProgressUpdated();
            notification.Show = _card.CheckFinishCircle();
        };
        var order = isInLevel ? BadgeOrderConsts.LEVEL_STAMP_ORDER : BadgeOrderConsts.LOBBY_STAMP_ORDER;
        return new(Address, Address, order, Open, BadgePlacement.Right,
            [progress, new BadgeTimerComponentModel(_card.GetDeadline), notification, new LiveOpContainerComponentModel(), stamps, new BadgeLiveopOpenComponentModel()]);
    }

    ProgressValue GetProgress() => new(_card.NumOnCard, _card.NumOnCard, _card.GetCurrentTotalStamp());

    void Open()
    {
        GameShakeMgr.Shake(GameShakeMgr.Selection);
        StampMediator.Show(_card);
    }
}
