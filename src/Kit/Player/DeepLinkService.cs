using System.Globalization;
using Services;

namespace Kit;

/// <summary>
/// Links by which players invite friends. Who came by one has a pending inviter until the game has thanked them and
/// says so by <see cref="ClearPendingInviter"/>.
/// </summary>
public static class DeepLinkService
{
    const string PREFS_INVITER_ID = "qvoDeepLinkPendingInviterId";
    const string PREFS_TIMESTAMP = "qvoDeepLinkPendingTimestamp";
    const string PREFS_SOURCE = "qvoDeepLinkSource";
    const float LongestRequest = 5f;

    static readonly (string Old, string New)[] s_renamedKeys =
    [
        ("qvoFriendsInvitePendingInviterId", PREFS_INVITER_ID),
        ("qvoFriendsInvitePendingTimestamp", PREFS_TIMESTAMP),
        ("qvoFriendsInviteSource", PREFS_SOURCE),
    ];

    /// <summary>Tells who invited the player, and whether that was known from the "conversion" of an install or the "attribution" of an opened link.</summary>
    public static event Action<string, string> InviteReceivedEvent
    {
        add => Own.InviteReceived += value;
        remove => Own.InviteReceived -= value;
    }

    /// <summary>Told once a run: whether the game was installed by an invitation.</summary>
    public static event Action<bool> ConversionDataProcessedEvent
    {
        add => Own.ConversionProcessed += value;
        remove => Own.ConversionProcessed -= value;
    }

    public static bool IsConfigured => Own.Config != null;
    public static bool HasReceivedConversionData => Own.Conversion.Task.IsCompleted;
    public static bool HasInviteData => Own.HasInvite;

    static Links Own => App.Current.State<Links>();
    static Preferences Saved => Preferences.Current;

    /// <summary>Hears of invitations from now on, whether or not links can be made.</summary>
    internal static void Listen()
    {
        MigrateLocalKvKeys();
        DeepLinkListener.Listen();
    }

    /// <summary>Links can be made from now on.</summary>
    public static void Initialize(DeepLinkConfig config)
    {
        if (IsConfigured)
            return;
        Own.Config = config;
        Publisher.Invites.LinkTemplate = Given(config.SmartLinkId, Publisher.Invites.LinkTemplate);
        Journal.Info($"[DL:INIT] Initialized. SmartLink ID: {Publisher.Invites.LinkTemplate}, Scheme: {UrlScheme}");
        if (GetPendingInviterId() is { Length: > 0 } inviterId)
            Journal.Info($"[DL:INIT] Found existing inviterId: {inviterId} (source: {Saved.GetText(PREFS_SOURCE, "unknown")})");
    }

    public static bool HasPendingInvite() => Saved.Has(PREFS_INVITER_ID);

    public static string? GetPendingInviterId() => HasPendingInvite() ? Saved.GetText(PREFS_INVITER_ID) : null;

    public static void ClearPendingInviter() => Saved.Together(() =>
    {
        foreach (var (_, key) in s_renamedKeys)
            Saved.Delete(key);
    });

    /// <summary>Whether the game was installed by an invitation; false when nobody can tell in time.</summary>
    public static async Task<bool> WaitForConversionDataAsync(float timeout = 10f)
    {
        if (await IsInTime(Own.Conversion.Task, timeout))
            return HasInviteData;
        Journal.Info(string.Create(CultureInfo.InvariantCulture, $"[DL:WAIT] Timeout after {timeout}s"));
        return false;
    }

    /// <summary>Makes a link that tells friends' games who sent it. The callback gets null when there is none in time.</summary>
    public static async void GenerateInviteLink(string inviterId, Action<string?>? callback)
    {
        var link = await TryCreateLink(inviterId);
        App.Current.Journal.Guard(() => callback?.Invoke(link));
    }

    internal static void SavePendingInviter(string inviterId, string source)
    {
        Saved.Together(() =>
        {
            Saved.SetText(PREFS_INVITER_ID, inviterId);
            Saved.SetText(PREFS_TIMESTAMP, App.Current.Clock.UtcNow.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
            Saved.SetText(PREFS_SOURCE, source);
        });
        Journal.Info($"[DL:NOTIFY] Invite received: {inviterId} (source: {source})");
        App.Current.Journal.Tell(Own.InviteReceived, listener => listener(inviterId, source));
    }

    /// <summary>The first outcome stands.</summary>
    internal static void NotifyConversionComplete(bool hasInvite)
    {
        if (HasReceivedConversionData)
            return;
        Own.HasInvite = hasInvite;
        Own.Conversion.SetResult();
        Journal.Info($"[DL:CONVERSION] Complete. HasInvite: {hasInvite}");
        App.Current.Journal.Tell(Own.ConversionProcessed, listener => listener(hasInvite));
    }

    /// <summary>Takes over an inviter from the names of earlier versions, unless there is a newer one.</summary>
    static void MigrateLocalKvKeys()
    {
        if (!Saved.Has(s_renamedKeys[0].Old))
            return;
        var isWanted = !HasPendingInvite() && Saved.GetText(s_renamedKeys[0].Old) != "";
        Saved.Together(() =>
        {
            foreach (var (old, key) in s_renamedKeys)
            {
                if (isWanted)
                    Saved.SetText(key, Saved.GetText(old));
                Saved.Delete(old);
            }
        });
        Journal.Info("[DL:EARLY] Migrated legacy LocalKv keys");
    }

    static string UrlScheme => Given(Own.Config?.UrlScheme, "vireo");

    static async Task<string?> TryCreateLink(string inviterId)
    {
        if (Own.Config is not { } config)
        {
            VireoLogger.LogError("[DeepLink] Not initialized", TeamType.VireoDeveloper);
            return null;
        }
        var request = Publisher.Invites.CreateLink(new Dictionary<string, string>
        {
            ["pid"] = Given(config.CampaignSource, "User_invite"),
            ["c"] = Given(config.CampaignName, "friends_invite"),
            ["deep_link_value"] = "invite",
            ["lk_dp"] = $"{UrlScheme}://invite",
            ["inviterId"] = inviterId,
            ["deep_link_sub1"] = inviterId,
            ["lk_sub1"] = inviterId,
        });
        try
        {
            if (await IsInTime(request, LongestRequest))
            {
                var link = await request;
                Journal.Info($"[DL:LINK] Generated: {link}");
                return link;
            }
            Journal.Warn("[DL:LINK] Timeout");
        }
        catch (ServiceException exception)
        {
            Journal.Warn($"[DL:LINK] Failed: {exception.Message}");
        }
        return null;
    }

    static async Task<bool> IsInTime(Task task, float seconds) => await Task.WhenAny(task, Frames.RealSeconds(seconds)) == task;

    static string Given(string? value, string usual) => string.IsNullOrEmpty(value) ? usual : value;

    sealed class Links
    {
        public DeepLinkConfig? Config;
        public Action<string, string>? InviteReceived;
        public Action<bool>? ConversionProcessed;
        public bool HasInvite;
        public TaskCompletionSource Conversion { get; } = new();
    }
}
