/*
 * Holds one segment's bounds in UTC and counts the claims made in it. FunnelModel asks Contains to
 * find the current segment, passes claims to OnClaim, and stays inactive while that segment's
 * limit is reached.
 */
namespace Kit;

/// <summary>A time in which a calendar funnel may open, with claims of its own.</summary>
public sealed class FunnelScheduleSegmentModel : Saveable<FunnelScheduleSegmentSave>
{
    public FunnelScheduleSegmentModel(ConfigFunnelScheduleSegment config, string id, EFunnelScheduleMode mode)
    {
        (ID, MaxClaims) = (id, config.MaxClaims);
        (StartTime, EndTime) = (ToUtc(config.StartTime, mode), ToUtc(config.EndTime, mode));
        Load();
    }

    public string ID { get; }
    public DateTime StartTime { get; }
    public DateTime EndTime { get; }
    public int MaxClaims { get; }
    /// <summary>
    /// FunnelModel builds the ID from the segment's place in the list, so reordering the settings
    /// gives saved counts to another segment.
    /// </summary>
    public override string SaveID => "funnel-schedule-segment-" + ID;
    public int ClaimAmount => SaveObject.Claims;
    public bool IsClaimLimitReached => MaxClaims != -1 && ClaimAmount >= MaxClaims;

    /// <summary>
    /// The end is left out, so of two segments that meet at 12:00 only the later contains 12:00.
    /// </summary>
    public bool Contains(DateTime time) => StartTime <= time && time < EndTime;

    public int GetBundleClaimAmount(string bundleId) => SaveObject.BundleClaims.GetValueOrDefault(bundleId);

    public int GetOfferClaimAmount(string offerId) => SaveObject.OfferClaims.GetValueOrDefault(offerId);

    /// <param name="offerWasClaimed">Whether nothing is left to claim in the offer.</param>
    public void OnClaim(string bundleId, string offerId, bool offerWasClaimed)
    {
        // Three bundles that use up one offer add three bundle claims but one to Claims, which the
        // limit goes by.
        SaveObject.BundleClaims[bundleId] = GetBundleClaimAmount(bundleId) + 1;
        if (offerWasClaimed)
        {
            SaveObject.Claims++;
            SaveObject.OfferClaims[offerId] = GetOfferClaimAmount(offerId) + 1;
        }
        Save();
    }

    /// <summary>
    /// Local times drop their kind and are read on the player's clock; otherwise 18:00 simply
    /// becomes 18:00 UTC.
    /// </summary>
    static DateTime ToUtc(DateTime time, EFunnelScheduleMode mode) => mode == EFunnelScheduleMode.LocalTime
        ? App.Current.Clock.MomentOf(DateTime.SpecifyKind(time, DateTimeKind.Unspecified)).UtcDateTime
        : DateTime.SpecifyKind(time, DateTimeKind.Utc);
}
