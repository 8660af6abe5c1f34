namespace Game;

/// <summary>
/// Lets what lies below a window rest. Nobody loses a level's time, or that of a booster, to a window; and what turns and floats
/// only to be looked at stands still, so that it needn't be drawn anew in every frame.
/// </summary>
sealed class LevelRest
{
    ILevelManager? _level;
    GameplayContext? _covered;

    /// <summary>Does nothing when all rests for this one already.</summary>
    public void Begin()
    {
        var scene = Find<GameplayContext>();
        if (_covered == null)
            scene?.Cover();
        _covered ??= scene;
        if (_level != null || scene is not { IsEntered: true })
            return;
        _level = Find<ILevelManager>();
        _level?.Pause();
    }

    public void End()
    {
        _covered?.Uncover();
        _level?.Resume();
        (_covered, _level) = (null, null);
    }

    static T? Find<T>() where T : class => ScopeRegistry.Instance.TryResolveInScope<T>(GameplayInstaller.SCOPE_NAME, out var service) ? service : null;
}
