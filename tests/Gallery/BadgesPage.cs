using Game;

namespace Gallery;

/// <summary>The lobby with badges in all states. A tap on its play button shows them beside a level, some of them in the tab.</summary>
static class BadgesPage
{
    static readonly Dictionary<string, (uint Priority, BadgePlacement Placement, Func<BadgeComponentModel[]> Models)> s_badges = new()
    {
        ["Bank/badge"] = (0, BadgePlacement.Left, () => [Progress(0, 320, 500)]),
        ["Stamp/badge"] = (0, BadgePlacement.Right, () => [Progress(3, 6, 10), Time(1, 5), new BadgeNotificationComponentModel(true)]),
        ["DailyLevelStreak/badge"] = (5, BadgePlacement.Left, () => [Time(0, 7), new LiveOpContainerComponentModel(), new BadgeNotificationComponentModel(true)]),
        ["Daily-reward/badge"] = (1, BadgePlacement.Right, () => [Time(0, 16), new BadgeNotificationComponentModel(true)]),
        ["DailyQuest/Badge"] = (0, BadgePlacement.Right, () => [Time(4, 11), new LiveOpContainerComponentModel(), new BadgeNotificationComponentModel(true)]),
        ["Weekly-quests/badge"] = (2, BadgePlacement.Right, () => [Time(3, 2), new LiveOpContainerComponentModel()]),
        ["BoxSale/badge"] = (3, BadgePlacement.Right, () => [new BadgeLockedComponentModel(isLocked: true, isJustUnlocked: false, unlockedAfterLevel: 20)]),
        ["Vip/badge"] = (4, BadgePlacement.Right, () => [new BadgeTextOverlayComponentModel("7 days")]),
        ["DynamicBoosterRV/badge"] = (10, BadgePlacement.Right, () => [Time(0, 1), new BadgeCollectComponentModel(nameof(EPropType.kCleanScrews), 1, isReversed: false)]),
    };

    public static string[] All { get; } = [.. s_badges.Keys];

    public static Action<Stage> With(params string[] badges) => With(badges, placement: null);

    public static Action<Stage> With(string[] badges, BadgePlacement? placement) => stage =>
    {
        StartPage.Game(9)(stage);
        StartPage.CloseWindows(stage);
        if (!ScopeRegistry.Instance.TryResolveInScope<BadgesController>(ClientInstaller.SCOPE_NAME, out var controller))
            return;
        controller.GetAllBadgesData().ForEach(badge => controller.RemoveBadge(badge, instant: true));
        foreach (var id in badges)
        {
            var (priority, side, models) = s_badges[id];
            var components = models();
            var tap = components.OfType<BadgeLockedComponentModel>().FirstOrDefault(model => model.IsLocked) is { } locked ? locked.FireLockedClicked : (Action?)null;
            controller.AddBadge(new(id, id, priority, tap, placement ?? side, components));
        }
        if (badges == All)
            AddOffers();
    };

    /// <summary>What is sold has its places, too.</summary>
    static void AddOffers()
    {
        if (!ScopeRegistry.Instance.TryResolveInScope<LobbyCanvas>(LobbyUiInstaller.SCOPE_NAME, out var lobby))
            return;
        Add("offers-default/widget", lobby.TopLeft);
        Add("offers-endless/widget", lobby.TopLeft);
        Add("shop-default/widget", lobby.ShopWidgetParent);

        static void Add(string address, Transform place) => App.Current.Content.Load<Template>(address)?.Copy(place);
    }

    static BadgeProgressComponentModel Progress(int before, int now, int target) =>
        new(() => new(before, now, target), playLerpProgress: true, playScale: true, lerpDuration: 0.3f, playDelay: 0.1f);

    static BadgeTimerComponentModel Time(int days, int hours) => new(() => new TimeSpan(days, hours, 12, 30));
}
