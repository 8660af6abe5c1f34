/*
 * Checks when rewarded videos, interstitials and banners may appear and what they give the player.
 * The tests of video limits put a JSON setting into LocalConfig, build the services with the two
 * installers and then call Begin on the limits, in that order. After that they click buttons or
 * report rewards and advance the app's time. LocalAdverts.Current is shared by the buttons, the
 * music and the banner, and its Ending decides how the next video finishes.
 */
using System.Globalization;
using Bench;
using Game;
using Runtime;
using Services;

namespace Tests;

public class AdvertTests
{
    const string Hole = "Prop_Hole_Reward";

    [Fact]
    public void A_place_offers_its_videos_again_after_some_time()
    {
        using var app = TestApp.New();
        // Two dollar signs make double braces the places to fill in, so the single braces of the
        // JSON stand as they are.
        LocalConfig.Current.Set("rv_caps", $$"""
            {"rvCapDatas":[
            {"enabled":true,"rv_name":"{{Hole}}","limit_type":"timed","limit_timed":0.5,"limit":2,"min_level":1},
            {"enabled":true,"rv_name":"Unlock_Box_Reward","limit":3},
            {"enabled":false,"rv_name":"Prop_Clean_Reward","limit_type":"level","limit":1}]}
            """);
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("level").Add<GameplayInstaller>();
        var caps = RVCapMgr.Instance;
        caps.Begin();
        // The two enabled places allow 2 and 3 videos, 5 together. The disabled one is missing
        // from the sum and the list, and a reward for it is refused.
        Assert.Equal(5, caps.GetCurrentLevelTotalRVCaps(out var limits));
        Assert.Equal([Hole, "Unlock_Box_Reward"], limits.Keys);
        Assert.False(caps.OnRVRewarded("Prop_Clean_Reward"));

        Assert.False(caps.CheckRVLimited(Hole, out _, out _, out _, out _));
        Assert.True(caps.OnRVRewarded(Hole));
        app.Run(600f, 60f);
        Assert.True(caps.OnRVRewarded(Hole));
        Assert.True(caps.CheckRVLimited(Hole, out _, out var count, out var seconds, out _));
        // The period of 0.5 is half an hour, 1800 seconds, and runs from the first video, not the
        // last: 600 have gone by, so 1200 are left.
        Assert.Equal((2, 1200), (count, seconds));
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromDays(-30));
        // Setting the clock back by thirty days must not lock the place for a month. The wait
        // becomes one full period, 1800 seconds, and no longer than that.
        Assert.True(caps.CheckRVLimited(Hole, out _, out _, out seconds, out _));
        Assert.Equal(1800, seconds);
        app.Run(1800f, 60f);
        Assert.False(caps.CheckRVLimited(Hole, out _, out count, out _, out _));
        Assert.Equal(0, count);
    }

    [Fact]
    public void A_video_button_pays_for_whole_videos_once_it_has_a_place()
    {
        using var app = TestApp.New();
        var (adverts, rewards) = (LocalAdverts.Current, 0);
        adverts.Ending = VideoEnd.Watched;
        var button = new SceneObject("button", new RectTransform()).Add<IAPRVButton>();
        button.AddListener(() => rewards++);
        // Without a placement name the click must pay nothing, although a video would be watched
        // to its end.
        button.Click();
        Assert.Equal(0, rewards);
        button.PlacementName = Hole;
        button.Click();
        // The reward arrives within the click itself, while the button stays locked until the app
        // has run on.
        Assert.Equal((1, false), (rewards, button.Interactable));
        app.Run(3f);
        adverts.Ending = VideoEnd.LeftEarly;
        button.Click();
        Assert.Equal(1, rewards);
    }

    [Fact]
    public void A_video_pays_once_whoever_fails_at_its_end()
    {
        using var app = TestApp.New();
        LocalAdverts.Current.Ending = VideoEnd.Watched;
        // Both listeners throw at each video's end. The player's reward must come all the same,
        // once per video, and the second round shows that the first failure did not leave the
        // button stuck.
        LocalAdverts.Current.Rewarded += _ => throw new InvalidOperationException("broken report");
        LocalAdverts.Current.Closed += _ => throw new InvalidOperationException("broken window");
        var rewards = 0;
        var button = new SceneObject("button", new RectTransform()).Add<IAPRVButton>(b => b._placement = Hole);
        button.AddListener(() => rewards++);
        for (var videos = 1; videos <= 2; videos++)
        {
            button.Click();
            Assert.Equal(videos, rewards);
            app.Run(3f);
        }
    }

    [Fact]
    public void The_music_leaves_the_speakers_to_a_video_but_plays_on_beside_a_banner()
    {
        using var app = TestApp.New();
        new SceneObject("receiver").Add<QuorvinAnalysis>();
        // 441000 samples at 44100 a second last ten seconds, so a position near one second cannot
        // stem from a second round of the loop.
        SoundMgr.Instance.PlayBackgroundMusic(isLoop: true, AudioClip.Of("bg", 44100, 1, new short[441000]));
        var music = SoundMgr.Instance.Object.Get<AudioSource>()!;
        var heard = new List<bool>();
        var adverts = LocalAdverts.Current;
        adverts.Ending = VideoEnd.Watched;
        // Notes whether the music could be heard at the moment an advert opened: true for the
        // banner, false for the video.
        adverts.Opened += _ => heard.Add(!music.IsMuted);
        app.Run(1f);

        adverts.DisplayBanner();
        adverts.HideBanner();
        Assert.Equal(1f, music.Time, 0.1f);
        adverts.ShowRewardedVideo(Hole);
        Assert.Equal([true, false], heard);
        // The video is already over when the call returns. The music is no longer muted but starts
        // again from volume 0 and is back at 1 within the three seconds that follow.
        Assert.Equal((false, true, 0f), (music.IsMuted, music.IsPlaying, music.Volume));
        app.Run(3f);
        Assert.Equal(1f, music.Volume);

        // The player's own choice outlasts a video: its end must not turn the music on again.
        SoundMgr.Instance.TurnBgAudio(muted: true);
        adverts.ShowRewardedVideo(Hole);
        Assert.True(music.IsMuted);
    }

    [Fact]
    public void A_video_button_locks_when_its_place_has_offered_all_its_videos()
    {
        using var app = TestApp.New();
        LocalConfig.Current.Set("rv_caps", $$"""{"rvCapDatas":[{"enabled":true,"rv_name":"{{Hole}}","limit_type":"level","limit_level":1,"limit":2}]}""");
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("level").Add<GameplayInstaller>();
        RVCapMgr.Instance.Begin();
        LocalAdverts.Current.Ending = VideoEnd.Watched;
        var button = new SceneObject("button", new RectTransform()).Add<IAPRVButton>(b => b._placement = Hole);

        // With a limit of 2 the button comes back after the first video and stays locked after the
        // second, however long the app runs on.
        foreach (var canGoOn in new[] { true, false })
        {
            button.Click();
            app.Run(3f);
            Assert.Equal(canGoOn, button.Interactable);
        }
        // The count is read from the level's scope, where both videos must have been noted.
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME, out var blackboard));
        Assert.Equal(2, blackboard.RvWatch);
    }

    /// <summary>
    /// The player stands at level 10, so a period of 2 levels leads to 12, and a period of 1 is
    /// told as the next level. 2.086 hours are 2 hours, 5 minutes and some seconds, told as 02:05.
    /// 0.0165 hours are less than a minute and must read 00:01, not 00:00.
    /// </summary>
    [Theory]
    [InlineData("level", 2, "Available Level 12")]
    [InlineData("level", 1, "Available Next level")]
    [InlineData("timed", 2.086, "Available In 02:05")]
    [InlineData("timed", 0.0165, "Available In 00:01")]
    public void A_video_button_tells_how_many_videos_are_left_and_when_there_are_new_ones(string kind, double period, string wait)
    {
        using var app = TestApp.New();
        // The number goes into JSON, where a culture that writes a decimal comma would break the
        // setting.
        var length = period.ToString(CultureInfo.InvariantCulture);
        LocalConfig.Current.Set("rv_caps", $$"""{"rvCapDatas":[{"enabled":true,"rv_name":"{{Hole}}","limit_type":"{{kind}}","limit_{{kind}}":{{length}},"limit":2}]}""");
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("level").Add<GameplayInstaller>();
        GameData.Instance.SetCurId(10, saveToCloud: false);
        RVCapMgr.Instance.Begin();
        LocalAdverts.Current.Ending = VideoEnd.Watched;
        var button = new SceneObject("button", new RectTransform()).Add<IAPRVButton>(b =>
        {
            (b._placement, b._objNormal, b._objLevel, b._objTime) = (Hole, Part("normal"), Part("left"), Part("wait"));
            (b._lblLevel, b._lblTime, b._lblTimeTip) = (b._objLevel.Add<Text>(), b._objTime.Add<Text>(), Part("tip").Add<Text>());
        });
        button.Click();
        app.Run(3f);
        // After one of two videos the count is in sight and the wait hidden; the second click
        // swaps them.
        Assert.Equal((true, "1/2", false), (button._objLevel!.IsActive, button._lblLevel!.Value, button._objTime!.IsActive));
        button.Click();
        Assert.Equal((false, true, wait), (button._objLevel.IsActive, button._objTime.IsActive, $"{button._lblTimeTip!.Value} {button._lblTime!.Value}"));

        static SceneObject Part(string name) => new(name, new RectTransform());
    }

    [Fact]
    public void A_button_can_refuse_its_video_and_is_told_once_of_each_change()
    {
        using var app = TestApp.New();
        var button = new SceneObject("button", new RectTransform()).Add<RefusingButton>(b => b._placement = Hole);
        // What the button was told while it was being set up does not count here.
        button.Told = 0;
        button.Click();
        // The refused click used up no video, so one is still on offer. Taking it away next is the
        // single change the button may hear of.
        Assert.True(LocalAdverts.Current.IsRewardedVideoAvailable);
        LocalAdverts.Current.HasVideos = false;
        Assert.Equal((1, false), (button.Told, button.Interactable));
    }

    [Fact]
    public void A_membership_grows_with_each_purchase_and_saves_its_videos_anew_every_day()
    {
        using var app = TestApp.New();
        LocalConfig.Current.Set("noads_vip", """{"minActiveLevel":1,"rvCapPerDay":5,"amountOfDays":3}""");
        // A listener that fails at each change of membership must not keep a purchase from being
        // booked.
        CrossCtxEvtManager.AddEvtListener(CrossConst.NOADS_VIP_CHANGED, _ => throw new InvalidOperationException("broken window"));
        var adverts = New();
        Assert.Equal((false, 0), (adverts.CheckIsNoAdsVIP(), adverts.GetVIPLeftRVSkipCount()));
        adverts.OnNoAdsVIPReward();
        adverts.OnNoAdsVIPReward();
        adverts.OnNoAdsRVSkipped(ELevelMode.kNormal, 1);
        Assert.Equal(4, adverts.GetVIPLeftRVSkipCount());

        // A second manager stands for a restart: it knows of the skipped video only through what
        // the first one saved.
        var restarted = New();
        Assert.Equal(4, restarted.GetVIPLeftRVSkipCount());
        Pass(5);
        Assert.Equal((true, 5), (restarted.CheckIsNoAdsVIP(), restarted.GetVIPLeftRVSkipCount()));
        // Two purchases of three days add up to six. Five have gone by, which leaves 24 hours, and
        // two days more leave 0 rather than a negative number. The daily videos are back at 5
        // because a new day has begun.
        restarted.CalculateNoAdsVIPDeadline(out var hours, out _, out _);
        Pass(2);
        restarted.CalculateNoAdsVIPDeadline(out var hoursAfter, out _, out _);
        Assert.Equal((false, 24, 0), (restarted.CheckIsNoAdsVIP(), hours, hoursAfter));

        void Pass(int days) => ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromDays(days));

        static GameAdManager New()
        {
            var manager = new GameAdManager(new SystemTimeProvider(new PrefsManager()), new(), new());
            manager.Begin();
            return manager;
        }
    }

    [Theory]
    [InlineData("member")]
    [InlineData("bought the adverts off on another device")]
    public void The_banner_stands_in_levels_only_and_not_for_those_who_paid(string payment)
    {
        using var game = new RunningGame();
        GameABTestMgr.Instance!.SetABGroup(EABGroup.B);
        game.GoTo(5);
        // Shows that this game would have a banner in a level. Without it the last check would
        // hold for a game that shows none to anybody.
        Assert.True(LocalAdverts.Current.IsBannerShown);
        game.Levels.Over(true);
        game.AwaitLobby();
        Assert.False(LocalAdverts.Current.IsBannerShown);

        // There are two ways to have paid: a membership gained now, or a product that the shop
        // reports as bought earlier, hence not new.
        if (payment == "member")
            Holdings.Adverts.OnNoAdsVIPReward();
        else
            GameIAPMgr.Instance.AddPurchasedProduct(GameIAPMgr.NoAdsId, isNew: false);
        game.AwaitBoard();
        Assert.False(LocalAdverts.Current.IsBannerShown);
        Assert.Empty(game.Faults);
    }

    /// <summary>
    /// With a step of 2 adverts come at level 3 and every second level after it. With a step of 0
    /// the 15 seconds decide: each level takes 6, so after level 3 only 12 have passed at level 5,
    /// but 18 at level 6.
    /// </summary>
    [Theory]
    [InlineData(2, "3 5 7")]
    [InlineData(0, "3 6")]
    public void Adverts_come_by_levels_or_by_time_and_whoever_waits_goes_on(int step, string shownAt)
    {
        using var app = TestApp.New();
        var sdk = new SceneObject("back end").Add<LoadedAdverts>();
        var adverts = new SceneObject("adverts").Add<AdManager>(a => (a._adSdk, a._startLv, a._interstitialNum, a._interstitialTime) = (sdk, 3, step, 15f));
        var (shown, goneOn) = (new List<int>(), 0);
        for (var level = 1; level <= 7; level++)
        {
            // The callback must come for each of the seven levels, with an empty name where no
            // advert was shown. A caller that waits for it would hang otherwise.
            adverts.ShowInterstitialAdByLimit(name =>
            {
                goneOn++;
                if (name != "")
                    shown.Add(level);
            }, level, "level");
            app.Run(6f);
        }
        Assert.Equal((shownAt, 7), (string.Join(' ', shown), goneOn));
    }

    sealed class LoadedAdverts : AdSdk
    {
        public override bool InterstitialIsLoaded(string tag) => true;
        public override void ShowInterstitialAd(Action<string>? closed, string tag) => closed?.Invoke("advert");
    }

    sealed class RefusingButton : RewardedVideoButton
    {
        public int Told { get; set; }

        /// <summary>
        /// Turns down each click before a video is shown.
        /// </summary>
        protected override bool CheckAdClicked() => false;
        protected override void OnInteractableChanged() => Told++;

        /// <summary>
        /// Enabling runs twice, so a button that listened twice for changes would be told twice and
        /// Told would be 2.
        /// </summary>
        protected override void OnEnabled()
        {
            base.OnEnabled();
            base.OnEnabled();
        }
    }
}
