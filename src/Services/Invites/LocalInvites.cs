/*
 * Makes invitation links with the parameters in their query, and reads them back when one is
 * opened. News waits for its audience: the first listener to InstallTold starts the report on the
 * installation, and a link that comes before LinkOpened has a listener is held until it gets one.
 */
using Newtonsoft.Json;

namespace Services;

/// <summary>Makes links that lead nowhere but can be opened here.</summary>
public sealed class LocalInvites : LocalService, IInvites
{
    const string Address = "https://invite.example/";

    Action<string>? _installTold;
    Action<string>? _linkOpened;
    bool _isInstallTold;

    /// <summary>Came before anybody listened.</summary>
    string? _waitingLink;

    public static LocalInvites Current => App.Current.State<LocalInvites>();

    public event Action<string>? InstallTold
    {
        add
        {
            _installTold += value;
            // The flag is set on the first subscription, not on success: after a failure no later
            // listener starts another try.
            if (!_isInstallTold)
                TellInstall().Forget();
            _isInstallTold = true;
        }
        remove => _installTold -= value;
    }

    public event Action<string>? InstallFailed;

    public event Action<string>? LinkOpened
    {
        add
        {
            _linkOpened += value;
            // Posted, so that Open runs apart from the subscription. The lambda holds its own copy
            // of the link, so the field can be cleared.
            if (_waitingLink is { } link)
                App.Current.MainThread.Post(() => Open(link));
            _waitingLink = null;
        }
        remove => _linkOpened -= value;
    }

    public event Action<string>? LinkFailed;

    public string LinkTemplate { get; set; } = "";

    /// <summary>The link through which the game was installed, if there was one.</summary>
    public string? InstallLink { get; set; }

    public async Task<string> CreateLink(IReadOnlyDictionary<string, string> parameters)
    {
        await Reach();
        // Escaping keeps "&" and "=" inside a value from splitting it in Read: "A&B" travels as
        // "A%26B".
        var values = parameters.Select(entry => $"{Uri.EscapeDataString(entry.Key)}={Uri.EscapeDataString(entry.Value)}");
        return $"{Address}{Uri.EscapeDataString(LinkTemplate)}?{string.Join('&', values)}";
    }

    public void Open(string link)
    {
        // Only the latest link is kept, and it is checked when it's opened again, not now.
        if (_linkOpened == null)
            _waitingLink = link;
        else if (link.StartsWith(Address, StringComparison.Ordinal) && Uri.IsWellFormedUriString(link, UriKind.Absolute))
            _linkOpened(JsonConvert.SerializeObject(Read(link)));
        else
            LinkFailed?.Invoke($"{link} is no invitation.");
    }

    async Task TellInstall()
    {
        try
        {
            await Reach();
        }
        catch (ServiceException exception)
        {
            InstallFailed?.Invoke(exception.Message);
            return;
        }
        var values = InstallLink == null ? [] : Read(InstallLink);
        // Set after the link's own values, so it wins over a parameter of the same name.
        values["lk_status"] = InstallLink == null ? "Organic" : "Non-organic";
        _installTold?.Invoke(JsonConvert.SerializeObject(values));
    }

    static Dictionary<string, string> Read(string link)
    {
        var values = new Dictionary<string, string>();
        foreach (var pair in new Uri(link).Query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            // Splits at the first "=" only: "a=b=c" gives "b=c" for "a", and a bare "a" gives an
            // empty text.
            var parts = pair.Split('=', 2);
            values[Uri.UnescapeDataString(parts[0])] = Uri.UnescapeDataString(parts.ElementAtOrDefault(1) ?? "");
        }
        return values;
    }
}
