using Kit;
using Runtime;

namespace Game;

/// <summary>The sheet on which the level screen lies.</summary>
public sealed class GameplayCanvas : Component
{
    [Authored] internal LevelView? _levelView;
    [Authored] internal ResourceCollectedPresenter? _resourceCollectedPresenter;

    /// <summary>How many of the level's screws are out, and the coins for all of them.</summary>
    [Authored] internal ProgressBarWithSecondaryText? _screwProgressBar;

    public ProgressBarWithSecondaryText ScrewProgressBar => _screwProgressBar!;
    public Canvas Canvas => Get<Canvas>()!;

    public void SetState(bool isEnabled)
    {
        _resourceCollectedPresenter!.Object.SetActive(isEnabled);
        if (isEnabled)
            _levelView!.PlayAppear();
    }

    protected override void OnCreated() => Canvas.Camera = UIRoot2d.Instance!.UiCam;
}
