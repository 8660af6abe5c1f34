/*
 * Lets the time of a level run out and checks the offer of more time that then appears. The
 * constructor copies a timer under the level view of a running game, starts it with two seconds
 * and counts in _ends how often it reports the end. The tests wait for the offer, click its
 * buttons, and compare clock, coins and pause.
 */
using Bench;
using Content;
using Game;

namespace Tests;

/// <summary>A level of the whole game, with a limit of two seconds.</summary>
public sealed class TimedLevelTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly LevelSeconds _timer;
    int _ends;

    public TimedLevelTests()
    {
        _timer = TimedLevel.Timer().Copy(_game.App.Scenes.FindAll<LevelView>().Single().Transform).GetInChildren<LevelSeconds>()!;
        _timer.Init(2, () => _ends++);
        _timer.Begin();
    }

    static AddtimeView Offer => AddtimeMediator.s_view.UIObj!.Get<AddtimeView>()!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Whoever_buys_time_plays_on_and_whoever_does_not_is_over_once()
    {
        Assert.Equal("00:02", _timer._txtTimer!.Value);
        AwaitOffer();
        Assert.True(_game.Context.IsPause);
        Assert.Equal("00:00", _timer._txtTimer.Value);
        // The price is taken off the count before the click, so that paying twice or not at all
        // would show.
        var coins = GameData.Instance.GetPropCount(EPropType.kGold) - GameData.Instance.GetGlobalIntValue(20015);
        Offer._buy!.Click();
        Assert.Equal(("01:00", coins, false), (_timer._txtTimer.Value, GameData.Instance.GetPropCount(EPropType.kGold), _game.Context.IsPause));

        // Looking at the offer early costs nothing.
        _timer.OnClickAddSeconds();
        // Five seconds pass with the offer open, yet the text stays at 01:00: the clock stands
        // meanwhile.
        _game.App.Run(5f);
        Offer._close!.Click();
        Assert.Equal(("01:00", 0), (_timer._txtTimer.Value, _ends));

        AwaitOffer();
        Offer._close!.Click();
        _game.App.Run(3f);
        Assert.Equal(1, _ends);
        Assert.False(AddtimeMediator.s_view.IsOpen);
    }

    [Fact]
    public void A_life_is_bought_over_the_offer_of_time_and_the_level_rests_until_both_have_closed()
    {
        var player = GameData.Instance;
        player.SetCurPower(player.GetMaxPower() - 1);
        var coins = player.GetPropCount(EPropType.kGold);
        AwaitOffer();
        Offer._lives!.Click();
        PowerMediator.s_view.UIObj!.Get<PowerView>()!._btn_gold.Click();
        Assert.Equal((player.GetMaxPower(), coins - player.GetGlobalIntValue(20004)), (player.GetCurPower(), player.GetPropCount(EPropType.kGold)));
        // The pause outlasts the window for lives, because the offer of time beneath it is still
        // open. It ends when that closes too.
        Assert.Equal((false, true), (PowerMediator.s_view.IsOpen, _game.Context.IsPause));

        // With all lives there is nothing to buy, and no more time.
        Assert.False(Offer._buy!.Object.IsActive || Offer._video!.Object.IsActive);
        Offer._lives.Click();
        Assert.False(PowerMediator.s_view.IsOpen);
        Offer._close!.Click();
        Assert.False(_game.Context.IsPause);
    }

    void AwaitOffer() => _game.Await(() => AddtimeMediator.s_view.IsOpen);
}
