/*
 * Blocks the writing of preferences, then follows the notice, the closed shop and the recovery.
 */
using Services;

namespace Tests;

public class StorageNoticeTests
{
    [Fact]
    public void Players_hear_that_the_disk_is_full_and_all_is_stored_once_there_is_room()
    {
        using var app = TestApp.New();
        app.State<StorageNotice>();
        LocalStore.Current.Items = [new("coins", "Coins", 1.99m)];
        LocalStore.Current.Answer = PurchaseFailure.None;
        Assert.True(app.RunUntil(static () => LocalStore.Current.IsReady));
        Assert.Null(FindNotice());

        // What has grown as long as this is written anew.
        var obstacle = Directory.CreateDirectory(Path.Combine(app.Options.DataFolder, "preferences.fresh"));
        // The last digit differs each time, so that each round is a change to be stored. The
        // folder called preferences.fresh stands in the way of it.
        for (var i = 0; i < 5; i++)
            Preferences.Current.SetText("game", new string('x', 600_000) + i);
        app.Run(5f);
        Assert.NotNull(FindNotice());
        // The answer None would let the purchase through; it is refused because nothing can be
        // stored.
        Assert.Equal(PurchaseFailure.PurchasingUnavailable, app.Await(LocalStore.Current.Buy("coins")).Failure);
        app.Scenes.FindObject("play-on")!.Get<Button>()!.Click();
        app.Run(5f);
        // The obstacle is still there: once dismissed, the notice stays away.
        Assert.Null(FindNotice());

        obstacle.Delete();
        app.Run(5f);
        Assert.True(Preferences.Current.Flush());
        Assert.True(app.Await(LocalStore.Current.Buy("coins")).IsPurchased);
    }

    static SceneObject? FindNotice() => App.Current.Scenes.FindObject("storage-notice");
}
