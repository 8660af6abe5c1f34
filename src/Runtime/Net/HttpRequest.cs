using System.Text;

namespace Runtime;

/// <summary>What a server is asked, and which other hosts may be asked when it doesn't answer.</summary>
public sealed class HttpRequest(string url)
{
    readonly StringBuilder _parameters = new();

    /// <summary>Hosts separated by #, each with a port if it needs one: "second.example.com#third.example.com:8080".</summary>
    public string CandidateHosts { get; set; } = "";

    /// <summary>How many seconds each host has for the beginning of its answer.</summary>
    public float Timeout { get; set; } = 1f;

    public HttpMethod Method { get; set; } = HttpMethod.Get;

    /// <summary>A JSON text that is sent along, always by POST.</summary>
    public string? Body { get; set; }

    /// <summary>Adds a parameter to the address.</summary>
    public HttpRequest AddParam(string key, string value)
    {
        if (_parameters.Length > 0)
            _parameters.Append('&');
        _parameters.Append(Uri.EscapeDataString(key)).Append('=').Append(Uri.EscapeDataString(value));
        return this;
    }

    /// <summary>The address with its parameters.</summary>
    public string GetFinalURL()
    {
        if (_parameters.Length == 0)
            return url;
        var link = !url.Contains('?', StringComparison.Ordinal) ? "?" : url[^1] is '?' or '&' ? "" : "&";
        return url + link + _parameters;
    }

    /// <summary>Where to ask, one after the other.</summary>
    internal IEnumerable<Uri> Addresses()
    {
        var address = new Uri(GetFinalURL());
        yield return address;
        foreach (var host in CandidateHosts.Split('#', StringSplitOptions.RemoveEmptyEntries))
            yield return new($"{address.Scheme}://{host}{address.PathAndQuery}");
    }

    internal HttpRequestMessage MessageTo(Uri address) => new(Body == null ? Method : HttpMethod.Post, address)
    {
        Content = Body == null ? null : new StringContent(Body, Encoding.UTF8, "application/json"),
    };
}
