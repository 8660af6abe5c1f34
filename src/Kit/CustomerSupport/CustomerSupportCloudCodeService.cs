using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Services;

namespace Kit;

/// <summary>The functions on the server that know the gifts. They never throw.</summary>
static class CustomerSupportCloudCodeService
{
    const string SCAN_SCRIPT = "ScanCustomerSupportKeys";
    const string CLAIM_SCRIPT = "ClaimCustomerSupportKey";

    /// <summary>Seconds for an answer. The player can do nothing else meanwhile.</summary>
    const float Patience = 10f;

    static readonly string[] s_absence = ["404", "not found", "script could not be found"];

    /// <summary>The names of the gifts that wait; none when nobody knows.</summary>
    public static async Task<IReadOnlyList<string>> ScanKeysAsync(string playerId)
    {
        try
        {
            var answer = await Call<ScanResponse>(SCAN_SCRIPT, new() { ["playerId"] = playerId });
            return string.IsNullOrEmpty(answer?.Error) ? answer?.Keys ?? [] : [];
        }
        catch (Exception exception) when (exception is ServiceException or JsonException)
        {
            // A studio without such a function keeps its gifts among the player's data only.
            if (!s_absence.Any(text => exception.Message.Contains(text, StringComparison.OrdinalIgnoreCase)))
                VireoLogger.LogException(exception, "CloudCode ScanKeysAsync failed");
            return [];
        }
    }

    /// <summary>Whether the gift is the player's now. Null without an answer: the server may have given it all the same.</summary>
    /// <param name="claim">Who asks again under the same name gets the same answer.</param>
    public static async Task<bool?> ClaimKeyAsync(string key, string claim)
    {
        try
        {
            return (await Call<ClaimResponse>(CLAIM_SCRIPT, new() { ["key"] = key, ["claimId"] = claim }))?.Success;
        }
        catch (Exception exception) when (exception is ServiceException or JsonException)
        {
            VireoLogger.LogException(exception, $"CloudCode ClaimKeyAsync failed for key: {key}");
            return null;
        }
    }

    static async Task<T?> Call<T>(string function, Dictionary<string, object?> arguments) where T : class
    {
        var call = Publisher.Functions.Call(function, arguments);
        if (await Task.WhenAny(call, Frames.RealSeconds(Patience)) != call)
            throw new ServiceException($"{function} doesn't answer.");
        return await call is { Type: not JTokenType.Null } answer ? answer.ToObject<T>() : null;
    }

    sealed record ScanResponse([property: JsonProperty("keys")] List<string>? Keys, [property: JsonProperty("error")] string? Error);

    sealed record ClaimResponse([property: JsonProperty("success")] bool Success);
}
