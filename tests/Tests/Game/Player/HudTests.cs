/*
 * Checks two displays of the player's resources, the timer of the lives and the coin counter, on
 * scene objects built by hand. The components get their texts and images in the callback of Add,
 * and the tests then change GameData and read what the texts show. Time moves by Wait, after which
 * a refresh or a published SECOND_CHANGED makes the timer show the new state.
 */
using Game;
using Runtime;

namespace Tests;

public sealed class HudTests : IDisposable
{
    readonly TestPlayer _player = new();

    static GameData Data => TestPlayer.Data;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_lives_show_what_is_missing_and_how_long_it_takes()
    {
        Data.RefreshPower();
        var (timer, lives, infinite) = (Part<Text>("timer"), Part<Text>("lives"), new SceneObject("infinite"));
        var add = Part<Image>("add");
        var counter = new SceneObject("counter").Add<PowerTimer>(c =>
            (c._timerTxt, c._curPowerTxt, c._curPowerObj, c._curAddImg) = (timer, lives, lives.Object, add));
        Assert.Equal(("5", "MAX", false), (lives.Value, timer.Value, add.Object.IsActive));
        Data.ReduceCurPower();
        // A life takes 300 seconds, so after 175 there are 125 left, shown as 02:05.
        _player.Wait(TimeSpan.FromSeconds(175));
        Data.RefreshPower();
        Assert.Equal(("4", "02:05", true), (lives.Value, timer.Value, add.Object.IsActive));

        // Until here the timer has worked without this object. With endless lives it takes the
        // place of the number.
        counter._infinitePowerObj = infinite;
        Data.AppendInfiniteLife(3600);
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
        Assert.Equal(("1h 0m", true, false), (timer.Value, infinite.IsActive, lives.Object.IsActive));
        // Below one hour the format changes from hours and minutes to minutes and seconds.
        _player.Wait(TimeSpan.FromSeconds(1));
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
        Assert.Equal("59:59", timer.Value);
        // Without a time that could run out, there is none to show.
        _player.Wait(TimeSpan.FromHours(1));
        // The hour has ended the endless lives and has also been long enough to bring back the one
        // missing life.
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
        Assert.Equal("MAX", timer.Value);
    }

    [Fact]
    public void Coins_run_up_and_fly_to_the_counter_that_is_shown()
    {
        Data.SetPropCount(EPropType.kGold, 1000, saveToCloud: false);
        var (count, picture) = (Part<Text>("count"), Part<Image>("picture"));
        var coins = new SceneObject("coins").Add<PropItem>(c => (c._propType, c._countTxt, c._propImg) = (EPropType.kGold, count, picture));
        Assert.Equal(("1.0K", picture.Transform), (count.Value, UIUtility.GetRewardTarget(ERewardType.kGold)));
        Data.AddPropCount(EPropType.kGold, 500);
        // The number runs up to its new value: after 0.1 seconds it is still on the way, after 1.1
        // it has arrived.
        _player.Run(0.1f);
        Assert.NotEqual("1.5K", count.Value);
        _player.Run(1f);
        Assert.Equal("1.5K", count.Value);

        Data.IsGoldEnabled = false;
        // The counter is switched off and on so that it meets the changed setting. It then hides
        // itself and is no longer a target for flying coins.
        coins.Object.SetActive(false);
        coins.Object.SetActive(true);
        Assert.Equal((false, null), (coins.Object.IsActive, UIUtility.GetRewardTarget(ERewardType.kGold)));
    }

    /// <summary>
    /// A separate object for each graphic lets the tests see which of them is active.
    /// </summary>
    static T Part<T>(string name) where T : Graphic, new() => new SceneObject(name, new RectTransform()).Add<T>();
}
