using Runtime;

namespace Game;

/// <summary>The window after a won level, as other windows know it.</summary>
public abstract class BaseResultMediator : PausingMediator<ResultView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ResultMediator>("Result", "resultView", UI.s_popWinMid);

    protected static GameData Player => GameData.Instance;

    /// <summary>Goes on at once, whatever the window still wanted to say.</summary>
    public void NextLevel()
    {
        Player.AudioEffectButton();
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_NEXT, 0);
    }
}
