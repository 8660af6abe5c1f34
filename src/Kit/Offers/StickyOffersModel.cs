/*
 * Keeps the pinned offers' snapshots in one stored record, loaded on construction and rewritten
 * whole by each save.
 */
namespace Kit;

public sealed class StickyOffersModel : Saveable<StickyOffersSave>
{
    public StickyOffersModel() => Load();

    public override string SaveID => "StickyOffers";

    public void SaveSnapshots(IEnumerable<StickyOfferSnapshot> snapshots)
    {
        // A new list, so later changes to the caller's collection don't reach the record.
        SaveObject.Snapshots = [.. snapshots];
        Save();
        VireoLogger.Log($"[Sticky] [Save] Saved {SaveObject.Snapshots.Count} snapshots");
    }

    public IReadOnlyList<StickyOfferSnapshot> LoadSnapshots()
    {
        VireoLogger.Log($"[Sticky] [Load] Loaded {SaveObject.Snapshots.Count} snapshots");
        return SaveObject.Snapshots;
    }
}
