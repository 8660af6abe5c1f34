namespace Game;

/// <summary>What every start shows.</summary>
public static class FirstScreens
{
    /// <summary>Reads it beside the frames, in the order in which it will be asked for.</summary>
    public static void ReadAhead()
    {
        var content = App.Current.Content;
        _ = App.Current.MainThread.Work(() =>
        {
            ReadScenes("first", "init", SceneNameConstants.START);
            content.Load<Template>(LoadingMediator.s_view.AssetBundle, LoadingMediator.s_view.AssetName);
            ReadScenes(SceneNameConstants.WRAPPER, SceneNameConstants.AREA);
            content.Load<Template>("Level", "Desktop");
            return content.Load<AudioClip>("Audio", "bg");
        });

        void ReadScenes(params ReadOnlySpan<string> names)
        {
            foreach (var name in names)
                content.Load<Template>(ContentSystem.SceneAddress(name));
        }
    }
}
