using Toolbox;

namespace Game;

/// <summary>What leads new players, and those who are stuck.</summary>
public sealed partial class LevelView
{
    /// <summary>A hand that taps on a screw of the board.</summary>
    [Authored] internal UIAnchorBinder? _tuClickScrew;
    [Authored] internal SceneObject? _tuClickScrewTip;
    [Authored] internal SceneObject? _tuRotate;
    [Authored] internal SceneObject? _tuRotateTip;

    /// <summary>Points at the buttons that bring the board closer.</summary>
    [Authored] internal SceneObject? _tuPlus;
    [Authored] internal SceneObject? _tuPlusTip;

    /// <summary>Keeps touches from the board while the player tries the zoom.</summary>
    [Authored] internal SceneObject? _imgBlock;

    /// <summary>Pulses all boosters that could help with the last hole.</summary>
    [Authored] internal PropScaleTutorial? _scaleOneHole;

    /// <summary>Seconds between two pulses of a booster.</summary>
    [Authored] internal float _hintInterval = 20f;

    public bool IsClickScrewTutorialVisible => _tuClickScrew!.Object.IsActive;
    public bool IsRotateTutorialVisible => _tuRotate!.IsActive;
    public bool IsZoomTutorialVisible => _tuPlus!.IsActive;
    public bool IsHoleTutorialPlaying => _addHole!.Hint.IsPlaying;
    public bool IsOneTutorialPlaying => _scaleOneHole!.IsPlaying;
    public float HoleTutorialInterval => _hintInterval;

    /// <param name="screwPoint">In the world of the board; the hand stays on it.</param>
    public void ShowClickScrewTutorial(Transform screwPoint)
    {
        _tuClickScrew!.TargetPoint = screwPoint;
        _tuClickScrew.Object.SetActive(true);
        _tuClickScrewTip!.SetActive(true);
    }

    public void HideClickScrewTutorial()
    {
        _tuClickScrew!.Object.SetActive(false);
        _tuClickScrewTip!.SetActive(false);
    }

    public void ShowRotateTutorial(bool show)
    {
        _tuRotate!.SetActive(show);
        _tuRotateTip!.SetActive(show);
    }

    public void ShowZoomTutorial(bool show)
    {
        _tuPlus!.SetActive(show);
        _tuPlusTip!.SetActive(show);
        _imgBlock!.SetActive(show);
        if (show)
            SetZoomVisible(true);
    }

    public void PlayHoleTutorial() => _addHole!.Hint.Play();
    public void StopHoleTutorial() => _addHole!.Hint.Stop(immediate: false);

    public void PlayOneHoleTutorial() =>
        _scaleOneHole!.Play([.. Boosters.Where(static booster => booster.Unlock.IsUnlock).Select(static booster => booster.Hint.Transform)]);

    public void StopOneTutorial() => _scaleOneHole!.Stop(immediate: false);
}
