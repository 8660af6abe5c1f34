/*
 * Starts the game at a given level, waits for the home room, and then brings the gameplay scope
 * back to its preview with the room shown.
 */
using Content;
using Game;
using Services;

namespace Gallery;

/// <summary>The game itself, with the room and the toy that wait for the player at a level.</summary>
static class HomePage
{
    public static Action<Stage> At(int level) => stage =>
    {
        stage.Camera.Object.SetActive(false);
        stage.Canvas.Object.SetActive(false);
        stage.App.SetState(new LocalConfig(folder: ""));
        // The configuration and the level number have to be in place before the first scene loads
        // and reads them.
        Preferences.Current.SetInt("curId", level);
        stage.App.Scenes.Load(StartScenes.First);
        // If the room has not appeared within the limit of 60, the page stays as it is, since what
        // follows needs the room.
        if (!stage.App.RunUntil(static () => HomeRoom.Instance != null, 60))
            return;
        App.Current.Scenes.FindAll<QuickPlay>().ForEach(play => play.Object.SetActive(false));
        ScopeRegistry.Instance.TryResolveInScope<ILevelPreview>(GameplayInstaller.SCOPE_NAME, out var preview);
        ScopeRegistry.Instance.TryResolveInScope<ILevelManager>(GameplayInstaller.SCOPE_NAME, out var levels);
        ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context);
        // The old level is cleared and the context marked as not entered before the preview is
        // asked for.
        levels!.Clear();
        context!.SetIsEntered(false);
        preview!.Preview(true);
        HomeRoom.Instance!.Show();
        stage.App.Run(2);
    };
}
