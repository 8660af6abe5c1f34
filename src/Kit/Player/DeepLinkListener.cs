using Newtonsoft.Json;
using Services;

namespace Kit;

/// <summary>Hears through which link the game was installed or opened, and remembers the friend who sent it.</summary>
static class DeepLinkListener
{
    const string Conversion = "conversion";
    const string Attribution = "attribution";

    // Friends have been sent links of several makes.
    static readonly string[] s_inviterKeys = ["inviterId", "deep_link_sub1", "lk_sub1"];

    public static void Listen()
    {
        var invites = Publisher.Invites;
        invites.LinkOpened += json => Remember(ParseJson(json), Attribution);
        invites.LinkFailed += error => Journal.Warn($"[DL:EARLY] Attribution failed: {error}");
        invites.InstallFailed += error =>
        {
            Journal.Warn($"[DL:EARLY] Conversion failed: {error}");
            DeepLinkService.NotifyConversionComplete(hasInvite: false);
        };
        invites.InstallTold += json => DeepLinkService.NotifyConversionComplete(
            ParseJson(json) is { } values && values.GetValueOrDefault("lk_status") as string == "Non-organic" && Remember(values, Conversion));
    }

    /// <summary>Whether there is a friend in it.</summary>
    static bool Remember(Dictionary<string, object?>? values, string source)
    {
        var inviterId = s_inviterKeys.Select(key => values?.GetValueOrDefault(key)?.ToString()).FirstOrDefault(id => !string.IsNullOrEmpty(id));
        if (inviterId == null)
            return false;
        DeepLinkService.SavePendingInviter(inviterId, source);
        return true;
    }

    static Dictionary<string, object?>? ParseJson(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, object?>>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
