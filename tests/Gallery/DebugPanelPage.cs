using Content;
using Game;
using Kit;

namespace Gallery;

/// <summary>The testers' panel, open.</summary>
static class DebugPanelPage
{
    public static void Build(Stage stage)
    {
        new SceneObject("test").Add<GameABTestMgr>(GameVariants.Describe);
        var panel = stage.App.Content.Load<Template>("VireoDebugCanvas")!.Copy();
        panel.Get<Canvas>()!.Camera = stage.Camera;
        panel.Get<DebugView>()!.OpenDebugWindow();
        VireoLogger.Log("A plain line");
        VireoLogger.LogWarning($"A warning that has more to say than fits into one row: {string.Join(", ", Pages.All.Keys.Take(40))}");
        VireoLogger.LogTimeTaken("Time taken for nothing", TimeSpan.FromMilliseconds(7));
        VireoLogger.LogError("A mistake of the game", TeamType.GameDeveloper);
        Journal.Error(new InvalidOperationException("A failure that the kit doesn't know"));
    }
}
