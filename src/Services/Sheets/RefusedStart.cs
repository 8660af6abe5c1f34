namespace Services;

/// <summary>
/// Stands in the window instead of a game that could keep nothing, and says why. A second copy of the program is such a game:
/// it would give again what the first one has given.
/// </summary>
public static class RefusedStart
{
    public static void Show(string reason)
    {
        var (_, card) = SystemLook.BottomCard("refused-start", 440);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -40, 622, 50), "The game can't begin", 36, SystemLook.Ink);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -104, 622, 76), "What you do couldn't be stored. Is the game open already, or the disk full?", 28, SystemLook.Ink);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -190, 622, 104), reason, 24, SystemLook.Muted);
        SystemLook.Button(card, "close", RectTransform.At(Alignment.Upper, 0, -318, 622, 88), "Close", SystemLook.Accent, Color.White, App.Current.Quit);
    }
}
