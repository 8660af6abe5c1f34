namespace Runtime;

/// <summary>Starts all its commands together and ends with the last of them.</summary>
public sealed class RunInParallelCommand : ISequenceCommand
{
    public List<ISequenceCommand?> Commands = [];

    public Task ExecuteAsync(CancellationToken token) => Task.WhenAll(Commands.OfType<ISequenceCommand>().Select(command => command.ExecuteAsync(token)));
}
