namespace Game;

/// <summary>Lets the level rest while something lies over it: nobody loses its time, or that of a booster, to a window.</summary>
sealed class LevelRest
{
    ILevelManager? _level;

    /// <summary>Does nothing where no level is played, or when it rests for this one already.</summary>
    public void Begin()
    {
        if (_level != null || Find<GameplayContext>() is not { IsEntered: true })
            return;
        _level = Find<ILevelManager>();
        _level?.Pause();
    }

    public void End()
    {
        _level?.Resume();
        _level = null;
    }

    static T? Find<T>() where T : class => ScopeRegistry.Instance.TryResolveInScope<T>(GameplayInstaller.SCOPE_NAME, out var service) ? service : null;
}
