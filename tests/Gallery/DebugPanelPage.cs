using Kit;

namespace Gallery;

/// <summary>The testers' panel, open.</summary>
static class DebugPanelPage
{
    public static void Build(Stage stage)
    {
        var panel = stage.App.Content.Load<Template>("VireoDebugCanvas")!.Copy();
        panel.Get<Canvas>()!.Camera = stage.Camera;
        panel.Get<DebugView>()!._window.SetActive(true);
    }
}
