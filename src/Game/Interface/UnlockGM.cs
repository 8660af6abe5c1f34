/*
 * Counts a fixed sequence of taps in _step and shows the password field and its button only when
 * the sequence is complete. Init wires the buttons and starts from the closed state; each title's
 * handler works out the next step and hands it to Go, which stores it with the time that the
 * following tap is measured against. The right code hides the field again and calls the callback
 * given to Init.
 */
using System.Globalization;
using Runtime;
using Services;

namespace Game;

/// <summary>
/// Guards the panel for testers: ten quick taps on the title of the settings, one on each of the titles of vibration,
/// sound and music, and then the code. Only builds for testers begin it.
/// </summary>
public sealed class UnlockGM : Component
{
    const int TitleTaps = 10;
    const int ShakeStep = TitleTaps + 1, SoundStep = ShakeStep + 1;
    const float ClickInterval = 1f;

    [Authored] internal InputField m_inputPassword = null!;
    [Authored] internal Button m_btnSure = null!;
    [Authored] internal Button _settingTitle = null!;
    [Authored] internal Button _shakeTitle = null!;
    [Authored] internal Button _soundTitle = null!;
    [Authored] internal Button _musicTitle = null!;

    int _step;
    double _clickTime;
    Action? _onUnlockCallback;

    public void Init(Action onUnlockCallback)
    {
        _onUnlockCallback = onUnlockCallback;
        _settingTitle.Clicked.Add(ClickSettingTitle);
        _shakeTitle.Clicked.Add(ClickShakeTitle);
        _soundTitle.Clicked.Add(ClickSoundTitle);
        _musicTitle.Clicked.Add(ClickMusicTitle);
        m_btnSure.Clicked.Add(OnClickSure);
        ResetUnlockGM();
    }

    public void ResetUnlockGM()
    {
        (_step, _clickTime) = (0, 0);
        SetPasswordActive(false);
    }

    public void SetPasswordActive(bool active)
    {
        m_inputPassword.Object.SetActive(active);
        m_btnSure.Object.SetActive(active);
    }

    /// <summary>
    /// The first tap gives 1 and the tenth 10. A late tap, or an eleventh, counts as a new first
    /// one and gives 1, whereas the other titles fall back to 0 when tapped late or out of turn.
    /// </summary>
    public void ClickSettingTitle() => Go(IsQuick() && _step < TitleTaps ? _step + 1 : 1, nameof(ClickSettingTitle));
    public void ClickShakeTitle() => Go(IsQuick() && _step == TitleTaps ? ShakeStep : 0, nameof(ClickShakeTitle));
    public void ClickSoundTitle() => Go(IsQuick() && _step == ShakeStep ? SoundStep : 0, nameof(ClickSoundTitle));

    public void ClickMusicTitle()
    {
        var isOpen = IsQuick() && _step == SoundStep;
        if (isOpen)
            SetPasswordActive(true);
        Go(isOpen ? SoundStep : 0, nameof(ClickMusicTitle));
    }

    // Without a code in the settings it stays closed.
    void OnClickSure()
    {
        var code = Publisher.Config.GetConfigValue("debugPanelCode", "");
        if (code == "" || m_inputPassword.Value != code)
            return;
        // Hides the field and clears the steps before the callback runs, so the whole sequence is
        // needed to get here again.
        ResetUnlockGM();
        _onUnlockCallback?.Invoke();
    }

    bool IsQuick() => App.Current.Clock.RealNow - _clickTime < ClickInterval;

    void Go(int step, string click)
    {
        (_step, _clickTime) = (step, App.Current.Clock.RealNow);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"{click} {step}"));
    }
}
