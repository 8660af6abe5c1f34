using Runtime;

namespace Game;

/// <summary>The lobby's way to the map of the running season; between seasons, to the event that is always open.</summary>
public sealed class ThemeDoor : Component
{
    [Authored] internal ThemeEntranceWrapper _entrance = null!;

    static ThemeMgr Themes => ThemeMgr.Instance;

    static RuntimeActivity? Goal => Themes.OpenActivity ?? Themes.GetEnableActivities().FirstOrDefault();

    protected override void OnEnabled()
    {
        CrossCtxEvtManager.AddEvtListener(CrossConst.THEME_CHANGED, Refresh);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
        Refresh(null);
    }

    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.THEME_CHANGED, Refresh);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
    }

    void Refresh(object? _)
    {
        _entrance.Refresh(Goal, static () => Themes.Active(Goal!), static activity => activity != null);
        ShowTime();
    }

    // A season that has ended closes the door.
    void ShowTime()
    {
        if (Themes.OpenActivity is not { } season)
            return;
        if (season.CheckDeadline(out var hours, out var minutes, out _))
            _entrance.SetTime(hours, minutes);
        else
            Themes.RefreshOpenActivity();
    }
}
