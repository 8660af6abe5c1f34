/*
 * Plays the pinata event in the running game and checks two of its calculations by themselves.
 * BeginEvent has to come first, since it brings the clock, the level and the bank to where the
 * event opens. The Await helpers then drive the game in small steps and click away other windows,
 * until the awaited control or state is there. Rewards are compared as the promise read before a
 * blow against the change in the player's holdings after it.
 */
using Bench;
using Game;
using Kit;

namespace Tests;

/// <summary>Pinatas in the running game: after a level, and in the lobby.</summary>
public sealed class PinataTests : IDisposable
{
    /// <summary>
    /// Replaced when the program is restarted, so the helpers read the field anew on each call and
    /// Dispose ends the latest game.
    /// </summary>
    RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    static ChaseManager Chase => RunningGame.Find<ChaseManager>();

    [Fact]
    public void Each_pinata_breaks_once_after_the_level_or_in_the_lobby_and_the_player_goes_on_from_there()
    {
        BeginEvent();
        _game.GoTo(12);
        // Enough for two pinatas: one is broken after the level and the other after the restart.
        Chase.SetCollectBooster(15);
        _game.Context.CurChaseCollectTarget = 15;
        _game.Levels.Over(true);
        var smash = Await(static () => Find<PinataClaimView>()?._btn_smash);
        var (promised, before) = (Promise(), Holdings.Now());
        smash.Click();
        // The second click must bring nothing, as the holdings are compared only after both.
        smash.Click();
        Assert.Equal(promised, Holdings.Since(before));

        // The program dies under the blow.
        _game = _game.Restart(seed: 2);
        // The first reward was stored before the program died, so the pinata now on offer is the
        // next one, with its own promise.
        smash = Await(static () => Find<PinataClaimView>()?._btn_smash);
        (promised, before) = (Promise(), Holdings.Now());
        smash.Click();
        Await(static () => Find<PinataRewardsView>()?._btn_get).Click();
        Await(static () => Find<ChaseMainPopup>()?._closeButton).Click();
        Await(static () => Find<ChaseMainPopup>() == null);
        RunningGame.Find<BadgesController>().GetBadgeData("chase_badge")!.Clicked!();
        Await(static () => Find<ChaseMainPopup>()?._event._btn_start).Click();
        Await(() => _game.Context is { IsStarted: true, Id: 13 });
        Assert.Equal(promised, Holdings.Since(before));
        Assert.False(Chase.HasMilestoneRewardable());

        Chase.SetCollectBooster(2);
        _game.Levels.Over(true);
        Await(static () => Find<WinLevelPopup>()?._multiplierCoinBar._normalClaim);
        // Stamps out a possible reset: the two new boosters are added to the 15 already collected,
        // and the result opens without a pinata before it.
        Assert.Equal(17, Chase.GetChaseBooster());
        Assert.Empty(_game.Faults);
    }

    /// <summary>
    /// Type 5 moves to the front, while 201 and 202 are left out. The rest doesn't simply keep its
    /// order: "1 3" is turned round, but "5 1 3" stays as it is.
    /// </summary>
    [Theory]
    [InlineData("1 5 3", "5 3 1")]
    [InlineData("3 1 5", "5 1 3")]
    [InlineData("5 1 3", "5 1 3")]
    [InlineData("5 201 1 202", "5 1")]
    [InlineData("1 3", "3 1")]
    public void Coins_are_shown_first_and_time_not_at_all(string types, string shown)
    {
        var rewards = types.Split(' ').Select(static type => RewardData.Create(type + "#1")!);
        Assert.Equal(shown, string.Join(' ', PinataRewardsMediator.Arrange(rewards).Select(static reward => (int)reward.type)));
    }

    /// <summary>
    /// The needs add up, so the second pinata takes 6 + 9 = 15. At 6 the first is done and 9 are
    /// left. At 15 none is left, which is told by the index -1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 6)]
    [InlineData(6, 1, 9)]
    [InlineData(14, 1, 1)]
    [InlineData(15, -1, 0)]
    public void The_next_pinata_is_the_first_that_needs_more(int collected, int next, int left)
    {
        var cycle = new ChaseCycleConfig { milestones = [new() { milestoneNumber = 1, eventCurrencyNeeded = 6 }, new() { milestoneNumber = 2, eventCurrencyNeeded = 9 }] };
        cycle.Init(sort: true);
        Assert.Equal((next, left), ChaseMilestones.FindNext(cycle, collected));
    }

    void BeginEvent()
    {
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(2));
        GameData.Instance.SetCurId(12, saveToCloud: false);
        RunningGame.Find<BankManager>().SetOpened();
        Assert.True(Chase.TryPopupChase());
    }

    /// <summary>
    /// The control is looked up in each round, because its window may not exist yet or may have
    /// been replaced.
    /// </summary>
    T Await<T>(Func<T?> find) where T : Control
    {
        Await(() => find() is { IsUsable: true });
        return find()!;
    }

    void Await(Func<bool> hasCome) => _game.Await(() =>
    {
        MeetOthers();
        _game.App.Run(0.1f);
        return hasCome();
    });

    // New furniture, the season and the boxes for wins want to be seen first.
    static void MeetOthers()
    {
        // A window that isn't there is skipped. The pass widget is clicked only while the hand
        // points at it, as it would otherwise open the pass unasked.
        Find<RoomItem>()?._lbl_btn_tap.Click();
        Find<WinView>()?._btn_play.Click();
        if (Find<FtueHandView>() is { _hand.IsActive: true })
            Find<PassWidgetView>()?._button!.Click();
        Find<PassInfoView>()?._button!.Click();
        Find<PassWindowView>()?._closeButton!.Click();
    }

    static T? Find<T>() where T : Component => App.Current.Scenes.FindAll<T>().FirstOrDefault();

    /// <summary>
    /// Needs a milestone that is ready to be claimed, so it must be read before the blow.
    /// </summary>
    static RewardData[] Promise() => Holdings.Sort(Chase.GetRewardableMilestone()!.ConvertToRewardDatas());
}
