/*
 * Signs the player in by waiting for Reach and then handing out an id kept in a file of the online
 * folder. Silent and ordinary sign-in take the same path. A ServiceException on the way becomes
 * InternalError and a journal warning instead of reaching the caller.
 */
namespace Services;

/// <summary>One account for whoever plays on this device. It outlives the player's data.</summary>
public sealed class LocalAccount : LocalService, IAccount
{
    const string File = "account.txt";

    public static LocalAccount Current => App.Current.State<LocalAccount>();

    /// <summary>How signing in ends while the service can be reached.</summary>
    public SignInStatus Answer { get; set; }

    public bool IsSignedIn => PlayerId != null;
    public bool IsAuthorized => IsSignedIn && Failure == null;
    public string? PlayerId { get; private set; }

    public Task<SignInStatus> SignInSilently() => SignIn();

    public async Task<SignInStatus> SignIn()
    {
        try
        {
            await Reach();
            // An id from an earlier sign-in stays, even when Answer is now something else.
            if (Answer == SignInStatus.Success)
                PlayerId ??= ReadId();
            return Answer;
        }
        catch (ServiceException exception)
        {
            Journal.Warn($"Nobody could be signed in: {exception.Message}");
            return SignInStatus.InternalError;
        }
    }

    /// <summary>
    /// A missing or empty file gets a new id of 32 hexadecimal digits, which later sign-ins read
    /// back.
    /// </summary>
    static string ReadId()
    {
        if (OnlineFolder.ReadText(File) is { Length: > 0 } known)
            return known;
        var id = Guid.NewGuid().ToString("N");
        OnlineFolder.WriteText(File, id);
        return id;
    }
}
