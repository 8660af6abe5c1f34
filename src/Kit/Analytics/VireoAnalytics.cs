/*
 * Builds and sends the reports about the kit itself, one method for each kind. Screen views and
 * successful fetches go out as an AnalyticalEvent, the others as a TechnicalEvent, whose Send
 * records nothing while its switch is off. For bad settings, failed popups and themes, the
 * optional facts pass through AddKnown, which drops those that are empty.
 */
namespace Kit;

/// <summary>The kit's own reports.</summary>
public static class VireoAnalytics
{
    public static AnalyticalEvent CreateAnalyticalEvent(string name) => new(name);

    public static TechnicalEvent CreateTechnicalEvent(string name) => new(name);

    /// <summary>
    /// What is left out is filled in, so these five values are always added: a null triggeredBy
    /// becomes empty text, screenType becomes Consts.POPUP, and previousScreen is read from the Api
    /// at the moment of the call.
    /// </summary>
    public static void SendScreenView(EFeature source, string? triggeredBy, string uiName, string? screenType = null, string? previousScreen = null) =>
        CreateAnalyticalEvent(Consts.SCREEN_VIEW)
            .AddProperty(Consts.TRIGGERED_BY, triggeredBy ?? "")
            .AddProperty(Consts.SOURCE, source.ToString())
            .AddProperty(Consts.UI_NAME, uiName)
            .AddProperty(Consts.SCREEN_TYPE, screenType ?? Consts.POPUP)
            .AddProperty(Consts.PREVIOUS_SCREEN, previousScreen ?? QuorvinVireo.Api.PreviousScreen)
            .Send();

    public static void SendRemoteFetchSuccess(EFeature source) =>
        CreateAnalyticalEvent(Consts.REMOTE_FETCH_SUCCESS).AddProperty(Consts.SOURCE, source.ToString()).Send();

    /// <summary>
    /// Unlike the success, a failure is a technical event, so the remote switch can silence it.
    /// </summary>
    public static void SendRemoteFetchFailed(EFeature source, string reason) =>
        CreateTechnicalEvent(Consts.REMOTE_FETCH_FAILED)
            .AddProperty(Consts.SOURCE, source.ToString())
            .AddProperty(Consts.REASON, reason)
            .Send();

    /// <summary>A setting can't be used. What is known of it goes along.</summary>
    public static void SendBadConfig(
        EFeature feature, string type, string reason, string? offerId = null, string? bundleId = null, string? storeSku = null,
        string? rewardType = null, string? sprite = null, string? purchaseType = null)
    {
        // The name sent is the enum member's own name, so renaming BadConfig would change the
        // report.
        var report = CreateTechnicalEvent(nameof(ETechnicalEventName.BadConfig))
            .AddProperty(Consts.FEATURE, feature.ToString())
            .AddProperty(Consts.TYPE, type)
            .AddProperty(Consts.REASON, reason);
        // If only bundleId is given, the report gets BUNDLE_ID and none of the other five.
        AddKnown(report, (Consts.ID, offerId), (Consts.BUNDLE_ID, bundleId), (Consts.STORE_SKU, storeSku),
            (Consts.REWARD_TYPE, rewardType), (Consts.SPRITE, sprite), (Consts.PURCHASE_TYPE, purchaseType));
        report.Send();
    }

    /// <summary>
    /// The feature and the reason go along each time, id and keyId only when they are known.
    /// </summary>
    public static void SendPopupFailed(EFeature feature, string reason, string? id = null, string? keyId = null)
    {
        var report = CreateTechnicalEvent(nameof(ETechnicalEventName.PopupFailed))
            .AddProperty(Consts.FEATURE, feature.ToString())
            .AddProperty(Consts.REASON, reason);
        AddKnown(report, (Consts.ID, id), (Consts.KEY_ID, keyId));
        report.Send();
    }

    /// <summary>
    /// The reason is added even when it is empty, as it is by default, because it doesn't pass
    /// through AddKnown.
    /// </summary>
    public static void SendFeatureInitialized(EFeature feature, bool success, long durationMs, string reason = "") =>
        CreateTechnicalEvent(Consts.FEATURE_INITIALIZED)
            .AddProperty(Consts.FEATURE, feature.ToString())
            .AddProperty(Consts.SUCCESS, success)
            .AddProperty(Consts.DURATION_MS, durationMs)
            .AddProperty(Consts.REASON, reason)
            .Send();

    public static void SendSdkInitialized() => CreateTechnicalEvent(Consts.SDK_INITIALIZED).Send();

    public static void SendThemeLoaded(
        string feature, string addressableKey, bool success, bool usedFallback = false, bool cached = false, string? reason = null)
    {
        var report = CreateTechnicalEvent(nameof(ETechnicalEventName.AddressableThemeLoaded))
            .AddProperty(Consts.FEATURE, feature)
            .AddProperty(Consts.ADDRESSABLE_KEY, addressableKey)
            .AddProperty(Consts.USES_FALLBACK, usedFallback)
            .AddProperty(Consts.CACHED, cached)
            .AddProperty(Consts.SUCCESS, success);
        // DownloadDependenciesAsync gives a reason even after a successful fetch,
        // "download_operation_failed" when there was no exception. This check keeps it out of the
        // reports of success.
        if (!success)
            AddKnown(report, (Consts.DOWNLOAD_REASON, reason));
        report.Send();
    }

    /// <summary>
    /// Null and empty both count as unknown. A known value replaces an earlier one of the same
    /// name, since TechnicalEvent.AddProperty overwrites.
    /// </summary>
    static void AddKnown(TechnicalEvent report, params ReadOnlySpan<(string Name, string? Value)> properties)
    {
        foreach (var (name, value) in properties)
            if (!string.IsNullOrEmpty(value))
                report.AddProperty(name, value);
    }
}
