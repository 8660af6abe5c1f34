/*
 * Shows a window that the invitation and the rockets both open, and that only closes itself.
 */
using Runtime;

namespace Game;

/// <summary>Explains the race.</summary>
public sealed class RaceTipMediator : GameMediator<RaceTipView>
{
    public static readonly UIInfo s_view = UIInfo.Of<RaceTipMediator>("Activity", "raceTipView", UI.s_popWin);

    protected override void BindUIEvent() => View._btn_start.Clicked.Add(Close);
}
