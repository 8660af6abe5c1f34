using Runtime;

namespace Game;

/// <summary>Greets the player with the season of hearts.</summary>
public sealed class LoveMediator() : ThemeGreetingMediator<LoveView>(EThemeGroup.kVDay)
{
    public static readonly UIInfo s_view = UIInfo.Of<LoveMediator>("Level", "loveView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(Action? callback) => Greet(s_view, EThemeGroup.kVDay, callback);
}
