using Runtime;

namespace Game;

/// <summary>A part of the store with a name of its own. It goes when nothing in it can be bought.</summary>
public sealed class StoreGroup : Component
{
    /// <summary>Sells a life without adverts, and goes with the last of them.</summary>
    [Authored] internal bool _isNoAds;

    [Authored] internal List<StoreProduct> _products = [];
    [Authored] internal List<StoreProductWrapper> _wrappers = [];
    [Authored] internal List<DynamicStoreProduct> _dynamics = [];

    public string TriggeredBy { get; set; } = "";
    public bool IsReportViewed { get; set; }

    public void Refresh()
    {
        if (_isNoAds && GameIAPMgr.Instance.IsNoAdsPurchased())
            Object.SetActive(false);
        else
            Show(TriggeredBy, IsReportViewed);
    }

    /// <param name="triggeredBy">Empty: each product says it by itself.</param>
    public void Show(string triggeredBy, bool isReportViewed)
    {
        // What stands in it can only be seen, and tell so, with the group.
        Object.SetActive(true);
        foreach (var product in _products)
        {
            if (triggeredBy != "")
                product.triggered_by = triggeredBy;
            product.Show(GameIAPMgr.Instance.GetProduct(product.product_id), OnProductPurchased, isReportViewed, isReportPurchased: true);
        }
        foreach (var wrapper in _wrappers)
            wrapper.Show(OnProductPurchased, triggeredBy, isReportViewed);
        foreach (var slot in _dynamics)
            slot.Show(OnProductPurchased, triggeredBy, isReportViewed);
        Object.SetActive(
            _products.Exists(static product => product.Object.IsActiveSelf)
            || _wrappers.Exists(static wrapper => wrapper.Object.IsActiveSelf)
            || _dynamics.Exists(static slot => slot.Current != null));
    }

    /// <summary>A product that stands here by itself goes by its whole id, one of several by its beginning too.</summary>
    public StoreProduct? FindStoreProduct(string pid)
    {
        if (pid == "")
            return null;
        return _products.Find(product => product.Object.IsActive && product.product_id == pid)
            ?? _wrappers.Select(static wrapper => wrapper.Current?.product).Concat(_dynamics.Select(static slot => slot.Current))
                .FirstOrDefault(product => product?.product_id.StartsWith(pid, StringComparison.Ordinal) == true);
    }

    protected override void OnEnabled() => CrossCtxEvtManager.AddEvtListener(CrossConst.NOADS_PURCHASED, OnNoAdsPurchased);

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveEvtListener(CrossConst.NOADS_PURCHASED, OnNoAdsPurchased);

    void OnNoAdsPurchased(object? isPurchased)
    {
        if (_isNoAds && isPurchased is true)
            Object.SetActive(false);
    }

    void OnProductPurchased(StoreProduct _)
    {
        if (_isNoAds && GameIAPMgr.Instance.IsNoAdsPurchased())
            CrossCtxEvtManager.PubEvt(CrossConst.NOADS_PURCHASED, true);
        Refresh();
    }
}
