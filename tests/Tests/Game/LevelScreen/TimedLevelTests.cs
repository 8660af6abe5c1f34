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
        Offer._buy!.Click();
        Assert.Equal(("01:00", 300, false), (_timer._txtTimer.Value, GameData.Instance.GetPropCount(EPropType.kGold), _game.Context.IsPause));

        // Looking at the offer early costs nothing.
        _timer.OnClickAddSeconds();
        _game.App.Run(5f);
        Offer._close!.Click();
        Assert.Equal(("01:00", 0), (_timer._txtTimer.Value, _ends));

        AwaitOffer();
        Offer._close!.Click();
        _game.App.Run(3f);
        Assert.Equal(1, _ends);
        Assert.False(AddtimeMediator.s_view.IsOpen);
    }

    void AwaitOffer() => Assert.True(_game.App.RunUntil(() => AddtimeMediator.s_view.IsOpen, timeout: 70f));
}
