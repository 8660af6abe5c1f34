/*
 * Drives the reminder cards and the advert banner frame by frame, and looks for their objects in
 * the scenes.
 */
using Services;

namespace Tests;

public class SheetTests
{
    [Fact]
    public void Reminders_that_are_due_together_are_shown_one_after_the_other()
    {
        using var app = TestApp.New();
        app.State<ReminderBanners>();
        var opened = new List<string>();
        Reminders.Current.Opened += reminder => opened.Add(reminder.Title);
        Reminders.Current.Schedule(new("first", "", app.Clock.UtcNow));
        Reminders.Current.Schedule(new("second", "", app.Clock.UtcNow));
        app.Run(0.5f);
        // The second touch comes before any frame has passed and must not open anything more:
        // three touches give two openings.
        Touch();
        Touch();
        app.Run(1f);
        Touch();
        Assert.Equal(["first", "second"], opened);
        app.Run(1f);
        Assert.Null(app.Scenes.FindObject("reminder"));

        void Touch() => app.Scenes.FindObject("card")!.Get<Button>()!.Click();
    }

    [Fact]
    public void A_banner_that_comes_back_at_once_is_seen()
    {
        using var app = TestApp.New();
        Assert.True(Publisher.Adverts.DisplayBanner());
        app.Step();
        // No frame runs between hiding and showing, so what the hiding leaves to do must not take
        // the new banner away.
        Publisher.Adverts.HideBanner();
        Assert.True(Publisher.Adverts.DisplayBanner());
        app.Step();
        Assert.NotNull(app.Scenes.FindObject("banner"));
    }
}
