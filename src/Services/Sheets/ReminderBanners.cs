/*
 * Queues reminders as they come due and shows each on a card that slides in from above. The first
 * one in an empty queue starts a loop, which ends when the queue is empty again. Each card stays
 * until it is tapped or its time is over, then slides out and gives its place to the next.
 */
namespace Services;

/// <summary>Shows due reminders at the top of the screen, one after the other. A tap opens one.</summary>
public sealed class ReminderBanners
{
    const float Height = 132f;
    const float SecondsShown = 6f;

    readonly Queue<Reminder> _waiting = [];
    TaskCompletionSource? _touched;

    public ReminderBanners() => Reminders.Current.Showing += Show;

    void Show(Reminder reminder)
    {
        _waiting.Enqueue(reminder);
        // The reminder on show stays in the queue until its card is gone. So a count of 1 means
        // that no loop is running, and a larger one that the running loop will come to this
        // reminder.
        if (_waiting.Count == 1)
            ShowWaiting().Forget();
    }

    async Task ShowWaiting()
    {
        while (_waiting.TryPeek(out var reminder))
        {
            await ShowOne(reminder);
            _waiting.Dequeue();
        }
    }

    async Task ShowOne(Reminder reminder)
    {
        var safe = SystemScreen.Open("reminder", RectTransform.Filling());
        safe.Add<SafeArea>();
        // Starts 172 units above its anchor, out of sight, and slides down to 20 below it.
        var card = SystemLook.Box(safe, "card", RectTransform.At(Alignment.Upper, 0, Height + 40, 702, Height), Color.White, 28, 24);
        SystemLook.Box(card.Object, "sign", RectTransform.At(Alignment.Left, 24, 0, 84, 84), SystemLook.Accent, 20);
        SystemLook.Label(card.Object, RectTransform.At(Alignment.Left, 24, 0, 84, 84), "!", 50, Color.White, Alignment.Center);
        SystemLook.Label(card.Object, RectTransform.At(Alignment.UpperLeft, 130, -20, 540, 42), reminder.Title, 30, SystemLook.Ink);
        SystemLook.Label(card.Object, RectTransform.At(Alignment.UpperLeft, 130, -62, 540, 54), reminder.Text, 25, SystemLook.Muted);
        _touched = new();
        SystemLook.Clickable(card.Object, () =>
        {
            // Only the first tap succeeds, so a double tap opens the reminder once. The same
            // result ends the wait below.
            if (_touched.TrySetResult())
                Reminders.Current.Open(reminder);
        });
        _ = card.Rect.SlideTo(new(0, -20), 0.35f).Eased(Ease.OutCubic).Unscaled();
        // After a tap Seen runs on by itself, but nobody waits for it any more.
        await Task.WhenAny(_touched.Task, Seen());
        await card.Rect.SlideTo(new(0, Height + 40), 0.25f).Eased(Ease.InCubic).Unscaled();
        SystemScreen.Close(safe);
    }

    // Players who are in another program find it when they come back.
    static async Task Seen()
    {
        await Frames.Until(static () => App.Current.HasFocus);
        await Frames.RealSeconds(SecondsShown);
    }
}
