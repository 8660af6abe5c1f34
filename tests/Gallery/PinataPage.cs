using Content;
using Content.Chase;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The chase event's pinatas and windows.</summary>
static class PinataPage
{
    /// <summary>One after the other: a tap breaks it.</summary>
    public static void Figures(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("pinatas");
        window.AddBackdrop();
        window.AddPinatas();
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        Hang(shown, shown.GetAllInChildren<AniWrapper>(includeInactive: true).ToArray(), 0);
    });

    static void Hang(SceneObject window, AniWrapper[] pinatas, int index)
    {
        var pinata = pinatas[index % pinatas.Length];
        pinata.Object.SetActive(true);
        pinata.Play(PinataFigure.ENTER);
        var button = window.Find("backdrop")!.GetOrAdd<Button>();
        button.Clicked.RemoveAll();
        button.Clicked.Add(() => pinata.Play(PinataFigure.OPEN, () =>
        {
            pinata.Object.SetActive(false);
            Hang(window, pinatas, index + 1);
        }));
    }
}
