namespace Services;

/// <summary>The time of a public server, for whoever doesn't trust the clock of the device.</summary>
public interface IServerClock
{
    /// <summary>The "Date" header of the server's answer as it was sent; empty when it had none.</summary>
    /// <exception cref="ServiceException">No answer came within five seconds, or a refusal.</exception>
    Task<string> AskDate();
}
