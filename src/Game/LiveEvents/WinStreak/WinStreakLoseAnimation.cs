/*
 * Sets the bar at once to the streak that was lost, then runs it down to zero without waiting for
 * the end.
 */
namespace Game;

/// <summary>Shows the wins in a row run out.</summary>
public sealed class WinStreakLoseAnimation : Component
{
    [Authored] internal WinStreakSegmentedBarView _bar = null!;
    [Authored] internal float _duration = 0.35f;

    public void Init(int stepsNumber, int currentProgress)
    {
        Object.SetActive(true);
        _bar.Setup(stepsNumber);
        _bar.SetStepInstant(currentProgress);
        _ = _bar.RunTo(0, _duration);
    }
}
