using Game;

namespace Content;

/// <summary>The sky behind the lobby. It covers the scenery of the level, which comes to light when that begins.</summary>
static class LobbyBackground
{
    /// <summary>Over the level's scenery, and under all that stands before it.</summary>
    const int Depth = -3;

    public static SceneObject Make()
    {
        var background = SceneObject.Dormant("lobby background");
        var shown = background.AddChild("shown");
        shown.SetActive(false);
        var group = shown.Add<CanvasGroup>();
        var camera = shown.AddChild("camera").Add<Camera>(c => (c._isOrthographic, c._depth, c._mask, c._clear) = (true, Depth, 0, CameraClear.Depth));
        camera.Object.Add<BannerAreaCamera>();
        var sheet = shown.AddChild("sheet", new RectTransform());
        sheet.Add<Canvas>(canvas => (canvas._camera, canvas._receivesTouches) = (camera, false));
        sheet.AddBackground("background-garden");
        background.Add<BackgroundChanger>(changer => changer._group = group);
        return background;
    }
}
