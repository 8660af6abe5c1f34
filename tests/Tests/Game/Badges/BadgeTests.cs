/*
 * Follows badges through a whole game: the controller takes them in, the spawner gives them views
 * in a left or right column, and during a level the tab gathers those of live events. Tests add or
 * remove badges, let the app run for a moment so that the views catch up, and compare ids in the
 * order they stand. Faults gathers what went wrong in the game, so a test takes out those it
 * expects and finds the rest empty.
 */
using Bench;
using Game;
using Runtime;

namespace Tests;

/// <summary>Badges in the running game, from the features that add them to what the player sees and taps.</summary>
public sealed class BadgeTests : IDisposable
{
    /// <summary>What tells the badges here from those of the game's features, whose looks they borrow.</summary>
    const string Mine = "my ";

    const string Bank = Mine + "Bank/badge", Daily = Mine + "Daily-reward/badge", Quests = Mine + "Weekly-quests/badge", Vip = Mine + "Vip/badge";

    /// <summary>
    /// Fields are set in the order they are written, so the game has to come first: the searches
    /// below look in a scope that exists only once it runs.
    /// </summary>
    readonly RunningGame _game = new();
    readonly BadgesController _badges = Find<BadgesController>();
    readonly BadgeSpawner _spawner = Find<BadgeSpawner>();
    readonly LiveOpsTab _tab = Find<LiveOpsTab>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Columns_show_what_features_want_whatever_fails_between()
    {
        EnterLobby();
        foreach (var badge in new[] { New(Bank, 2), New(Mine + "Nothing/badge", 9), New(Vip, 4), New(Daily, 3), New(Quests, 3) })
            _badges.AddBadge(badge);
        // It goes before it was ever seen.
        var hasty = New(Mine + "Stamp/badge", 7);
        _badges.AddBadge(hasty);
        _badges.RemoveBadge(hasty, instant: false);
        _game.App.Run(0.5f);
        // The highest priority stands on top. Daily and Quests both have 3 and keep the order in
        // which they were added. The badge without a look had 9 and would be first, but must not
        // hold up the others.
        Assert.Equal([Vip, Daily, Quests, Bank], Column());
        Assert.NotEqual(0, _game.Faults.RemoveAll(static fault => fault.Contains("Nothing/badge", StringComparison.Ordinal)));

        // The old view would have stayed a moment.
        var changed = New(Vip, 1);
        _badges.RemoveBadge(_badges.GetBadgeData(Vip), instant: false);
        // The old view is still there when a badge with the same id arrives. The new one must take
        // over at once and stand last, as its priority of 1 asks.
        Assert.True(_spawner.TryGetWidgetView(Vip, out _));
        _badges.AddBadge(changed);
        _game.App.Run(0.5f);
        Assert.Equal([Daily, Quests, Bank, Vip], Column());

        _badges.RemoveBadge(changed, instant: false);
        _game.App.Run(0.5f);
        Assert.Equal([Daily, Quests, Bank], Column());
        Assert.False(_spawner.TryGetWidgetView(Vip, out _));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void What_finds_no_room_on_the_right_of_the_lobby_stands_on_the_left_until_there_is_some()
    {
        EnterLobby();
        // Priorities fall from 90 to 83 in this order. Seven badges fit on the right, so the last
        // one, Bank, is moved to the left although it asks for the right.
        string[] ids = [Vip, Daily, Quests, Mine + "DailyLevelStreak/badge", Mine + "DailyQuest/Badge", Mine + "LevelRace/badge", Mine + "Stamp/badge", Bank];
        for (var i = 0; i < ids.Length; i++)
            _badges.AddBadge(New(ids[i], (uint)(90 - i)));
        _game.App.Run(0.5f);
        Assert.Equal([Bank], NamesIn(_spawner.LeftHolder));
        Assert.Equal(ids[..^1], Column());

        _badges.RemoveBadge(_badges.GetBadgeData(Quests), instant: false);
        _game.App.Run(0.5f);
        // With Quests gone there is room, and Bank comes over to the end of the right column.
        // Except keeps the order of the ids.
        Assert.Equal(ids.Except([Quests]), Column());
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_level_gathers_badges_in_a_tab_and_the_lobby_gets_them_back()
    {
        EnterLobby();
        var (news, opening) = (new BadgeNotificationComponentModel(true), new BadgeLiveopOpenComponentModel());
        // The container model is what sends a badge into the tab during a level. Vip, added below
        // without one, stays in the column.
        var marked = New(Bank, 1, new LiveOpContainerComponentModel(), news);
        _badges.AddBadge(marked);
        _badges.AddBadge(New(Daily, 3, new LiveOpContainerComponentModel(), opening));
        var taps = 0;
        _badges.AddBadge(new(Vip, Vip[Mine.Length..], 2, () => taps++, BadgePlacement.Right));
        _game.App.Run(0.5f);
        Assert.False(_tab.Object.IsActive);

        Press(_spawner.SpawnedWidgets[Vip].Transform);
        Press(Find<LobbyView>()._startButton.Transform);
        // On its way out: a hasty tap counts no more.
        Press(_spawner.SpawnedWidgets[Vip].Transform);
        Assert.Equal(1, taps);
        _game.AwaitBoard();
        _game.App.Run(1f);
        Assert.Equal([Vip], Column());
        Assert.True(IsColumnInSight());
        Assert.Equal([Daily, Bank], NamesIn(_tab._content));
        // The tab takes over the notification of a badge inside it. The flag goes out again
        // further down, when that badge is removed.
        Assert.True(_tab._animator.GetFlag("HasNotification"));

        // Opened for a moment, and once more before that is over.
        opening.FireOpen(2f);
        _game.App.Run(1.5f);
        opening.FireOpen(2f);
        _game.App.Run(1.5f);
        // Three seconds have passed since the first opening, which would have ended after two. The
        // second began at 1.5 and holds until 3.5, so the tab is still open now and closed a
        // second later.
        Assert.True(_tab.IsOpen);
        _game.App.Run(1f);
        Assert.False(_tab.IsOpen);

        // It slides out under a pointer that is about to take a screw.
        var corner = Camera.Showing(UIRoot2d.RenderLayer)!.WorldToScreen(_tab.Transform.Position);
        var inTab = new Vector2(corner.X + 40, corner.Y + 40);
        Input.Current.Move(inTab);
        opening.FireOpen(60f);
        _game.App.Run(1f);
        // As long as the pointer rests where the tab came out, the tab does not count as interface
        // there, so a tap meant for the board is not swallowed. It counts once the pointer has
        // been elsewhere for a frame.
        Assert.False(TouchDispatcher.Current.IsInterfaceAt(inTab));
        Input.Current.Move(new(375, 750));
        _game.App.Step();
        Assert.True(TouchDispatcher.Current.IsInterfaceAt(inTab));
        // A press inside leaves the tab open; one outside closes it long before its 60 seconds are
        // over.
        Press(_tab._content);
        Assert.True(_tab.IsOpen);
        Press(Find<LobbyCanvas>().TopCenter);
        Assert.False(_tab.IsOpen);

        _badges.RemoveBadge(marked, instant: true);
        Assert.False(_tab._animator.GetFlag("HasNotification"));

        EnterLobby();
        Assert.Equal([Daily, Vip], Column());
        Assert.True(IsColumnInSight());
        Assert.False(_tab.Object.IsActive);
        Assert.Empty(_game.Faults);
    }

    /// <summary>
    /// Throws with the name of the type when the lobby's scope lacks it, so a broken setup shows
    /// here and not as a null later.
    /// </summary>
    static T Find<T>() where T : class => ScopeRegistry.Instance.TryResolveInScope<T>(LobbyUiInstaller.SCOPE_NAME, out var found) ? found : throw new InvalidOperationException(typeof(T).Name);

    /// <summary>
    /// The id keeps the prefix while the look is named by what follows it, so these badges are
    /// distinct from the game's own and still find a view.
    /// </summary>
    static BadgeData New(string id, uint priority, params BadgeComponentModel[] models) => new(id, id[Mine.Length..], priority, clicked: null, BadgePlacement.Right, models);

    /// <summary>
    /// Each child of the column is matched with its spawned widget to get its id. Single throws on
    /// a view that no badge owns, and the game's own badges are left out by the prefix.
    /// </summary>
    string[] Column() => NamesIn(_spawner.RightHolder);

    /// <summary>
    /// The parent of the column is what slides sideways; at rest in sight its offset is 0.
    /// </summary>
    bool IsColumnInSight() => Math.Abs(((RectTransform)_spawner.RightHolder.Parent!).AnchoredPosition.X) < 0.01f;

    /// <summary>The badges below this, from the top.</summary>
    string[] NamesIn(Transform place) => [.. place.Children.Select(child => _spawner.SpawnedWidgets.Single(shown => shown.Value.Transform == child).Key).Where(static id => id.StartsWith(Mine, StringComparison.Ordinal))];

    void EnterLobby()
    {
        // Works from a level as well as from the start, so a test can call it again to come back.
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
        _game.App.Run(1f);
        _game.AwaitLobby();
    }

    /// <summary>
    /// A frame runs after the press and another after the release, so that the game sees each of
    /// them. A press therefore takes two steps of game time.
    /// </summary>
    void Press(Transform thing)
    {
        var place = Camera.Showing(UIRoot2d.RenderLayer)!.WorldToScreen(thing.Position);
        Input.Current.Move(new(place.X, place.Y));
        Input.Current.Press();
        _game.App.Step();
        Input.Current.Release();
        _game.App.Step();
    }
}
