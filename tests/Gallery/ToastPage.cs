/*
 * Shows a toast over a lobby background as soon as the page is built, and another at each press of
 * Next.
 */
using Content;
using Game;

namespace Gallery;

/// <summary>A short message over a scene; every tap on the button shows the next one.</summary>
static class ToastPage
{
    static readonly string[] s_messages =
    [
        "Not enough screw boxes",
        "No internet connection. Please check your network and try again.",
        "Not now",
    ];

    public static void Build(Stage stage)
    {
        var background = stage.Root.AddChild("background", RectTransform.Filling()).Add<Image>(i => i._sprite = stage.Sprite("background-lobby"));
        background.Object.Add<AspectFitter>(f => (f._fit, f._aspect) = (AspectFit.CoversParent, background.SpriteSize.X / background.SpriteSize.Y));
        // Captured by Show, so the count lasts as long as the button does.
        var shown = 0;
        stage.Root.AddSpot(0, -400).AddButton("Next").Clicked.Add(Show);
        Show();

        // The remainder wraps the count: with three messages the indices run 0, 1, 2, 0.
        void Show() => UIUtility.ShowToast(s_messages[shown++ % s_messages.Length]);
    }
}
