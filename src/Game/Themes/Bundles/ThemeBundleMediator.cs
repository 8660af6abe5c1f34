using Runtime;

namespace Game;

/// <summary>Sells the pack of a season while that runs.</summary>
public abstract class ThemeBundleMediator<TView>(EThemeGroup theme) : OfferMediator<TView> where TView : ThemeBundleView, new()
{
    const int PopsPerDay = 5;

    static ThemeMgr Themes => ThemeMgr.Instance;

    /// <param name="key">What the stored count of the day begins with.</param>
    /// <param name="pop">It comes by itself: not to owners, and not all the time.</param>
    /// <param name="callback">Called once: when the window has closed, or at once when it doesn't open.</param>
    /// <param name="triggeredBy">For the analytics; null for what the window's template says.</param>
    protected static void Offer(UIInfo offer, EThemeGroup theme, string key, bool pop, Action? callback, string? triggeredBy)
    {
        if (!IsOpen(theme) || pop && (GameIAPMgr.Instance.IsThemePurchased(theme) || !TryCountPop(key)))
        {
            callback?.Invoke();
            return;
        }
        GameData.Instance.SetThemePopOpened((int)theme);
        Open(offer, callback, triggeredBy);
    }

    protected static bool IsOpen(EThemeGroup theme) => Themes.IsOpenTheme((int)theme) && Themes.OpenActivity!.CheckDeadline(out _, out _, out _);

    protected override void InitData() => CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);

    protected override void BindUIData()
    {
        OnSecondChanged();
        var product = View._product;
        if (View.Data is string triggeredBy)
            product.triggered_by = triggeredBy;
        product.Show(GameIAPMgr.Instance.GetProduct(product.product_id), _ => OnPurchased(), isReportViewed: true, isReportPurchased: true);
        var isOwned = !product.Object.IsActiveSelf;
        View._owned.SetActive(isOwned);
        // What is still sold shows them itself.
        if (isOwned)
            View._contents.Show(GameIAPMgr.Instance.GetRewards(product.product_id)?.GetRewards() ?? []);
    }

    protected override void WinClose() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);

    protected virtual void OnPurchased() => View._owned.SetActive(true);

    protected virtual void OnSeasonOver() => Close();

    void OnSecondChanged()
    {
        if (!Themes.IsOpenTheme((int)theme) || !Themes.OpenActivity!.CheckDeadline(out var h, out var m, out var s))
            OnSeasonOver();
        else if (View._lbl_love_time is { } label)
            label.Value = UIUtility.FormatDeadline(h, m);
        else
            View._product.time_left = (h * 60 + m) * 60 + s;
    }

    /// <summary>False once it has come often enough today.</summary>
    static bool TryCountPop(string key)
    {
        var (stored, today) = (Preferences.Current, GameData.Instance.GetCurDate());
        var (dateKey, countKey) = (key + "_pop_date", key + "_pop_count");
        var count = stored.GetText(dateKey) == today ? stored.GetInt(countKey) : 0;
        if (count >= PopsPerDay)
            return false;
        stored.Together(() =>
        {
            stored.SetText(dateKey, today);
            stored.SetInt(countKey, count + 1);
        });
        return true;
    }
}
