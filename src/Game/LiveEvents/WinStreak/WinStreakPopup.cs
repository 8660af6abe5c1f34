using Runtime;

namespace Game;

/// <summary>Tells the player, once, that enough wins in a row let them look through pieces. Then they are shown how.</summary>
public sealed class WinStreakPopup : PopupView
{
    public const string Address = "CoreGameplay/WinStreakPopup";

    public override string PopupName => "WinStreakPopup";

    public override void OnCloseButtonPressed()
    {
        // Below whatever else the level introduces after this.
        UIManager.Instance.ShowUI(GuideMediator.s_view);
        base.OnCloseButtonPressed();
    }
}
