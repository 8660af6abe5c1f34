/*
 * Builds a lobby with a trophy button, lays a guidance overlay over it whose highlight and hand
 * both refer to that button, and hides the overlay when the button is clicked.
 */
using Content;
using Game;
using Runtime;

namespace Gallery;

/// <summary>A lobby with one button lifted out of the dark. A tap on it ends the guidance.</summary>
static class GuidancePage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var lobby = new SceneObject("lobby", new RectTransform());
        lobby.Add<Canvas>(canvas => canvas._camera = UIRoot2d.Instance!.UiCam);
        lobby.AddSpot(Alignment.Upper, 0, -90).AddRow().AddResource("coin", "1,250");
        lobby.AddSpot(-180, 260).AddPicture("chest-gold", 190);
        var pass = lobby.AddSpot(200, 120).AddPart("pass", 170, 170);
        pass.AddPicture("trophy", 150);
        pass.Add<TouchArea>();
        pass.Add<Button>();
        lobby.AddSpot(0, -380).AddButton("Play", width: 340, height: 130);

        var guidance = new Template("guidance", GuidanceOverlay.Make()).Copy().Get<FtueViewController>()!;
        // The hand gets a function and not a fixed point, so the button's position is read when it
        // is asked for.
        guidance.Show([new FtueHighlightComponent(pass), new FtueHandComponent(() => pass.Transform.Position, Quaternion.Identity)]);
        pass.Get<Button>()!.Clicked.Add(guidance.Hide);
    });
}
