namespace Services;

/// <summary>
/// A sheet above the whole game for what isn't the game's own: the store, adverts, the system's notifications. It's
/// only there while something is on it.
/// </summary>
sealed class SystemScreen
{
    const int Layer = 31;
    const int AboveAllCameras = 10_000;

    // Far from the scene, so that no camera of the game sees it.
    static readonly Vector3 s_place = new(0, 2000, 0);

    Canvas? _canvas;

    static SystemScreen Current => App.Current.State<SystemScreen>();

    public static SceneObject Open(string name, RectTransform place)
    {
        var canvas = Current._canvas;
        if (canvas.IsMissing())
            Current._canvas = canvas = Build();
        return canvas.Object.AddChild(name, place);
    }

    public static void Close(SceneObject item)
    {
        item.SetActive(false);
        item.Destroy();
        if (Current._canvas.IsMissing() || Current._canvas.Transform.Children.Any(child => child.Object.IsActiveSelf))
            return;
        // What opens in the same frame gets a sheet that stays.
        Current._canvas.Transform.Parent!.Object.Destroy();
        Current._canvas = null;
    }

    static Canvas Build()
    {
        var root = new SceneObject("system");
        App.Current.Scenes.Keep(root);
        root.Transform.Position = s_place;
        var camera = root.Add<Camera>(c => (c.IsOrthographic, c.Depth, c.Mask, c.Clear) = (true, AboveAllCameras, 1 << Layer, CameraClear.Depth));
        var sheet = root.AddChild("sheet", new RectTransform());
        sheet.Layer = Layer;
        return sheet.Add<Canvas>(canvas => canvas.Camera = camera);
    }
}
