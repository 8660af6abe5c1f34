/*
 * Builds a sheet from a fixed list of facts when Open is called, and closes it on a press of the
 * button or of the shade around the card. The shade is the only state: while it exists, further
 * calls of Open do nothing.
 */
namespace Services;

/// <summary>Says on a sheet what the stand-ins keep, and where.</summary>
public sealed class LocalPrivacyWindow : IPrivacyWindow
{
    static readonly (string Title, string Text)[] s_facts =
    [
        ("Your game", "Progress and purchases are saved on this computer only."),
        ("How you play", "The game notes it in a file beside your progress, and sends it to nobody."),
        ("Adverts", "All of them are made up, and nobody learns which of them you watched."),
    ];

    /// <summary>
    /// Null until the first opening. Close doesn't clear it, so IsOpen asks whether the object
    /// still exists.
    /// </summary>
    SceneObject? _shade;

    public static LocalPrivacyWindow Current => App.Current.State<LocalPrivacyWindow>();

    public bool IsOpen => _shade.Exists();

    public void Open()
    {
        if (IsOpen)
            return;
        (_shade, var card) = SystemLook.BottomCard("privacy", 640);
        SystemLook.Clickable(_shade, Close).PressedScale = 1;
        // Touches on the card aren't meant for what lies behind it.
        SystemLook.Clickable(card, () => { }).PressedScale = 1;
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -36, 622, 52), "Your privacy", 38, SystemLook.Ink, Alignment.Center);
        // The facts start at -112, -244 and -376. The card's height of 640 is fixed and doesn't
        // grow with the list.
        for (var i = 0; i < s_facts.Length; i++)
            AddFact(card, -112 - i * 132, s_facts[i].Title, s_facts[i].Text);
        SystemLook.Button(card, "done", RectTransform.At(Alignment.Lower, 0, 36, 622, 84), "Done", SystemLook.Accent, Color.White, Close);
    }

    static void AddFact(SceneObject card, float top, string title, string text)
    {
        SystemLook.Box(card, "mark", RectTransform.At(Alignment.UpperLeft, 40, top - 10, 8, 100), SystemLook.Accent, 4);
        SystemLook.Label(card, RectTransform.At(Alignment.UpperLeft, 68, top, 594, 42), title, 30, SystemLook.Ink);
        SystemLook.Label(card, RectTransform.At(Alignment.UpperLeft, 68, top - 42, 594, 72), text, 25, SystemLook.Muted, Alignment.UpperLeft);
    }

    /// <summary>
    /// Only controls that Open creates lead here, so the shade has been set by then.
    /// </summary>
    void Close() => SystemScreen.Close(_shade!);
}
