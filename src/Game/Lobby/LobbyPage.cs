namespace Game;

/// <summary>
/// One of the lobby's screens, which lie side by side. A screen that was hidden stays in sight for a moment, so that
/// nothing flickers when it is shown again or slides away.
/// </summary>
public sealed class LobbyPage : Component
{
    const float HideDelay = 0.25f;

    [Authored] internal Animator _animator = null!;
    [Authored] internal CanvasGroup _group = null!;

    /// <summary>Told when the screen is shown: its place in the row, and whether it appears there at once instead of sliding in.</summary>
    [Authored] internal BoundEvent<int, bool> _screenChanged = new();

    [Authored] internal int _place;

    Motion? _hiding;

    public void Show(bool appears)
    {
        _hiding?.Stop();
        Object.SetActive(true);
        _group.Interactable = true;
        _animator.SetTrigger(appears ? "Appear" : "Idle");
        _screenChanged.Raise(_place, appears);
    }

    public void Hide()
    {
        if (!Object.IsActive || _hiding is { IsRunning: true })
            return;
        // Behind the map of an event nobody sees it go, and it would look out over the level that follows.
        if (Object.GetInParents<Canvas>(includeInactive: true) is { Enabled: false })
            Object.SetActive(false);
        else
            _hiding = Motion.After(HideDelay, () => Object.SetActive(false)).Bind(this);
    }

    /// <summary>Makes room for a level. What is pressed on the way out doesn't count.</summary>
    public void Leave()
    {
        _group.Interactable = false;
        _animator.SetTrigger("Hide");
    }
}
