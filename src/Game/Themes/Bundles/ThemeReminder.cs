namespace Game;

/// <summary>Reminds the player of a season's pack every few won levels, on the way from the result to the lobby.</summary>
public static class ThemeReminder
{
    const int LevelsBetween = 3;

    static GameData Player => GameData.Instance;

    /// <summary>A main level is won. Only players who have seen the pack are reminded of it.</summary>
    public static void CountWonLevel()
    {
        if (RemindingTheme is { } theme && Player.IsThemePopOpened(theme))
            Player.SetThemePassLevels(theme, Player.GetThemePassLevels(theme) + 1);
    }

    /// <summary>True when the pack is shown, or was due: then the way to the lobby goes on by itself.</summary>
    public static bool PopUpThemeOffer()
    {
        if (!ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var level) || level.Mode != ELevelMode.kNormal)
            return false;
        if (RemindingTheme is not { } theme || !Player.IsThemePopOpened(theme) || Player.GetThemePassLevels(theme) < LevelsBetween)
            return false;
        Player.SetThemePassLevels(theme, 0);
        if (ThemeMgr.Instance.IsVDayTheme())
            ValentineMediator.Show(pop: true, GoToLobby);
        else
            WomensMediator.Show(pop: true, GoToLobby, VsqTriggeredBy.end_level);
        return true;
    }

    /// <summary>The open season, if it's one of those that remind the player.</summary>
    static int? RemindingTheme => ThemeMgr.Instance.IsVDayTheme() || ThemeMgr.Instance.IsWDayTheme() ? ThemeMgr.Instance.OpenActivity!.Config.Gp : null;

    static void GoToLobby() => UIUtility.GotoReturn(isRVMissed: true);
}
