namespace Runtime;

/// <summary>Plays a state of an animator from its start.</summary>
public sealed class PlayAnimationCommand : ISequenceCommand
{
    public Animator? Animator;
    public string StateName = "";

    /// <summary>The layer that has the state.</summary>
    public int LayerIndex;

    public bool WaitForCompletion = true;

    public Task ExecuteAsync(CancellationToken token)
    {
        if (Animator.IsMissing() || StateName.Length == 0)
        {
            Journal.Error("PlayAnimationCommand: animator or state name is not assigned.");
            return Task.CompletedTask;
        }
        Animator.PlayIn(LayerIndex, StateName);
        return WaitForCompletion ? AnimatorSequenceUtils.WaitForEnd(Animator, LayerIndex, token) : Task.CompletedTask;
    }
}
