using System.Globalization;

namespace Game;

/// <summary>Says in the lobby how far the player is on their way to look through pieces, or that they can do so.</summary>
public sealed class WinStreakCounter : Component
{
    [Authored] internal Text _wins = null!;

    /// <summary>Takes the place of the wins once there are enough.</summary>
    [Authored] internal SceneObject _active = null!;

    WinStreakManager? _winStreakManager;

    public void Construct(WinStreakManager? winStreakManager = null) => _winStreakManager = winStreakManager;

    protected override void OnEnabled()
    {
        if (_winStreakManager is not { IsOn: true } streak)
        {
            Object.SetActive(false);
            return;
        }
        _active.SetActive(streak.XRayIsActive);
        _wins.Object.SetActive(!streak.XRayIsActive);
        _wins.Value = string.Create(CultureInfo.InvariantCulture, $"{streak.GetWinStreakCount()}/{streak.GetWinStreakStageTotalCount()}");
    }
}
