/*
 * Keeps the entrance to a season's pack up to date while the component is enabled. Refresh sets
 * the entrance up anew after a theme challenge or purchase event, and ShowTime renews its hours
 * and minutes every second. Show, handed to the entrance as its callback, picks the window of the
 * open season. Listeners added in OnEnabled must be removed in OnDisabled.
 */
using Runtime;

namespace Game;

/// <summary>Leads from the map of a season to its pack.</summary>
public sealed class ThemeOffer : Component
{
    [Authored] internal ThemeOfferEntrance _entrance = null!;

    static ThemeMgr Themes => ThemeMgr.Instance;

    protected override void OnEnabled()
    {
        CrossCtxEvtManager.AddEvtListener(CrossConst.THEME_CHALLENGE, Refresh);
        CrossCtxEvtManager.AddEvtListener(CrossConst.PRODUCT_PURCHASED, Refresh);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
        // The events tell only of later changes, so the first state is drawn here.
        Refresh(null);
    }

    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.THEME_CHALLENGE, Refresh);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.PRODUCT_PURCHASED, Refresh);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
    }

    void Refresh(object? _)
    {
        _entrance.Refresh(Themes.OpenActivity, Show, static season => season == Themes.CurrentActivity);
        ShowTime();
    }

    void ShowTime()
    {
        // Without an open season, or past its deadline, the last time set stays.
        if (Themes.OpenActivity?.CheckDeadline(out var h, out var m, out _) == true)
            _entrance.SetTime(h, m);
    }

    static void Show()
    {
        if (Themes.IsVDayTheme())
            ValentineMediator.Show(pop: false, null);
        else if (Themes.IsPsdTheme())
            PatrickMediator.Show(null, VsqTriggeredBy.direct_widget);
        else if (Themes.IsWDayTheme())
            WomensMediator.Show(pop: false, null, VsqTriggeredBy.direct_widget);
        else if (Themes.IsEasterTheme())
            EasterMediator.Show(pop: false, null, VsqTriggeredBy.direct_widget);
    }
}
