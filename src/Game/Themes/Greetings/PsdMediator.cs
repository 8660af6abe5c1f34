/*
 * Names its theme twice, and both must agree: Greet checks it before opening, the constructor's
 * serves the countdown and start button.
 */
using Runtime;

namespace Game;

/// <summary>Greets the player with the lucky days.</summary>
public sealed class PsdMediator() : ThemeGreetingMediator<PsdView>(EThemeGroup.kPsd)
{
    public static readonly UIInfo s_view = UIInfo.Of<PsdMediator>("Level", "psdView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(Action? callback) => Greet(s_view, EThemeGroup.kPsd, callback);
}
