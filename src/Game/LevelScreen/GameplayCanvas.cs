using Kit;
using Runtime;

namespace Game;

/// <summary>The sheet on which the level screen lies.</summary>
public sealed class GameplayCanvas : Component
{
    const string BADGE_MODIFIER = "badge_modifier_left";

    [Authored] internal LevelView? _levelView;
    [Authored] internal ResourceCollectedPresenter? _resourceCollectedPresenter;

    /// <summary>How many of the level's screws are out, and the coins for all of them.</summary>
    [Authored] internal ProgressBarWithSecondaryText? _screwProgressBar;

    BadgeSpawner? _badgeSpawner;

    public ProgressBarWithSecondaryText ScrewProgressBar => _screwProgressBar!;
    public Canvas Canvas => Get<Canvas>()!;

    public void Construct(BadgeSpawner? badgeSpawner = null) => _badgeSpawner = badgeSpawner;

    public void SetState(bool isEnabled)
    {
        _resourceCollectedPresenter!.Object.SetActive(isEnabled);
        if (isEnabled)
            _levelView!.PlayAppear();
        MakeRoom();
    }

    protected override void OnCreated()
    {
        Canvas.Camera = UIRoot2d.Instance!.UiCam;
        _resourceCollectedPresenter!.LayoutUpdated += MakeRoom;
    }

    protected override void OnDestroyed() => _badgeSpawner.OrNull()?.SetLeftHolderYPosModifier(BADGE_MODIFIER, 0f);

    /// <summary>The badges on the left stand below what is counted there.</summary>
    void MakeRoom() => _badgeSpawner.OrNull()?.SetLeftHolderYPosModifier(
        BADGE_MODIFIER, _resourceCollectedPresenter!.Object.IsActive ? -_resourceCollectedPresenter.GetLayoutHeight() : 0f);
}
