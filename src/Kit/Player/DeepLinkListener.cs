/*
 * Subscribes to the publisher's invite events and passes what they tell to DeepLinkService. An
 * opened link only stores its inviter, while an install also settles the conversion, as invited or
 * not, which releases whoever waits for that answer. Both paths parse the JSON and let Remember
 * look for the inviter's id.
 */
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
            // A failure counts as no invitation; without this call WaitForConversionDataAsync
            // would wait until its timeout.
            DeepLinkService.NotifyConversionComplete(hasInvite: false);
        };
        invites.InstallTold += json => DeepLinkService.NotifyConversionComplete(IsInvited(ParseJson(json)));
        Journal.Info("[DL:EARLY] Deep link listener started");
    }

    static bool IsInvited(Dictionary<string, object?>? install)
    {
        if (install == null)
            return false;
        var status = install.GetValueOrDefault("lk_status") as string ?? "unknown";
        Journal.Info($"[DL:EARLY] lk_status: {status}");
        if (status != "Non-organic")
        {
            Journal.Info("[DL:EARLY] Organic install - no invite");
            return false;
        }
        // The inviter is stored before the conversion is completed with this result, so listeners
        // told of the conversion already find the pending inviter.
        if (Remember(install, Conversion))
            return true;
        Journal.Info("[DL:EARLY] Non-organic but no inviterId");
        return false;
    }

    /// <summary>Whether there is a friend in it.</summary>
    static bool Remember(Dictionary<string, object?>? values, string source)
    {
        // Takes the first non-empty value in the order of the keys: with inviterId empty and
        // deep_link_sub1 "42", the result is "42". When values is null, so is the result.
        var inviterId = s_inviterKeys.Select(key => values?.GetValueOrDefault(key)?.ToString()).FirstOrDefault(id => !string.IsNullOrEmpty(id));
        if (inviterId == null)
            return false;
        Journal.Info($"[DL:EARLY] Found inviterId: {inviterId}");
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
            // Malformed text becomes null, which IsInvited and Remember both treat as no inviter.
            return null;
        }
    }
}
