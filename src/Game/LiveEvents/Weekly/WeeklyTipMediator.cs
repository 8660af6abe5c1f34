/*
 * A pop-up opened from the symbol button of the weekly window; its own button only closes it.
 */
using Runtime;

namespace Game;

/// <summary>Explains how tasks lead to chests.</summary>
public sealed class WeeklyTipMediator : GameMediator<WeeklyTipView>
{
    public static readonly UIInfo s_view = UIInfo.Of<WeeklyTipMediator>("Weekly", "weeklyTipView", UI.s_popWin);

    protected override void BindUIEvent() => View._btn_start.Clicked.Add(Close);
}
