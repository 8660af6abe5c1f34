/*
 * Fetches a text over HTTP, trying the request's addresses in turn. AskAll calls Ask for one
 * address at a time, and Ask reads the answer through the application's shared HttpConnections.
 * Failures come back in the reply's Error, which also decides whether the next address is tried.
 */
using System.Text;

namespace Runtime;

/// <summary>Asks a server for a text.</summary>
public static class HttpDataTask
{
    /// <summary>Tries one host after the other until one answers, whatever it says. It never throws.</summary>
    public static Task<HttpReply> Send(HttpRequest request) => App.Current.MainThread.Work(() => AskAll(request));

    static async Task<HttpReply> AskAll(HttpRequest request)
    {
        var reply = new HttpReply();
        try
        {
            foreach (var address in request.Addresses())
            {
                reply = await Ask(request, address);
                if (!HttpUtil.IsHostError(reply.Error))
                    break;
            }
            return reply;
        }
        catch (UriFormatException exception)
        {
            // A malformed address ends the whole attempt and replaces the reply of an earlier
            // host.
            return new(null, HttpUtil.ErrorOf(exception));
        }
    }

    static async Task<HttpReply> Ask(HttpRequest request, Uri address)
    {
        var connections = App.Current.State<HttpConnections>();
        using var text = new MemoryStream();
        try
        {
            using var message = request.MessageTo(address);
            using var response = await connections.Send(message, request.Timeout);
            if (!response.IsSuccessStatusCode)
                return new(null, HttpUtil.ErrorOf(response.StatusCode));
            await using var answer = await response.Content.ReadAsStreamAsync();
            var buffer = new byte[8192];
            // The silence limit starts anew with each read, so a long text may outlast the
            // request's timeout, which covers only the wait for the headers.
            while (await connections.Read(answer, buffer) is > 0 and var count)
                text.Write(buffer, 0, count);
            return new(TextOf(text), null);
        }
        catch (Exception exception) when (HttpUtil.IsNetworkFailure(exception))
        {
            // Text that came before the break is kept beside the error.
            return new(text.Length == 0 ? null : TextOf(text), HttpUtil.ErrorOf(exception));
        }
    }

    /// <summary>
    /// Decodes only once all bytes are together, since a read may split a character.
    /// </summary>
    static string TextOf(MemoryStream text) => Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
}
