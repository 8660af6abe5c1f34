using Content;
using Content.Decoration;
using Game;

namespace Gallery;

/// <summary>The event in which players furnish a garden: the garden alone, and its windows in the running game.</summary>
static class DecorationPage
{
    /// <summary>With all that can be built.</summary>
    public static void Garden(Stage stage)
    {
        stage.Root.AddBackground("background-sky");
        var garden = SceneObject.Dormant("garden", new Transform { _position = new(0, -40, -RoomWindow.Nearness * RoomWindow.Scale), _rotation = RoomWindow.View, _scale = new(RoomWindow.Scale) });
        var (_, slots) = garden.AddIsland();
        foreach (var (slot, place) in slots.Zip(SkyGarden.Things))
            place.Make().AddTo(slot.Object);
        new Template("garden", garden).Copy(stage.Root.Transform).SetLayers(stage.Root.Layer);
    }

    /// <summary>The room with so many things, and one more that can be paid.</summary>
    public static Action<Stage> Room(int built) => stage =>
    {
        Preferences.Current.Delete("decorative_event_user_data");
        Preferences.Current.Delete("reward_registry");
        Begin(12)(stage);
        StartPage.CloseWindows(stage);
        var manager = StartPage.Find<DecorationEventManager>();
        foreach (var item in manager.Tiers.SelectMany(static tier => tier.Items).Take(built))
        {
            manager.GrantTokens(item.Price);
            manager.TryBuyDecoration(item.ItemId);
        }
        while (manager.ClaimReward() != null)
        {
        }
        manager.GrantTokens(8);
        stage.App.Run(2f);
        StartPage.Find<BadgesController>().GetBadgeData($"{manager.ThemeId}/badge")!.Clicked!();
        stage.App.Run(1f);
    };

    /// <summary>A level with hidden tokens, or how it ends.</summary>
    public static Action<Stage> Level(bool? isWon = null) => stage =>
    {
        Begin(12)(stage);
        StartPage.Find<BankManager>().SetOpened();
        StartPage.EnterLevel(stage);
        stage.App.Run(2f);
        if (isWon is { } end)
            StartPage.Find<ILevelManager>().Over(end);
    };

    static Action<Stage> Begin(int level) => stage =>
    {
        Preferences.Current.SetText("RateUS.rating", """{"hasRated": true}""");
        Preferences.Current.SetInt("SystemTimeProvider_SecondsOffset", 9 * 86_400);
        StartPage.Game(level)(stage);
    };
}
