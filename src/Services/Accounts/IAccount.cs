namespace Services;

/// <summary>The player's account with the game services of their system.</summary>
public interface IAccount
{
    bool IsSignedIn { get; }

    /// <summary>Signed in, and the services accept it at present.</summary>
    bool IsAuthorized { get; }

    /// <summary>Null while nobody is signed in.</summary>
    string? PlayerId { get; }

    /// <summary>Signs in whoever was signed in before, without asking.</summary>
    Task<SignInStatus> SignInSilently();

    /// <summary>Lets the player sign in.</summary>
    Task<SignInStatus> SignIn();
}
