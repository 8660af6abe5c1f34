namespace Game;

/// <summary>A badge that opens with a level.</summary>
public sealed class BadgeLockedComponentModel(bool isLocked, bool isJustUnlocked, int unlockedAfterLevel) : BadgeComponentModel
{
    bool _isLocked = isLocked;

    public event Action? LockedClicked;
    public event Action? JustUnlockedClicked;
    public event Action? LockedStateUpdated;

    public bool IsLocked
    {
        get => _isLocked;
        set
        {
            if (_isLocked == value)
                return;
            _isLocked = value;
            LockedStateUpdated?.Invoke();
        }
    }

    public bool IsJustUnlocked { get; } = isJustUnlocked;
    public int UnlockedAfterLevel { get; } = unlockedAfterLevel;

    /// <summary>The player tapped the locked badge, and wants to know why nothing opens.</summary>
    public void FireLockedClicked() => LockedClicked?.Invoke();

    public void FireJustUnlockedClicked() => JustUnlockedClicked?.Invoke();
}
