/*
 * Shows a store product only when its theme group is the open one and in season, and hides its
 * object otherwise.
 */
using Services;

namespace Game;

/// <summary>A product that is sold only while its season runs.</summary>
public sealed class ThemeProduct : StoreProduct
{
    [Authored] internal EThemeGroup _group;

    public override void Show(StoreItem? data, Action<StoreProduct>? onPurchased, bool isReportViewed, bool isReportPurchased)
    {
        // IsOpenTheme is false when no activity is open, so the access behind it can't meet null.
        if (ThemeMgr.Instance.IsOpenTheme((int)_group) && ThemeMgr.Instance.OpenActivity!.IsInSeason)
            base.Show(data, onPurchased, isReportViewed, isReportPurchased);
        else
            Object.SetActive(false);
    }
}
