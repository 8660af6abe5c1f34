using Runtime;

namespace Game;

/// <summary>Leads from the lobby to the map of the season that runs.</summary>
public sealed class ThemeGate : Component
{
    [Authored] internal ThemeEntranceWrapper _entrance = null!;

    GameplayContext? _gameplayContext;

    static ThemeMgr Themes => ThemeMgr.Instance;

    public void Construct(GameplayContext gameplayContext) => _gameplayContext = gameplayContext;

    protected override void OnEnabled()
    {
        CrossCtxEvtManager.AddEvtListener(CrossConst.THEME_CHANGED, Refresh);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        Refresh(null);
    }

    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.THEME_CHANGED, Refresh);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    void Refresh(object? _)
    {
        _entrance.Refresh(Themes.OpenActivity, Enter, static activity => activity != null);
        ShowTime();
    }

    // Seasons may end in the middle of the player's day.
    void OnSecondChanged()
    {
        if (Themes.OpenActivity is { IsInSeason: false })
            Themes.RefreshOpenActivity();
        else
            ShowTime();
    }

    void ShowTime()
    {
        if (Themes.OpenActivity?.CheckDeadline(out var h, out var m, out _) == true)
            _entrance.SetTime(h, m);
    }

    void Enter()
    {
        // The player may tap it once more while the lobby makes room for a level.
        if (_gameplayContext is { IsEntered: false } && Themes.OpenActivity is { } season)
            Themes.Active(season, HomeRoom.Instance?.TakeWaiting());
    }
}
