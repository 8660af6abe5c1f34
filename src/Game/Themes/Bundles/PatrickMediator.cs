using Runtime;

namespace Game;

/// <summary>Sells the pack of the lucky days, only to players who don't have it, and never by itself.</summary>
public sealed class PatrickMediator() : ThemeBundleMediator<PatrickView>(EThemeGroup.kPsd)
{
    public static readonly UIInfo s_view = UIInfo.Of<PatrickMediator>("Login", "patrickView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(Action? callback, string triggeredBy = VsqTriggeredBy.pop_up)
    {
        if (IsOpen(EThemeGroup.kPsd) && !GameIAPMgr.Instance.IsThemePurchased(EThemeGroup.kPsd))
            Open(s_view, callback, triggeredBy);
        else
            callback?.Invoke();
    }

    protected override void OnPurchased() => Close();

    // Whoever looks at it may still buy it.
    protected override void OnSeasonOver() => View._product.time_left = 0;
}
