/*
 * Shows the popups and chests that ship with the game, using the shipped settings, the installers
 * and the real canvas. The constructor builds the interface first and then a game object with the
 * installers, and steps the app once before a test asks for a service. Find gets services from a
 * named scope, and DataFor makes the data that the popup at an address needs. Most checks then let
 * the app run for a while and look at the views in the scenes.
 */
using Content;
using Game;
using Runtime;
using Services;

namespace Tests;

/// <summary>The popups as they come with the game, on the canvases and services of its scenes.</summary>
public sealed class PackedPopupTests : IDisposable
{
    static readonly RewardModel[] s_rewards = [new("coins", 50), new("booster_limited_hole", 1)];

    readonly App _app;
    readonly List<JournalEntry> _log;

    public PackedPopupTests()
    {
        _app = TestApp.New(out _log);
        // The shipped settings are put in place before the interface and the installers are
        // created.
        _app.SetState(new LocalConfig(LocalConfig.ShippedFolder));
        new Template("interface", StartScenes.Interface()).Copy();
        // The object is put together dormant, with all installers and the canvas on it, and a copy
        // made from it is what the tests use.
        var game = SceneObject.Dormant("game");
        game.Add<ProjectInstaller>();
        game.Add<ClientInstaller>();
        game.Add<LobbyUiInstaller>(installer => installer._rewardViewVariantProvider = RewardWidgets.Variants());
        PopupCanvas.Make().Transform.SetParent(game.Transform, keepWorld: false);
        new Template("game", game).Copy();
        _app.Step();
    }

    public static TheoryData<string> Addresses =>
    [
        "CoreGameplay/reward_screen", "CoreGameplay/shop_reward_screen", "CoreGameplay/WelcomeBackGiftPopup", "CoreGameplay/purchase_method",
        "pass-default/bonus_reward_popup", "decoration-garden/info_popup", "DailyLevelStreak/info-popup",
    ];

    [Theory]
    [MemberData(nameof(Addresses))]
    public void Each_opens_twice_and_closes_by_its_button(string address)
    {
        var (popups, closed) = (Find<IPopupSystem>("PopupSystem"), 0);
        // The second round shows that a popup can be opened again after closing. Single also makes
        // sure that no second view has been left behind.
        for (var i = 1; i <= 2; i++)
        {
            Assert.True(_app.Await(popups.ShowPopup(DataFor(address, () => closed++))));
            _app.Run(1f);
            var view = _app.Scenes.FindAll<PopupView>().Single();
            // A chest is opened first.
            for (var tap = 0; tap < 2 && popups.IsAnyPopupOpen(); tap++)
            {
                (view._closeButton ?? view.Object.GetAllInChildren<Button>().Last()).Click();
                _app.Run(2f);
            }
            // The callback has run once for each opening, no more.
            Assert.Equal((i, false), (closed, view.Object.IsActive));
        }
        Assert.DoesNotContain(_log, entry => entry.Level != JournalLevel.Info);
    }

    [Fact]
    public void One_that_waits_below_another_from_its_first_time_on_is_whole_when_its_turn_comes()
    {
        const string Above = "CoreGameplay/shop_reward_screen", Below = "CoreGameplay/purchase_method";
        var (popups, closed) = (Find<IPopupSystem>("PopupSystem"), 0);
        // The priority of 1 keeps this popup above the next one, which is asked for without a
        // priority and has to wait.
        Assert.True(_app.Await(popups.ShowPopup(DataFor(Above, static () => { }), priority: 1)));
        _app.Run(2f);
        Assert.True(_app.Await(popups.ShowPopup(DataFor(Below, () => closed++))));
        _app.Step();
        Assert.IsType<RewardsPopup>(_app.Scenes.FindAll<PopupView>().Single());
        // The two seconds have let the sound of the first popup end, so the sound heard later
        // belongs to the second.
        Assert.False(IsPopupHeard());
        popups.ClosePopupByType(Above);
        // The waiting popup is given two steps to come up and start its sound.
        _app.Step();
        _app.Step();
        Assert.True(IsPopupHeard());
        _app.Run(1f);
        Assert.IsType<PurchasePreferencePopup>(_app.Scenes.FindAll<PopupView>().Single())._closeButton!.Click();
        _app.Run(1f);
        Assert.Equal((1, false), (closed, popups.IsAnyPopupOpen()));
        Assert.DoesNotContain(_log, entry => entry.Level != JournalLevel.Info);

        bool IsPopupHeard() => _app.Scenes.FindAll<AudioSource>().Exists(static source => source.IsPlaying && source.Clip!.Name == "popup");
    }

    [Fact]
    public void A_chest_tells_what_is_in_it_for_some_seconds()
    {
        var chests = new[] { "wood", "gold" }.Select(kind => _app.Content.Load<Template>($"CoreGameplay/chest_{kind}")!.Copy(UIRoot2d.Instance!.GetLayer(UILayer.MidLayer)).Get<MilestoneChestView>()!).ToArray();
        foreach (var chest in chests)
            chest.Load(ERewardState.Claimable, s_rewards, Find<IChestTooltipController>("LobbyUI"), 20);
        _app.Step();
        // Both before the first tooltip is there.
        foreach (var chest in chests)
            chest._button!.Click();
        _app.Run(1f);
        // Both chests were clicked before a tooltip existed, yet there must be just one, and it
        // belongs to the chest clicked last. The limited booster is shown as a time, the coins as
        // a number.
        var tooltip = _app.Scenes.FindAll<ChestTooltipView>().Single();
        Assert.True(tooltip.Transform.IsBelow(chests[1].Transform));
        Assert.Equal(["x50", "+", "1h 0m"], tooltip._rewardHolder!.Object.GetAllInChildren<Text>().Select(text => text.Value));
        // Five seconds after the clicks the tooltip is gone by itself.
        _app.Run(4f);
        Assert.False(tooltip.Object.IsActive);
    }

    public void Dispose() => _app.Dispose();

    /// <summary>
    /// Addresses without a case of their own get rewards data. The callback drops the id it
    /// receives, as the tests merely count closings.
    /// </summary>
    static PopupData DataFor(string address, Action closed) => address switch
    {
        "CoreGameplay/purchase_method" => new PurchasePreferencePopupData(address, _ => closed(), null, "$1", Find<IPurchaseFlowPreferenceController>("Project"), s_rewards, "shop"),
        "pass-default/bonus_reward_popup" => new BonusBankRewardScreenPopupData(address, _ => closed(), 640, "lobby"),
        "decoration-garden/info_popup" => new InfoWithTokenPopupData(address, _ => closed(), "CoreGameplay/gold_icon"),
        _ => new RewardsPopupData(address, _ => closed(), s_rewards, Find<RewardViewFactory>("LobbyUI"), Find<AToBAggregator>("Client")),
    };

    static T Find<T>(string scope) where T : class
    {
        // A service missing from its scope fails the test here, not later as a null.
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<T>(scope, out var service));
        return service;
    }
}
