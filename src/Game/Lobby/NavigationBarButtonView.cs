/*
 * Draws one tab from a single progress number, 0 when it isn't chosen and 1 when it is. SetState
 * turns the state into that number and either applies it at once or runs a motion towards it, each
 * step going through UpdateSelectedState. A press is only passed on through Pressed; the bar that
 * listens decides whether the state changes.
 */
using System.Globalization;
using Toolbox;

namespace Game;

/// <summary>A tab of the lobby: it grows and is named while it's chosen, and bears a padlock until the player has come far enough.</summary>
public sealed class NavigationBarButtonView : Component
{
    [Authored] internal ENavigationBarButtonId _id;
    [Authored] internal Button _select = null!;
    [Authored] internal RectTransform _ctrlIcon = null!;
    [Authored] internal RectTransform _ctrlText = null!;
    [Authored] internal NavigationBarButtonLayout _iconLayout = new();
    [Authored] internal NavigationBarButtonLayout _textLayout = new();
    [Authored] internal Text _label = null!;
    [Authored] internal Image _selectedBackground = null!;
    [Authored] internal Image _iconNotification = null!;
    [Authored] internal Animator _lock = null!;
    [Authored] internal ZynGrey _lockedGrey = null!;

    /// <summary>Says when the tab opens.</summary>
    [Authored] internal Animator? _tooltip;
    [Authored] internal Text? _tooltipText;

    [Authored] internal float _animationDuration = 0.2f;

    Motion? _animationTween;
    /// <summary>
    /// The value applied last, so that a motion cut short is followed by one that starts where it
    /// stopped.
    /// </summary>
    float _progress;

    public event Action<ENavigationBarButtonId>? Pressed;

    public ENavigationBarButtonId ButtonId => _id;

    /// <summary>The red dot.</summary>
    public Image RedPoint => _iconNotification;

    public ENavigationBarButtonState CurrentState { get; private set; }

    public void SetState(ENavigationBarButtonState state, bool isInstant)
    {
        CurrentState = state;
        // Locked shares progress 0 with Normal, so a tab that gets locked also shrinks back.
        var (isLocked, progress) = (state == ENavigationBarButtonState.Locked, state == ENavigationBarButtonState.Selected ? 1f : 0f);
        _lock.Object.SetActive(isLocked);
        _label.Object.SetActive(!isLocked);
        // Stops the drawing only; whether the dot's object is active is left to whoever holds
        // RedPoint.
        foreach (var part in _iconNotification.Object.GetAllInChildren<Graphic>(includeInactive: true))
            part.Enabled = !isLocked;
        _lockedGrey.SetGrey(isLocked);
        // Stopped first, or the old motion would go on writing its progress over the new state's.
        _animationTween?.Stop();
        if (isInstant || !IsRunning)
            UpdateSelectedState(progress);
        else
            _animationTween = Motion.Value(_progress, progress, _animationDuration, UpdateSelectedState).Eased(Ease.OutQuad).Bind(this);
    }

    public void SetOpeningLevel(int level) => _tooltipText?.Value = string.Create(CultureInfo.InvariantCulture, $"Opens at level {level}");

    public void LockShake()
    {
        _tooltip?.SetTrigger("Tap");
        _lock.Play("Anim_Lock_Shake");
    }

    public void SetInteractable(bool value) => _select.Interactable = value;

    protected override void OnCreated() => _select.Clicked.Add(() => Pressed?.Invoke(_id));

    /// <summary>
    /// Blends place, size and opacity together: between scales 1 and 1.2, progress 0.5 gives 1.1.
    /// </summary>
    void UpdateSelectedState(float progress)
    {
        _progress = progress;
        _iconLayout.Apply(_ctrlIcon, progress);
        _textLayout.Apply(_ctrlText, progress);
        _selectedBackground.SetAlpha(progress);
        _label.SetAlpha(progress);
    }
}
