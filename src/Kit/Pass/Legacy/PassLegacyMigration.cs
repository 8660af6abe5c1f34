/*
 * Moves an earlier version's preference records into the current ones. Each is read through Take,
 * which removes the old key, so that a second run finds nothing more there. Run first imports owed
 * rewards from two snapshots, then the tiers, claims and points of each configured season. On the
 * way it settles on one legacy season id, stored only if none is stored yet.
 */
using Runtime;

namespace Kit;

/// <summary>Takes over what an earlier version of the pass has stored, once. Its records are kept under other names.</summary>
static class PassLegacyMigration
{
    const string SEASON_KEY = "Pass.LegacySeasonId";

    static readonly (string Prefix, EPassTier Tier)[] s_tiers =
        [("PassPremiumTier.", EPassTier.Premium), ("PassPremiumPlusTier.", EPassTier.PremiumPlus), ("PassBuyAllTier.", EPassTier.BuyAll)];

    /// <summary>The season that the player was in with that version; empty for none.</summary>
    public static string LegacySeasonId => Preferences.Current.GetText(SEASON_KEY);

    /// <summary>Called before any season is built, in one stored step with them.</summary>
    public static void Run(IReadOnlyList<ConfigPass?> passSlots, string? currentSeasonId)
    {
        var legacyId = ImportOwed("qvoPassBridge.pendingRolloverRewards", currentSeasonId);
        // This second record wins when it names a season: "s1" from the first and "s2" from here
        // give "s2", while an empty answer keeps "s1".
        if (ImportOwed("qvoPassBridge.unclaimedSnapshot", currentSeasonId) is { Length: > 0 } running)
            legacyId = running;
        PassFtueSuppression.ImportLegacyFlag();
        // MigrateSeason stands before the id test, so that a season is moved even when legacyId is
        // settled. The current season's id replaces one found earlier; another id only fills an
        // empty one.
        foreach (var slot in passSlots)
            if (slot?.Base?.Id is { Length: > 0 } id && MigrateSeason(id, slot.Milestones) && (id == currentSeasonId || legacyId == ""))
                legacyId = id;
        if (legacyId != "" && LegacySeasonId == "")
            Preferences.Current.SetText(SEASON_KEY, legacyId);
    }

    // What the current season owed is found again by what the player did in it.
    static string ImportOwed(string key, string? currentSeasonId)
    {
        if (Take<PassLegacyUnclaimedSnapshot>(key) is not { } legacy)
            return "";
        // No rewards are added here, though Take has already removed the old key.
        if (legacy.SeasonId == "" || legacy.SeasonId == currentSeasonId)
            return legacy.SeasonId;
        var owed = legacy.ToSnapshot();
        PassUnclaimedRewardsSnapshot.Add(owed);
        VireoLogger.Log(
            $"Imported {owed.MilestoneRewards.Count} milestone and {owed.BonusRewards.Count} bonus rewards owed by season '{owed.SeasonId}' before the update.");
        return legacy.SeasonId;
    }

    /// <returns>Whether the player was in this season.</returns>
    static bool MigrateSeason(string id, IReadOnlyList<ConfigPassMilestone> milestones)
    {
        foreach (var (prefix, tier) in s_tiers)
            if (Take<PassTierSave>(prefix + id) is { Purchased: true } bought)
                SavedRecord.Save(PassTierModel.KeyOf(PassFeatureModel.IdOfTier(id, tier)), bought);
        foreach (var milestone in milestones)
            if (Take<PassMilestoneSave>($"PassMilestone.{id}.{milestone.MilestoneId}") is { } claimed)
                foreach (var tier in PassMilestoneModel.Rows.Where(claimed.IsClaimed))
                    PassMilestoneModel.BookClaim(id, milestone.MilestoneId, tier);
        // Tiers and claims have been moved by now; this record alone decides the answer.
        if (Take<PassLegacySave>("Pass." + id) is not { } legacy)
            return false;
        var save = SavedRecord.Load(id, static () => new PassSave());
        // The larger count stays, not the sum: 40 and 25 give 40. The ids only fill gaps.
        save.Points = Math.Max(save.Points, legacy.Points);
        save.LastClaimedMilestoneId ??= legacy.LastClaimedMilestoneId;
        save.LastClaimedTier ??= legacy.LastClaimedTier;
        save.SeasonPassStartedSent |= legacy.SeasonPassStartedSent || legacy.SeasonPassSeen;
        SavedRecord.Save(id, save);
        return true;
    }

    static T? Take<T>(string key) where T : class, new()
    {
        var text = Preferences.Current.GetText(key);
        if (text == "")
            return null;
        var record = SavedRecord.Load(key, static () => new T());
        // The raw text stays under a second key, and the old key goes only after it was read.
        Preferences.Current.SetText(key + ".migrated", text);
        Preferences.Current.Delete(key);
        return record;
    }
}
