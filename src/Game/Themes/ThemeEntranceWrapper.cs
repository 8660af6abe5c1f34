namespace Game;

/// <summary>The entrance to a themed event, dressed for its theme.</summary>
public sealed class ThemeEntranceWrapper : Component
{
    [Authored] internal List<ThemeEntrance> _entrances = [];

    ThemeEntrance? _current;

    /// <summary>Hides itself when there is nothing to enter.</summary>
    public void Refresh(RuntimeActivity? activity, Action onClick, Predicate<RuntimeActivity?>? funcValid = null)
    {
        _current = ThemeDesign.Choose(_entrances, activity, funcValid);
        _current?.Refresh(onClick);
        Object.SetActive(_current != null);
    }

    /// <param name="h">All hours, with those of whole days.</param>
    public void SetTime(int h, int m) => _current?.SetTime(h, m);
}
