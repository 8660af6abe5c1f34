/*
 * Runs a full-screen advert as one awaited call: Play stops the game clock, opens the page, waits
 * for _end, then closes the page and gives the clock its former scale back. Meanwhile OnFrame
 * counts _left down in unscaled time, since scaled time stands still. The countdown alone doesn't
 * end the video: the player has to press the leave button, which gives Watched once the time is up
 * and before that opens a question whose answer may be LeftEarly.
 */
namespace Services;

/// <summary>
/// A full-screen advert that runs for a while. The game stands still behind it. Left early it pays no reward, so the
/// player is asked first.
/// </summary>
sealed class AdvertVideo : Component
{
    /// <summary>
    /// Completed at most once: TrySetResult ignores a second press that lands before the page
    /// closes, where SetResult would throw.
    /// </summary>
    readonly TaskCompletionSource<VideoEnd> _end = new();
    readonly List<SoftBox> _bubbles = [];
    float _seconds;
    float _left;
    bool _isRewarded;
    Text _countdown = null!;
    SoftBox _progress = null!;
    Button _leave = null!;
    SceneObject? _question;

    public static async Task<VideoEnd> Play(float seconds, bool isRewarded)
    {
        var clock = App.Current.Clock;
        var scale = clock.Scale;
        clock.Scale = 0;
        var page = SystemScreen.Open("video", RectTransform.Filling());
        // Set here because OnCreated already needs them: it writes the first countdown text
        // through ShowTimeLeft.
        var video = page.Add<AdvertVideo>(video => (video._seconds, video._left, video._isRewarded) = (seconds, seconds, isRewarded));
        var end = await video._end.Task;
        SystemScreen.Close(page);
        clock.Scale = scale;
        return end;
    }

    protected override void OnCreated()
    {
        var advert = Advert.Next();
        Object.Add<Image>(image => image.Color = advert.Color);
        for (var i = 0; i < 9; i++)
            _bubbles.Add(SystemLook.Box(Object, "bubble", RectTransform.At(0, 0, 90 + i * 34, 90 + i * 34), advert.Accent.WithAlpha(0.1f), 400));
        var sign = SystemLook.Box(Object, "sign", RectTransform.At(0, 150, 240, 240), advert.Accent, 60, 40).Object;
        SystemLook.Label(sign, RectTransform.Filling(), advert.Name[..1], 140, advert.Color, Alignment.Center);
        SystemLook.Label(Object, RectTransform.At(0, -50, 660, 90), advert.Name, 64, Color.White, Alignment.Center);
        SystemLook.Label(Object, RectTransform.At(0, -120, 620, 60), advert.Slogan, 32, Color.White.WithAlpha(0.8f), Alignment.Center);
        AddControls(Object.AddChild("safe", RectTransform.Filling()));
    }

    protected override void OnFrame()
    {
        var now = (float)App.Current.Clock.UnscaledNow;
        for (var i = 0; i < _bubbles.Count; i++)
            _bubbles[i].Rect.AnchoredPosition = new(MathF.Sin(now * 0.3f + i * 1.7f) * 300, MathF.Cos(now * (0.2f + i * 0.02f) + i * 2.3f) * 520);
        // The bubbles above drift on, but the countdown rests while the question is open.
        // Returning at zero also keeps a video of no length from dividing by _seconds.
        if (_left <= 0 || _question.Exists())
            return;
        _left -= App.Current.Clock.UnscaledDelta;
        // With 6 seconds in all and 4.5 left the bar is filled to 0.25; the clamp catches the last
        // step, which can take _left below zero.
        _progress.Rect.AnchorMax = new(Math.Clamp(1 - _left / _seconds, 0, 1), 1);
        ShowTimeLeft();
    }

    void AddControls(SceneObject safe)
    {
        safe.Add<SafeArea>();
        var pill = SystemLook.Box(safe, "countdown", RectTransform.At(Alignment.UpperLeft, 28, -28, 300, 64), new(0, 0, 0, 0.45f), 32).Object;
        _countdown = SystemLook.Label(pill, RectTransform.Filling(20, 4, 20, 4), "", 27, Color.White, Alignment.Center);
        var leave = SystemLook.Box(safe, "leave", RectTransform.At(Alignment.UpperRight, -28, -28, 64, 64), new(0, 0, 0, 0.45f), 32).Object;
        SystemLook.Label(leave, RectTransform.Filling(0, 4, 0, 0), "×", 50, Color.White, Alignment.Center);
        _leave = SystemLook.Clickable(leave, Leave);
        var track = SystemLook.Box(safe, "track", RectTransform.At(Alignment.Lower, 0, 40, 690, 8), Color.White.WithAlpha(0.25f), 4).Object;
        _progress = SystemLook.Box(track, "progress", RectTransform.Filling(), Color.White, 4);
        _progress.Rect.AnchorMax = new(0, 1);
        ShowTimeLeft();
    }

    void ShowTimeLeft()
    {
        // Rounded up, so 0.2 seconds left still reads as 1 and the finished texts wait until _left
        // has reached zero.
        var seconds = (int)MathF.Ceiling(_left);
        _countdown.Value = (_isRewarded, seconds) switch
        {
            (true, > 0) => $"Reward in {seconds}",
            (true, _) => "Reward earned",
            (false, > 0) => $"Close in {seconds}",
            _ => "Advert",
        };
        // Without a reward the button stays hidden until the end, so only a rewarded video can
        // bring up the question.
        _leave.Object.SetActive(_isRewarded || seconds <= 0);
    }

    void Leave()
    {
        if (_left <= 0)
            _end.TrySetResult(VideoEnd.Watched);
        else if (_question.IsMissing())
            Ask();
    }

    /// <summary>
    /// The field is not cleared when the player stays, so Exists and IsMissing have to count a
    /// destroyed object as gone, or the countdown would never resume.
    /// </summary>
    void Ask()
    {
        _question = Object.AddChild("question", RectTransform.Filling());
        _question.Add<Image>(image => image.Color = new(0, 0, 0, 0.6f));
        var card = SystemLook.Box(_question, "card", RectTransform.At(0, 0, 620, 360), Color.White, 36, 30).Object;
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -40, 540, 50), "Leave the video?", 38, SystemLook.Ink, Alignment.Center);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -106, 540, 80), "You only get the reward after the whole video.", 28, SystemLook.Muted, Alignment.Center);
        SystemLook.Button(card, "stay", RectTransform.At(Alignment.LowerRight, -36, 36, 264, 84), "Keep watching", SystemLook.Accent, Color.White, () => _question.Destroy());
        SystemLook.Button(card, "go", RectTransform.At(Alignment.LowerLeft, 36, 36, 264, 84), "Leave", Color.Hex("#F0F2F5"), SystemLook.Ink, () => _end.TrySetResult(VideoEnd.LeftEarly));
    }
}
