namespace Runtime;

/// <summary>Sets a trigger of an animator, which leads it to another state.</summary>
public sealed class SetAnimatorTriggerCommand : ISequenceCommand
{
    public Animator? Animator;
    public string TriggerName = "";

    /// <summary>The layer that the trigger moves.</summary>
    public int LayerIndex;

    public bool WaitForCompletion = true;

    public Task ExecuteAsync(CancellationToken token)
    {
        if (Animator.IsMissing() || TriggerName.Length == 0)
        {
            Journal.Error("SetAnimatorTriggerCommand: animator or trigger name is not assigned.");
            return Task.CompletedTask;
        }
        var before = AnimatorSequenceUtils.LayerOf(Animator, LayerIndex)?.State;
        Animator.SetTrigger(TriggerName);
        return WaitForCompletion ? AnimatorSequenceUtils.WaitForLayerCompletionAsync(Animator, LayerIndex, before, token) : Task.CompletedTask;
    }
}
