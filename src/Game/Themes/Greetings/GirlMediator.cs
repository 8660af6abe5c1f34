/*
 * Greets through the generic base, whose flag for having been shown is separate for each view
 * type, so other seasons don't block it.
 */
using Runtime;

namespace Game;

/// <summary>Greets the player with the flower days.</summary>
public sealed class GirlMediator() : ThemeGreetingMediator<GirlView>(EThemeGroup.kWDay)
{
    public static readonly UIInfo s_view = UIInfo.Of<GirlMediator>("Level", "girlView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(Action? callback) => Greet(s_view, EThemeGroup.kWDay, callback);
}
