namespace Runtime;

public sealed class ReparentCommand : ISequenceCommand
{
    public RectTransform? ObjectToReparent;
    public RectTransform? NewParent;

    /// <summary>Leaves it where it is on the screen; else it keeps its place within the parent.</summary>
    public bool PreserveWorldPosition = true;

    public Task ExecuteAsync(CancellationToken token)
    {
        if (ObjectToReparent.IsMissing())
            Journal.Error("ReparentCommand: object to reparent is null.");
        else if (NewParent.IsMissing())
            Journal.Error("ReparentCommand: new parent is null.");
        else
            ObjectToReparent.SetParent(NewParent, PreserveWorldPosition);
        return Task.CompletedTask;
    }
}
