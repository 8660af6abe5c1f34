namespace Services;

/// <summary>Links by which players invite their friends, and the news through which of them a player came.</summary>
public interface IInvites
{
    /// <summary>How the game came to be installed, as JSON. Told once a run, as soon as somebody listens.</summary>
    event Action<string>? InstallTold;
    event Action<string>? InstallFailed;

    /// <summary>The game was opened through a link, with its values as JSON.</summary>
    event Action<string>? LinkOpened;
    event Action<string>? LinkFailed;

    /// <summary>The system has handed a link to the program. Who listens first hears of it.</summary>
    void Open(string link);

    /// <summary>The template that new links are made from.</summary>
    string LinkTemplate { get; set; }

    /// <exception cref="ServiceException">No link could be made.</exception>
    Task<string> CreateLink(IReadOnlyDictionary<string, string> parameters);
}
