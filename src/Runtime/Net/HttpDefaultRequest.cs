using Newtonsoft.Json;

namespace Runtime;

/// <summary>
/// The usual requests to the studio's back end. Each callback comes exactly once, on the main thread, with the text of
/// the reply or an error.
/// </summary>
public static class HttpDefaultRequest
{
    public static void StartGet(string url, Action<string?, Error?> callback)
    {
        Log.Dev("http req get: " + url);
        Start(new(url), callback).Forget();
    }

    /// <summary>Sends the values as parameters of the address.</summary>
    public static void StartPost(string url, IReadOnlyDictionary<string, string> values, Action<string?, Error?> callback)
    {
        var request = new HttpRequest(url) { Method = HttpMethod.Post };
        foreach (var (key, value) in values)
            request.AddParam(key, value);
        Start(request, callback).Forget();
    }

    public static void StartPostJson(string url, IReadOnlyDictionary<string, string> values, Action<string?, Error?> callback) =>
        Start(new(url) { Body = JsonConvert.SerializeObject(values) }, callback).Forget();

    static async Task Start(HttpRequest request, Action<string?, Error?> callback)
    {
        var (text, error) = await HttpDataTask.Send(request);
        if (error != null)
            Log.Dev($"http recv: {error.Code} {error.Description}");
        callback(text, error);
    }
}
