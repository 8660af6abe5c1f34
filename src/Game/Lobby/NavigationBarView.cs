/*
 * Keeps track of the chosen tab and plays the bar's clips. A press on another tab raises
 * NavigationButtonPressed and changes nothing by itself; the listener has to call SwitchScreen,
 * which refuses locked tabs, moves the selection and then raises ScreenChanged. Initialize comes
 * first, since it wires the presses and gives the buttons their first state.
 */
using Runtime;

namespace Game;

/// <summary>The bar of tabs at the foot of the lobby.</summary>
public sealed class NavigationBarView : Component
{
    const string SHOW_ANIMATION = "CLIP_NavigationBar_Appear", HIDE_ANIMATION = "CLIP_NavigationBar_Hide", IDLE_ANIMATION = "CLIP_NavigationBar_Idle";

    [Authored] internal List<NavigationBarButtonView> _buttons = [];
    [Authored] internal AniWrapper _aniWrapper = null!;

    ENavigationBarButtonId _selectedButton = ENavigationBarButtonId.Home;

    /// <summary>Another tab was chosen.</summary>
    public event Action<ENavigationBarButtonId>? ScreenChanged;

    /// <summary>The player wants another tab.</summary>
    public event Action<ENavigationBarButtonId>? NavigationButtonPressed;

    /// <summary>
    /// Meant to run once: a second call would subscribe again, and each press would be reported
    /// twice.
    /// </summary>
    public void Initialize()
    {
        foreach (var button in _buttons)
        {
            button.Pressed += OnButtonPressed;
            button.SetState(button.ButtonId == _selectedButton ? ENavigationBarButtonState.Selected : ENavigationBarButtonState.Normal, isInstant: true);
        }
    }

    public void SwitchScreen(ENavigationBarButtonId id)
    {
        if (GetButtonById(id) is not { } chosen)
            return;
        if (chosen.CurrentState == ENavigationBarButtonState.Locked)
        {
            chosen.LockShake();
            return;
        }
        // The tab already chosen isn't filtered out here, so asking for it raises ScreenChanged
        // again.
        GetButtonById(_selectedButton)?.SetState(ENavigationBarButtonState.Normal, isInstant: false);
        chosen.SetState(ENavigationBarButtonState.Selected, isInstant: false);
        // Set before the event, so that a listener calling back into SwitchScreen finds the new
        // tab chosen.
        _selectedButton = id;
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        ScreenChanged?.Invoke(id);
    }

    public void SetLockedState(bool isLocked, ENavigationBarButtonId id) =>
        GetButtonById(id)?.SetState(isLocked ? ENavigationBarButtonState.Locked : ENavigationBarButtonState.Normal, isInstant: false);

    public void Show(bool isAnimated)
    {
        Object.SetActive(true);
        SetButtonsInteractable(true);
        if (isAnimated)
            _aniWrapper.Play(SHOW_ANIMATION, () => _aniWrapper.Play(IDLE_ANIMATION));
    }

    public void Hide(bool isAnimated)
    {
        // Presses stop counting at once, while an animated bar stays active until its clip has
        // ended.
        SetButtonsInteractable(false);
        if (isAnimated)
            _aniWrapper.Play(HIDE_ANIMATION, () => Object.SetActive(false));
        else
            Object.SetActive(false);
    }

    /// <summary>
    /// Null when no button has the id, which the methods here take as nothing to do.
    /// </summary>
    public NavigationBarButtonView? GetButtonById(ENavigationBarButtonId id) => _buttons.Find(button => button.ButtonId == id);

    void OnButtonPressed(ENavigationBarButtonId id)
    {
        if (id != _selectedButton)
            NavigationButtonPressed?.Invoke(id);
    }

    void SetButtonsInteractable(bool value)
    {
        foreach (var button in _buttons)
            button.SetInteractable(value);
    }
}
