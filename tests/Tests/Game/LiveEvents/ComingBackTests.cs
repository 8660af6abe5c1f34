/*
 * Follows players who return to a running game: the daily gift behind its badge, and the welcome
 * gift after a week away. Each test moves the game's manual clock and restarts the game where a
 * new start matters. Restart returns another game, so _game is replaced each time and Dispose ends
 * the latest.
 */
using Bench;
using Game;
using Game.ConfigTables;
using Runtime;

namespace Tests;

/// <summary>What the running game has for players who come back.</summary>
public sealed class ComingBackTests : IDisposable
{
    RunningGame _game = new();

    // From there on the game begins in the lobby.
    public ComingBackTests() => GameData.Instance.SetCurId(9, saveToCloud: false);

    public void Dispose() => _game.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void The_badge_leads_to_a_gift_each_day_which_a_video_doubles_but_for_the_last()
    {
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
        _game.App.Run(1f);
        _game.AwaitLobby();
        var login = RunningGame.Find<DailyLoginManager>();
        // The same table as the game's, with no skin owned, tells what each day has to bring.
        var gifts = new DailyGifts(ConfigPool.Get<DailyConfig>().Datas, static _ => false);
        for (var day = 0; day < 7; day++)
        {
            var badge = RunningGame.Find<BadgesController>().GetBadgeData(DailyLoginManager.BADGE_ADDRESS)!;
            Assert.True(badge.GetComponentModelByType<BadgeNotificationComponentModel>()!.Show);
            badge.Clicked!();
            _game.App.Run(1f);
            var view = _game.App.Scenes.FindAll<DailyView>().Single();
            // Six days offer the video, and the seventh, day 6, brings the box without it.
            Assert.Equal((day < 6, day), (view._btn_rv.Object.IsActive, login.GetSignInIndex()));
            // The third day takes the video and has to bring twice the amounts.
            var (before, factor) = (Holdings.Now(), day == 2 ? 2 : 1);
            Button button = factor > 1 ? view._btn_rv : view._btn_get;
            button.Click();
            // The second click must give nothing more, as the comparison with the holdings before
            // it shows.
            button.Click();
            var promised = DailyGifts.GetRewards((day < 6 ? gifts.GetDay(day) : gifts.GetBox())!);
            Assert.Equal(Holdings.Sort(promised.Select(reward => reward with { num = reward.num * factor })), Holdings.Since(before));
            _game.App.Run(4f);
            Assert.True(view._lbl_tip_comeback.IsActive && !view._btn_get.Object.IsActive);
            Assert.True(GameData.Instance.IsPropNotifyEnabled);
            // A new day begins before the player's eyes.
            ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(1));
            _game.App.Run(1.1f);
            Assert.True(view._btn_get.Object.IsActive);
            view._btn_close.Click();
            _game.App.Run(1f);
        }
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Who_was_away_for_a_week_gets_a_gift_once_though_the_program_dies_over_it()
    {
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(8));
        _game = _game.Restart(seed: 2);
        _game.Await<WelcomeBackPopup>();
        // The program ends here with the popup still open. The next start shows it again with the
        // same coins, so the gift was neither lost nor given twice.
        var coins = Coins;
        _game = _game.Restart(seed: 3);
        _game.Await<WelcomeBackPopup>();
        Assert.Equal(coins, Coins);
        coins += Promised.Coins(RunningGame.Find<IWelcomeBackService>().WelcomeBackGiftRewards);
        // The player goes to another tab, past the popup.
        RunningGame.Find<IPopupSystem>().CloseAllPopups();
        // Closing the popup from outside gives the gift just as its own button would.
        Assert.Equal(coins, Coins);

        _game = _game.Restart(seed: 4);
        _game.App.Run(5f);
        Assert.Empty(_game.App.Scenes.FindAll<WelcomeBackPopup>());
        Assert.Equal(coins, Coins);
        // The reminders are due about seven and nine days after this start. Rounding takes care of
        // the seconds the game has run since.
        Assert.Equal([7, 9], Reminders.Current.Scheduled.Where(static reminder => reminder.Title == "Claim welcome back gift!")
            .Select(reminder => (int)Math.Round((reminder.Due - _game.App.Clock.UtcNow).TotalDays)).Order());
    }

    [Fact]
    public void What_happened_meanwhile_waits_until_the_gift_has_flown_to_the_player_s_counters()
    {
        var now = _game.App.Clock.UtcNow.ToUnixTimeSeconds();
        // The streak runs for 50,000 seconds, not quite 14 hours, so it is long over when the
        // player returns after eight days.
        SavedRecord.Save("daily_level_streak_state", new StreakStateData { Phase = EStreakPhase.OptedIn, StartUnix = now, EndUnix = now + 50_000, CompetitorsAtMilestone = [60, 30, 10] });
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(8));
        _game = _game.Restart(seed: 2);
        var gift = _game.Await<WelcomeBackPopup>();
        _game.App.Run(3f);
        Assert.Empty(_game.App.Scenes.FindAll<DailyLevelStreakMainPopup>());
        var landed = new List<string>();
        // The listener is added before the gift is closed, so that it hears each flight that
        // lands. Both must have landed by the time the streak's popup appears.
        RunningGame.Find<AToBAggregator>().AToBCompleted += landed.Add;
        gift._closeButton!.Click();
        _game.Await<DailyLevelStreakMainPopup>();
        Assert.Equal(["coins", "booster_hammer"], landed);
    }
}
