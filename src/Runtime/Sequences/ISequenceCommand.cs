namespace Runtime;

/// <summary>One thing that happens in a presentation. A <see cref="CommandSequenceRunner"/> plays many, one after the other.</summary>
public interface ISequenceCommand
{
    /// <summary>The task ends when the command is done; at once, if there is nothing to wait for.</summary>
    Task ExecuteAsync(CancellationToken token);
}
