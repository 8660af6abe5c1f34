using Game;
using Runtime;

namespace Gallery;

/// <summary>The boxes for wins in a row, after this many of them.</summary>
static class WinBoxesPage
{
    public static Action<Stage> With(int wins) => stage =>
    {
        StartPage.Game(12)(stage);
        StartPage.CloseWindows(stage);
        GameData.Instance.ClearCurWinTimes();
        for (var i = 0; i < wins; i++)
            GameData.Instance.SetCurWinTimes(GameData.Instance.GetCurWinTimes() + 1);
        UIManager.Instance.ShowUI(WinMediator.s_view);
    };
}
