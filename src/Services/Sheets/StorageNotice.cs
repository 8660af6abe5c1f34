namespace Services;

/// <summary>
/// Says in the midst of the game that the disk takes nothing any more, and tries again until it does. Who plays on knows
/// what they risk.
/// </summary>
public sealed class StorageNotice
{
    const float SecondsBetweenTries = 2f;

    readonly App _app = App.Current;
    bool _isTrying;

    public StorageNotice()
    {
        Preferences.Current.Delayed += () => _app.MainThread.Post(Begin);
        Begin();
    }

    /// <summary>Gives what lies over the game until the player, or somebody else, closes it.</summary>
    public static SceneObject Show(string reason)
    {
        var (shade, card) = SystemLook.BottomCard("storage-notice", 478);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -40, 622, 50), "Your game can't be stored", 36, SystemLook.Ink);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -104, 622, 114),
            "Please make room on the disk: then all is stored by itself. Until then, closing the game loses what you do from now on.", 28, SystemLook.Ink);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -228, 622, 104), reason, 24, SystemLook.Muted);
        SystemLook.Button(card, "play-on", RectTransform.At(Alignment.Upper, 0, -356, 622, 88), "Play on", SystemLook.Accent, Color.White, () => SystemScreen.Close(shade));
        return shade;
    }

    void Begin()
    {
        if (!_isTrying && Preferences.Current.Delay is { } reason)
            TryAgain(Show(reason)).Forget();
    }

    async Task TryAgain(SceneObject notice)
    {
        _isTrying = true;
        while (!Preferences.Current.CatchUp())
            await Frames.RealSeconds(SecondsBetweenTries);
        _isTrying = false;
        if (notice.Exists())
            SystemScreen.Close(notice);
    }
}
