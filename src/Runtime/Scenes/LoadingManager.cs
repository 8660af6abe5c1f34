namespace Runtime;

/// <summary>Opens scenes for a loading screen, which is told how far they are.</summary>
public static class LoadingManager
{
    /// <summary>The most that the shown percentage grows in a frame, so that a quick load is seen as well.</summary>
    const int ADD_PROG_GAP = 30;

    const int FULL_PROG = 100;

    /// <summary>As far as it gets before the whole scene is there.</summary>
    const int LOADING_PROG = 75;

    /// <summary>Opens a scene in the place of all others. Null when there is none of this name: the others stay, and are seen again.</summary>
    /// <param name="update">Gets the percentage each time it grows.</param>
    public static async Task<Scene?> LoadSceneByName(string name, Action<int>? update = null)
    {
        // Nobody sees the old scene go.
        var camera = CameraGroup.Instance?.GameCamera is { Enabled: true } eye ? eye : null;
        camera?.Enabled = false;
        var scene = await Load(name, additive: false, update);
        if (scene == null)
            camera.OrNull()?.Enabled = true;
        return scene;
    }

    /// <summary>Opens a scene beside the others.</summary>
    /// <inheritdoc cref="LoadSceneByName"/>
    public static Task<Scene?> LoadSceneAddtive(string name, Action<int>? update = null) => Load(name, additive: true, update);

    public static void UnloadSceneByName(string name)
    {
        if (App.Current.Scenes.Find(name) is { } scene)
            App.Current.Scenes.Unload(scene);
    }

    static async Task<Scene?> Load(string name, bool additive, Action<int>? update)
    {
        // Within a frame, a scene can still be held back.
        await Frames.Next();
        var load = App.Current.Scenes.Load(name, additive);
        load.AllowActivation = false;
        for (var shown = 0; shown < FULL_PROG; await Frames.Next())
        {
            var progress = load.IsReady ? FULL_PROG : Math.Min((int)(load.Progress * FULL_PROG), LOADING_PROG);
            if (progress <= shown)
                continue;
            shown = Math.Min(shown + ADD_PROG_GAP, progress);
            update?.Invoke(shown);
        }
        load.AllowActivation = true;
        var scene = await load;
        if (scene == null)
            Log.Error("no find scene:" + name);
        return scene;
    }
}
