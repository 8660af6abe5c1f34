/*
 * Switches a scene object on or off as a step that completes at once.
 */
namespace Runtime;

public sealed class EnableSceneObjectCommand : ISequenceCommand
{
    public SceneObject? Target;
    public bool Enable = true;

    public Task ExecuteAsync(CancellationToken token)
    {
        // A missing target is logged, not thrown, so later commands still run.
        if (Target.Exists())
            Target.SetActive(Enable);
        else
            Journal.Error("EnableSceneObjectCommand: target is not assigned.");
        return Task.CompletedTask;
    }
}
