namespace Game;

/// <summary>All that a window of the game's own sells, in groups.</summary>
public sealed class StoreContent : Component
{
    [Authored] internal List<StoreGroup> _groups = [];

    /// <summary>What the analytics hear of it: why it's seen, and whether its products are reported as seen.</summary>
    public string TriggeredBy { get; set; } = "";
    public bool IsReportViewed { get; set; }

    public StoreProduct? FindStoreProduct(string pid) => _groups.Select(group => group.FindStoreProduct(pid)).FirstOrDefault(static found => found != null);

    public void RefreshGroups()
    {
        foreach (var group in _groups)
        {
            (group.TriggeredBy, group.IsReportViewed) = (TriggeredBy, IsReportViewed);
            group.Refresh();
        }
    }

    protected override void OnFirstFrame()
    {
        GameIAPMgr.Instance.RefreshProducts();
        RefreshGroups();
    }
}
