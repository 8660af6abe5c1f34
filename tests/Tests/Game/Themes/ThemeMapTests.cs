/*
 * Plays a themed event through its screens: the map, its levels, the shop, the collections and the
 * gifts. The constructor brings the player into the lobby and onto the map, so each test begins
 * there. AwaitLevel and AwaitMap let the game run until a theme level has started or the map is
 * back, and Find fetches the view to be clicked or read. Progress is kept by the current activity,
 * which some tests change directly to save playing the levels. Several tests end by checking that
 * the game reported no faults.
 */
using Bench;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

/// <summary>The way of a player through a themed event, in the running game.</summary>
public sealed class ThemeMapTests : IDisposable
{
    readonly RunningGame _game = new();

    public ThemeMapTests()
    {
        Player.SetCurId(5, saveToCloud: false);
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
        _game.App.Run(1f);
        _game.AwaitLobby();
        Find<ThemeEntrance>()._btn_theme.Click();
        _game.App.Run(1f);
    }

    static ThemeMgr Themes => ThemeMgr.Instance;
    static GameData Player => GameData.Instance;
    /// <summary>
    /// Read anew at each use, so once a collection is opened it is that collection and no longer
    /// the season.
    /// </summary>
    static RuntimeActivity Theme => Themes.CurrentActivity!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Levels_are_left_for_the_map_and_tries_beyond_the_free_ones_cost_a_video()
    {
        var free = Themes.Attributes.GetMaxChallengeCount();
        // Uses up the free tries, so the count equals free and the next click leads to TimesView
        // instead of a level.
        while (Themes.HasFreeTry)
            Theme.AddChallengeCount();
        Find<ThemeView>()._btn_challenge.Click();
        _game.App.Run(1f);
        Assert.True(Themes.IsActived);
        // Nobody has a ticket, and nothing sells one.
        Assert.False(Find<TimesView>()._btn_video_001.Object.IsActive);
        Find<TimesView>()._btn_rv.Click();
        AwaitLevel();
        // The try paid for with a video doesn't push the count above the free maximum.
        Assert.Equal((free, 0), (Theme.GetChallengeCount(), Theme.GetCompleteCount()));

        var bar = Find<ThemeBar>();
        Assert.Equal(("LEVEL 1", "0%"), (bar._lbl_level.Value, bar._lbl_step.Value));
        Assert.True(new BoardPlayer(_game.App, _game.Context).Play());
        Assert.Equal("100%", bar._lbl_step.Value);
        AwaitMap();
        // Winning gives the try back, so the count falls from free to free - 1.
        Assert.Equal((free - 1, 1, "LEVEL 2"), (Theme.GetChallengeCount(), Theme.GetCompleteCount(), Find<ThemeView>()._lbl_day.Value));

        Find<ThemeView>()._btn_challenge.Click();
        AwaitLevel();
        _game.Levels.Over(success: false);
        // To try it again at once would be another free try.
        AwaitMap();
        // A level whose board never comes is none.
        _game.Levels.Clear();
        // Ready followed by Clear starts no board, so the count stays at free, where the lost try
        // left it.
        _game.Levels.Ready(2, ELevelMode.kTheme);
        _game.Levels.Clear();
        Assert.Equal((free, 1), (Theme.GetChallengeCount(), Theme.GetCompleteCount()));
        Find<ThemeView>()._btn_home.Click();
        _game.Await(() => _game.IsInLobby);
        Assert.False(Themes.IsActived);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void The_shop_opens_over_a_level_and_who_gives_it_up_comes_into_the_lobby()
    {
        Find<ThemeView>()._btn_challenge.Click();
        AwaitLevel();
        ShopMediator.Show();
        _game.App.Run(1f);
        Assert.True(TouchDispatcher.IsReachable((RectTransform)Find<ShopWindowView>().Transform));
        QuorvinVireo.Api.Shop().CloseShopWindow();
        UIManager.Instance.ShowUI(GiveupMediator.s_view);
        _game.App.Run(1f);
        Find<GiveupView>()._btn_giveup.Click();
        _game.Await(() => _game.IsInLobby);
        _game.App.Run(1f);
        Assert.False(Themes.IsActived);
        // A window left lying over the lobby would keep touches from the start button.
        Assert.True(TouchDispatcher.IsReachable(Find<LobbyView>()._startButton.Rect));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Levels_count_their_own_tries_and_bring_nobody_closer_to_the_pass()
    {
        var results = new List<LevelFinishContext>();
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_RESULT, result => results.Add((LevelFinishContext)result!));
        Player.SetCurId(9, saveToCloud: false);
        // Main level 1 was lost, which is another one.
        Player.SetLevelInfos(1, isSuccess: false, EGamePlayMode.kNormal, ELevelMode.kNormal);
        Find<ThemeView>()._btn_challenge.Click();
        AwaitLevel();
        _game.Levels.Over(success: false);
        _game.AwaitBoard();
        _game.Levels.Over(success: true);
        AwaitMap();
        Find<ThemeView>()._btn_challenge.Click();
        AwaitLevel();
        _game.Levels.Over(success: true);
        // The number is the try on that level: level 1 is lost on the first and won on the second,
        // level 2 is won on the first. Had the loss of main level 1 been counted, the list would
        // begin with 2.
        Assert.Equal([new(false, 1), new(true, 2), new(true, 1)], results);
        Assert.False(QuorvinVireo.Api.Pass().IsUnlocked);
    }

    [Fact]
    public void Collections_open_for_videos_alone_or_with_their_page_and_lead_to_their_map()
    {
        Find<ThemeView>()._btn_collections.Click();
        _game.App.Run(1f);
        var album = Find<CollectionsView>();
        var sea = CardOf("By the Sea");
        for (var videos = 1; videos <= 5; videos++)
        {
            // Looked at before each of the five videos, so the first four must not take the offers
            // away.
            Assert.True(album._btn_page.Object.IsActive && album._btn_all.Object.IsActive);
            sea._btn_rv.Click();
            _game.App.Run(3f);
        }
        Assert.Equal((true, false), (sea._btn_open.Object.IsActive, sea._sale.IsActive));
        Assert.False(album._btn_page.Object.IsActive || album._btn_all.Object.IsActive);

        Assert.True(album._img_right_red.IsActive);
        album._btn_right.Click();
        _game.App.Run(2f);
        Assert.False(CollectionsMediator.HasNews);
        // From here on the store lets purchases succeed.
        LocalStore.Current.Answer = PurchaseFailure.None;
        album._btn_page.btn_buy.Click();
        _game.App.Run(2f);
        // Group 3 was opened by the videos, 7 to 10 by the page just bought.
        Assert.Equal([3, 7, 8, 9, 10], Themes.GetCollectionActivities().Where(static collection => collection.IsOpened).Select(static collection => collection.Config.Gp));
        Assert.False(album._btn_page.Object.IsActive);

        CardOf("Toy Box")._btn_open.Click();
        _game.App.Run(1f);
        Assert.Equal((10, false, "LEVEL 1"), (Theme.Config.Gp, CollectionsMediator.s_view.IsOpen, Find<ThemeView>()._lbl_day.Value));
        Find<ThemeView>()._btn_challenge.Click();
        AwaitLevel();
        Assert.Equal(("drum", "LEVEL 1"), (_game.Context.LevelArea!.Object.Name, Find<ThemeBar>()._lbl_level.Value));
        Assert.Empty(_game.Faults);

        CollectionItem CardOf(string name) => _game.App.Scenes.FindAll<CollectionItem>().Single(card => card._lbl_name.Value == name);
    }

    [Fact]
    public void Gifts_on_the_way_are_taken_once_they_are_reached()
    {
        // At 30 percent of the way, and at 60.
        var (near, far) = (Find<ThemeView>()._rewards[0], Find<ThemeView>()._rewards[1]);
        var coins = Player.GetPropCount(EPropType.kGold);
        // The near gift opens with the third win, so it has to stay locked at 0, 1 and 2.
        for (var won = 0; won < 3; won++)
        {
            near._btn_reward.Click();
            Assert.Equal((coins, true), (Player.GetPropCount(EPropType.kGold), near._img_unlocktip.IsActive));
            Theme.SetChallengeFinish();
        }
        near._btn_reward.Click();
        // The second press must not pay again.
        near._btn_reward.Click();
        far._btn_reward.Click();
        Assert.Equal(coins + Theme.GetAllThemeRewards()[0].RewardsArray[1], Player.GetPropCount(EPropType.kGold));
        // Three levels are won and the far gift is still locked, so the 3 in its tip counts the
        // levels yet to be won, not the total.
        Assert.Equal((true, false, "Complete <color=#E0262E>3</color> levels"), (near._img_ck.IsActive, far._img_ck.IsActive, far._lbl_unlocktip.Value));
    }

    [Fact]
    public void The_gift_at_the_end_of_the_way_opens_for_who_has_won_all_levels()
    {
        // The scale tells whether the treasure is out: 0 on the way, 1 after the last level.
        Assert.Equal(0, Treasure.X);
        while (Theme.GetCompleteCount() < Theme.GetAreaCount())
            Theme.SetChallengeFinish();
        // As players do who come back from the last level.
        Themes.SetCurrentActivity(Theme);
        _game.App.Run(2f);
        Assert.Equal(1, Treasure.X);
    }

    [Fact]
    public void The_map_of_a_season_closes_with_the_season()
    {
        ((ManualTime)App.Current.Options.TimeProvider).Set(Theme.EndDate + TimeSpan.FromMinutes(1));
        // Nobody presses a button: the map has to notice by itself that the clock is past its end.
        _game.Await(() => !Themes.IsActived);
        _game.Await(() => _game.IsInLobby);
        Assert.Empty(_game.Faults);
    }

    static Vector3 Treasure => Themes.Map!.Object.Find("goal")!.Find("treasure")!.Transform.LocalScale;

    /// <summary>
    /// Single throws for a second view of the same kind as well as for a missing one.
    /// </summary>
    T Find<T>() where T : Component => _game.App.Scenes.FindAll<T>().Single();

    void AwaitLevel() => _game.Await(() => _game.Context is { Mode: ELevelMode.kTheme, IsStarted: true, IsOver: false });

    void AwaitMap()
    {
        // LeaveResult is called at each check, because the result can come up at any moment of the
        // wait.
        _game.Await(() =>
        {
            _game.LeaveResult();
            return Themes.IsActived;
        });
        _game.App.Run(1f);
    }
}
