/*
 * Brings up store, advert, banner, rating, privacy and error notices by calling the services
 * directly. Back first lays a lobby picture over the whole stage, so that there is something
 * behind them; Store adds it last, and Refusal goes without.
 */
using Services;

namespace Gallery;

/// <summary>What the outside services and the system show above the game.</summary>
static class SystemPage
{
    public static void Store(Stage stage)
    {
        LocalStore.Current.Items = [new("coins", "Purse of coins", 4.99m)];
        // Not awaited, so the page is built while the purchase still waits for the store.
        OpenStore().Forget();
        Back(stage);
    }

    public static void Video(Stage stage)
    {
        Back(stage);
        Publisher.Adverts.ShowRewardedVideo("gallery");
    }

    public static void Banner(Stage stage)
    {
        Back(stage);
        Publisher.Adverts.DisplayBanner();
        App.Current.State<ReminderBanners>();
        // Due at the current time of the app's clock, so there is no delay to wait out.
        Reminders.Current.Schedule(new("Toys and Screws", "Your boxes are empty, and the screws are all still in. Come and play!", App.Current.Clock.UtcNow));
    }

    public static void Rating(Stage stage)
    {
        Back(stage);
        Publisher.Rating.Request();
    }

    public static void Privacy(Stage stage)
    {
        Back(stage);
        Publisher.Privacy.Open();
    }

    public static void Refusal(Stage stage) => RefusedStart.Show("The process cannot access the file 'preferences' because it is being used by another process.");

    public static void FullDisk(Stage stage)
    {
        Back(stage);
        StorageNotice.Show("No space left on device : '/home/zoe/.local/share/game/preferences'");
    }

    static async Task OpenStore()
    {
        // Buy comes only after the store reports ready, and its id must be one of those Store
        // listed.
        await Frames.Until(() => Publisher.Store.IsReady);
        await Publisher.Store.Buy("coins");
    }

    static void Back(Stage stage) => stage.Root.AddChild("back", RectTransform.Filling()).Add<Image>(image => image.Sprite = stage.Sprite("background-lobby"));
}
