/*
 * Offers its pack through the base's Offer, which counts unasked showings under keys that begin
 * with "easter"; pop: false skips that count.
 */
using Runtime;

namespace Game;

/// <summary>Sells the pack of the egg hunt.</summary>
public sealed class EasterMediator() : ThemeBundleMediator<EasterView>(EThemeGroup.kEaster)
{
    public static readonly UIInfo s_view = UIInfo.Of<EasterMediator>("Login", "easterView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(bool pop, Action? callback, string triggeredBy = VsqTriggeredBy.pop_up) => Offer(s_view, EThemeGroup.kEaster, "easter", pop, callback, triggeredBy);
}
