/*
 * Offers its pack through the base's Offer, with "wday" as the key of the daily count; a closed
 * season just runs the callback.
 */
using Runtime;

namespace Game;

/// <summary>Sells the pack of the flower days.</summary>
public sealed class WomensMediator() : ThemeBundleMediator<WomensView>(EThemeGroup.kWDay)
{
    public static readonly UIInfo s_view = UIInfo.Of<WomensMediator>("Login", "womensView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(bool pop, Action? callback, string triggeredBy = VsqTriggeredBy.pop_up) => Offer(s_view, EThemeGroup.kWDay, "wday", pop, callback, triggeredBy);
}
