/*
 * Hands its window to Greet, which opens it only for a running, unwon season on the day's first
 * start.
 */
using Runtime;

namespace Game;

/// <summary>Greets the player with the egg hunt.</summary>
public sealed class EggMediator() : ThemeGreetingMediator<EggView>(EThemeGroup.kEaster)
{
    public static readonly UIInfo s_view = UIInfo.Of<EggMediator>("Level", "eggView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(Action? callback) => Greet(s_view, EThemeGroup.kEaster, callback);
}
