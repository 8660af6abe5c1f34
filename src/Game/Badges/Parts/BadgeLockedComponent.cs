/*
 * Keeps a badge's locked and unlocked objects in step with its model, and turns the model's clicks
 * into scene events and a toast. Follow subscribes and shows everything once; after that only the
 * locked state is refreshed, while the just-unlocked object and the level labels stay as they were
 * set. The base class stores the model before it calls Follow, which Refresh and Fill rely on.
 */
using System.Globalization;

namespace Game;

/// <summary>Shows that a badge opens with a later level, and says so when it's tapped.</summary>
public sealed class BadgeLockedComponent : BadgeComponentView<BadgeLockedComponentModel>
{
    [Authored] internal SceneObject? _notLockedGO;
    [Authored] internal SceneObject? _lockGO;
    [Authored] internal SceneObject? _justUnlockedGO;
    [Authored] internal List<LockedText> _unlockLevelText = [];
    [Authored] internal string _toastTextFormat = "Unlocked at level {0}";

    /// <summary>Told whether the badge is locked.</summary>
    [Authored] internal BoundEvent<bool> _lockedStateChangedEvents = new();

    [Authored] internal BoundEvent _justUnlockTriggered = new();
    [Authored] internal BoundEvent _lockedClicked = new();
    [Authored] internal BoundEvent _justUnlockedClicked = new();

    protected override void Follow(BadgeLockedComponentModel model)
    {
        model.LockedClicked += Explain;
        model.JustUnlockedClicked += _justUnlockedClicked.Raise;
        model.LockedStateUpdated += Refresh;
        // The model reports only changes, so the state it starts with must be shown here.
        Refresh();
        _justUnlockedGO?.SetActive(model.IsJustUnlocked);
        if (model.IsJustUnlocked)
            _justUnlockTriggered.Raise();
        foreach (var text in _unlockLevelText)
            text.TextComponent.Value = Fill(text.TextFormat);
    }

    protected override void Leave(BadgeLockedComponentModel model)
    {
        model.LockedClicked -= Explain;
        // A delegate equals another with the same target and method, so this finds the one added
        // in Follow.
        model.JustUnlockedClicked -= _justUnlockedClicked.Raise;
        model.LockedStateUpdated -= Refresh;
    }

    void Refresh()
    {
        var isLocked = _data!.IsLocked;
        _notLockedGO?.SetActive(!isLocked);
        _lockGO?.SetActive(isLocked);
        _lockedStateChangedEvents.Raise(isLocked);
    }

    void Explain()
    {
        _lockedClicked.Raise();
        UIUtility.ShowToast(Fill(_toastTextFormat));
    }

    /// <summary>
    /// With level 12 the default toast reads "Unlocked at level 12".
    /// </summary>
    string Fill(string format) => string.Format(CultureInfo.InvariantCulture, format, _data!.UnlockedAfterLevel);
}

/// <summary>A label that names the level.</summary>
public sealed class LockedText
{
    public string TextFormat = "{0}";
    public Text TextComponent = null!;
}
