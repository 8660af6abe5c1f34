/*
 * Offers its pack through the base's Offer with "vday" as the key; callers can't name a trigger,
 * so the template's own is kept.
 */
using Runtime;

namespace Game;

/// <summary>Sells the pack of the season of hearts.</summary>
public sealed class ValentineMediator() : ThemeBundleMediator<ValentineView>(EThemeGroup.kVDay)
{
    public static readonly UIInfo s_view = UIInfo.Of<ValentineMediator>("Login", "valentineView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(bool pop, Action? callback) => Offer(s_view, EThemeGroup.kVDay, "vday", pop, callback, triggeredBy: null);
}
