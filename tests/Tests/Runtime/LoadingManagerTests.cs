/*
 * Holds a scene load open with a task that the test completes itself, so that progress and the old
 * camera can be checked before and after the answer, both for a scene that arrives and for one
 * that doesn't.
 */
using Runtime;

namespace Tests;

public class LoadingManagerTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_bar_fills_before_the_scene_changes_and_a_missing_one_leaves_the_old_in_sight(bool exists)
    {
        using var app = TestApp.New();
        var arrives = new TaskCompletionSource<Template?>();
        app.Scenes.Source = _ => new(arrives.Task);
        var eye = new SceneObject("eye").Add<Camera>();
        eye.Object.Add<CameraGroup>(group => group._gameCamera = eye);
        var shown = new List<int>();

        var load = LoadingManager.LoadSceneByName("board", shown.Add);
        app.Run(0.2f);
        // The source hasn't answered yet, and the old camera is already off.
        Assert.False(eye.Enabled);
        arrives.SetResult(exists ? new("board", SceneObject.Dormant("board")) : null);
        var scene = app.Await(load);

        Assert.Equal([30, 60, 90, 100], shown);
        Assert.Equal((exists, !exists), (scene != null, eye.Exists() && eye.Enabled));
    }
}
