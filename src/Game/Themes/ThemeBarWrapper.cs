namespace Game;

/// <summary>The progress of a level, dressed for the theme to which it belongs.</summary>
public sealed class ThemeBarWrapper : Component
{
    [Authored] internal List<ThemeBar> _bars = [];

    ThemeBar? _current;

    /// <summary>Hides itself when no design fits.</summary>
    public void Refresh(RuntimeActivity? activity, int level, Predicate<RuntimeActivity?>? funcValid = null)
    {
        _current = ThemeDesign.Choose(_bars, activity, funcValid);
        _current?.Refresh(level);
        Object.SetActive(_current != null);
    }

    public void SetProgress(float progress, bool tween) => _current?.SetProgress(progress, tween);
    public void KillProgress() => _current?.KillProgress();
}
