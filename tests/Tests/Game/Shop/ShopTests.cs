/*
 * Runs the shop's manager in a lobby of bare places and checks its button, its dot, its scroll
 * position and the change from one layout to another. A test that needs other settings puts them
 * into LocalConfig first, then calls Begin, which hands the manager the lobby and the dot and
 * waits for its start. Only then can the shop be opened, and time moves on through TestPlayer.
 */
using Autofac;
using Content;
using Game;
using Kit;
using Newtonsoft.Json.Linq;
using Runtime;
using Services;

namespace Tests;

/// <summary>The shop as it ships, in a lobby that has nothing but its places.</summary>
public sealed class ShopTests : IDisposable
{
    const string Settings = "qvoShopProperties";

    readonly TestPlayer _player = new();
    readonly SceneObject _dot = new("dot");
    readonly GameplayContext _level = new();
    readonly LobbyCanvas _lobby;

    public ShopTests()
    {
        App.Current.SetState(new LocalConfig());
        new Template("interface", StartScenes.Interface()).Copy();
        var screen = UIRoot2d.Instance!.GetLayer(UILayer.MidLayer).Object;
        // Four places share one object, so a widget put in any of them ends up there; the shop has
        // a canvas of its own.
        _lobby = SceneObject.Dormant("lobby").Add<LobbyCanvas>(lobby =>
        {
            lobby._topLeft = lobby._middleLeft = lobby._offerParent = lobby._shopWidgetParent = screen.AddChild("place", RectTransform.Filling()).Transform;
            lobby._shopSheet = screen.AddChild("shop", RectTransform.Filling()).Add<Canvas>();
        });
    }

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// Empty settings stand in the file at the start, so neither button nor dot shows. Once the
    /// file is deleted, the running manager has to pick up usable settings within three seconds,
    /// without a second Begin.
    /// </summary>
    [Fact]
    public void A_shop_whose_settings_come_late_has_its_button_and_its_dot_all_the_same()
    {
        File.WriteAllText(LocalConfig.OwnFile, $$"""{"{{Settings}}": ""}""");
        Begin();
        Assert.Equal((false, false), (_lobby.ShopWidgetParent.Object.IsActive, _dot.IsActive));

        File.Delete(LocalConfig.OwnFile);
        _player.Run(3f);

        Assert.Equal((true, true), (_lobby.ShopWidgetParent.Object.IsActive, _dot.IsActive));
        Assert.NotNull(_lobby.ShopWidgetParent.Object.GetInChildren<ShopWidgetView>());
    }

    [Fact]
    public void The_dot_goes_when_the_player_has_seen_what_is_free_and_only_the_shop_is_reported()
    {
        var shop = JObject.Parse(LocalConfig.Current.GetConfigValue(Settings, "")!);
        shop["events"]![0]!["indicatorLogicType"] = "seen";
        LocalConfig.Current.Set(Settings, shop.ToString());
        var seen = new List<object?>();
        LocalAnalytics.Current.Recorded += (name, report) =>
        {
            if (name == "screen_view")
                seen.Add($"{report["source"]} after {report["previous_screen"]}");
        };
        var manager = Begin();
        _player.Run(3f);
        Assert.True(_dot.IsActive);

        // Makes the level the previous screen, which the report then names as main_level.
        _level.FireLevelStart();
        manager.OpenShop(ETriggeredBy.WidgetClick);
        _player.Run(4f);

        Assert.False(_dot.IsActive);
        Assert.Equal(["Shop after main_level"], seen);
    }

    [Fact]
    public void The_shop_opens_at_its_top_wherever_it_was_left()
    {
        var manager = Begin();
        manager.OpenShop(ETriggeredBy.WidgetClick);
        _player.Run(3f);
        var page = App.Current.Scenes.FindAll<ShopWindowView>().Single()._page!;
        // 1 is the top of the page and 0 its bottom. The same page object is checked after
        // reopening, so the old position could have stayed.
        Assert.Equal(1, page.VerticalPosition, 0.01f);
        page.VerticalPosition = 0;
        manager.CloseShop();
        _player.Run(2f);

        manager.OpenShop(ETriggeredBy.WidgetClick);
        _player.Run(2f);
        Assert.Equal(1, page.VerticalPosition, 0.01f);
    }

    [Fact]
    public void Another_layout_takes_the_place_of_one_that_ends()
    {
        var shop = JObject.Parse(LocalConfig.Current.GetConfigValue(Settings, "")!);
        // The copy is edited apart from the original and put in front of it, so it wins for its
        // one hour. After two hours the shop must have closed by itself and open again with the
        // layout "shop".
        var brief = shop["events"]![0]!.DeepClone();
        (brief["base"]!["id"], brief["base"]!["endTime"]) = ("brief", $"{TestApp.Start.AddHours(1):yyyy-MM-ddTHH:mm:ssZ}");
        ((JArray)shop["events"]!).Insert(0, brief);
        LocalConfig.Current.Set(Settings, shop.ToString());
        var manager = Begin();
        Assert.Equal("brief", Open());

        _player.Wait(TimeSpan.FromHours(2));
        _player.Run(3f);

        Assert.False(manager.IsShopOpen);
        Assert.Equal("shop", Open());

        string Open()
        {
            manager.OpenShop(ETriggeredBy.DeveloperApi);
            _player.Run(3f);
            var window = App.Current.Scenes.FindAll<ShopWindowView>().Single();
            // Below the lobby's tabs, which lead back.
            Assert.Equal((_lobby.ShopParent, false, true), (window.Transform.Parent, window._closeButton!.Object.IsActive, _dot.IsActive));
            return window.Model!.ID;
        }
    }

    [Fact]
    public void A_scene_answers_the_reason_for_which_the_shop_opens()
    {
        var manager = Begin();
        var services = new ContainerBuilder();
        // Externally owned, so disposing the container leaves the manager alone.
        services.RegisterInstance(manager).ExternallyOwned();
        ScopeRegistry.Instance.RegisterScope(VireoInstaller.SCOPE_NAME, services.Build());
        var scene = SceneObject.Dormant("scene");
        scene.Add<ShopTriggered>(part =>
        {
            // Both signs start inactive, and the opening may switch on only the one for its own
            // reason. The copied scene is checked, so the calls must reach the copied signs.
            foreach (var reason in new[] { ETriggeredBy.WidgetClick, ETriggeredBy.DeveloperApi })
            {
                var sign = SceneObject.Dormant($"{reason}");
                sign.Transform.SetParent(scene.Transform, keepWorld: false);
                sign.SetActive(false);
                part._onShopTriggeredBy[reason] = new() { _calls = { new() { Target = sign, Method = nameof(SceneObject.SetActive), Argument = true } } };
            }
        });
        scene = new Template("scene", scene).Copy();
        scene.SetActive(true);

        manager.OpenShop(ETriggeredBy.DeveloperApi);
        _player.Run(3f);

        Assert.Equal("DeveloperApi", Assert.Single(scene.Transform.Children, static sign => sign.Object.IsActiveSelf).Name);
    }

    /// <summary>
    /// SetupShop comes before the start, so the manager already has the dot when it begins. The
    /// start is a task that needs frames to run, hence RunUntil.
    /// </summary>
    QRVVireoManager Begin()
    {
        var manager = new QRVVireoManager(null!, _lobby, new PurchaseFlowPreferenceController(), null!, _level);
        manager.SetupShop(_dot);
        KitRewards.Register(QuorvinVireo.Api);
        var start = manager.Begin();
        Assert.True(App.Current.RunUntil(() => start.IsCompleted));
        return manager;
    }
}
