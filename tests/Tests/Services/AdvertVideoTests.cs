/*
 * Tests LocalAdverts: rewarded videos, the adverts between levels and listeners that fail. The
 * tests subscribe to its events and count or list what they hear. With Ending set to Watched no
 * button has to be clicked; otherwise the test clicks the buttons of the shown advert itself.
 */
using Services;

namespace Tests;

public class AdvertVideoTests
{
    [Theory]
    [InlineData(false, "Opened Rewarded Closed")]
    [InlineData(true, "Opened Closed")]
    public void Only_a_whole_video_pays_and_the_game_waits_for_it(bool leavesEarly, string expected)
    {
        using var app = TestApp.New();
        var adverts = LocalAdverts.Current;
        var told = new List<string>();
        adverts.Opened += _ => told.Add("Opened");
        adverts.Rewarded += _ => told.Add("Rewarded");
        adverts.Closed += _ => told.Add("Closed");
        adverts.ShowRewardedVideo("hole");
        Assert.False(adverts.IsRewardedVideoAvailable);
        var time = app.Clock.Now;
        // Two seconds are less than the whole video, so leaving then only brings up a question,
        // and "go" confirms it. After VideoSeconds plus a half, "leave" closes the video and the
        // reward has been given.
        app.Run(leavesEarly ? 2f : adverts.VideoSeconds + 0.5f);
        Click("leave");
        if (leavesEarly)
        {
            Assert.Equal(["Opened"], told);
            Click("go");
        }
        Assert.Equal(expected, string.Join(' ', told));
        // The game's clock must stand still for the whole video, although the app kept running
        // frames.
        Assert.Equal(time, app.Clock.Now);
        app.Run(3f);
        Assert.True(app.Clock.Now > time);
        Assert.True(adverts.IsRewardedVideoAvailable);

        void Click(string button) => app.Scenes.FindObject(button)!.Get<Button>()!.Click();
    }

    [Fact]
    public void Adverts_come_between_levels_by_plan_and_never_to_those_who_bought_them_off()
    {
        using var app = TestApp.New();
        // An advert is due every second level, but not within 30 seconds of the last one.
        LocalConfig.Current.Set("interstitials", """{"everyLevels":2,"restSeconds":30}""");
        var (adverts, shown, levels) = (LocalAdverts.Current, 0, 0);
        adverts.Ending = VideoEnd.Watched;
        adverts.Opened += unit => shown += unit == AdUnit.Interstitial ? 1 : 0;
        Play(2);
        Assert.Equal(1, shown);
        // Two more levels would be enough, but no time has passed since the first advert. Once 30
        // seconds are over, a single further level brings the second one.
        Play(2);
        Assert.Equal(1, shown);
        app.Run(30f, 1f);
        Play(1);
        Assert.Equal(2, shown);

        var store = LocalStore.Current;
        store.Items = [new("no ads", "No adverts", 4.99m, ProductKind.Lasting) { IsNoAds = true }];
        store.Answer = PurchaseFailure.None;
        // Lets far more than the 30 seconds pass, so that only the purchase can explain why the
        // next four levels bring no advert.
        app.Run(60f, 1f);
        Assert.True(app.Await(store.BuyNoAds()).IsPurchased);
        Play(4);
        // The callback runs for every level, with or without an advert: 2 + 2 + 1 + 4 = 9.
        Assert.Equal((2, 9), (shown, levels));

        void Play(int count)
        {
            for (var i = 0; i < count; i++)
                adverts.NotifyVideoMissed(() => levels++);
        }
    }

    [Fact]
    public void A_listener_that_fails_keeps_nobody_from_the_reward_or_the_next_video()
    {
        using var app = TestApp.New();
        var (adverts, paid) = (LocalAdverts.Current, 0);
        adverts.Ending = VideoEnd.Watched;
        // Opened fails before the reward is due, and AvailabilityChanged would fail when the next
        // video is ready. Neither may stop the payment or the next video.
        adverts.Opened += _ => throw new InvalidOperationException("a failing listener");
        adverts.AvailabilityChanged += () => throw new InvalidOperationException("another one");
        adverts.Rewarded += _ => paid++;
        adverts.ShowRewardedVideo("hole");
        app.Run(3f);
        Assert.Equal((1, true), (paid, adverts.IsRewardedVideoAvailable));
    }
}
