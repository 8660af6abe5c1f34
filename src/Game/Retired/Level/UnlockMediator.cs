using Runtime;

namespace Game;

/// <summary>Tells that locked boxes can be opened. The level waits until the player has read it.</summary>
public sealed class UnlockMediator : PausingMediator<UnlockView>
{
    public static readonly UIInfo s_view = UIInfo.Of<UnlockMediator>("Level", "unlockView", UI.s_popWin);

    protected override void BindUIEvent()
    {
        View._btn_ok.Clicked.Add(Close);
        View._btn_close.Clicked.Add(Close);
    }
}
