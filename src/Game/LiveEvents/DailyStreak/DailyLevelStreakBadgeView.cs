/*
 * Shows the time left, the milestones and a mark for an unclaimed reward as its owner sets them,
 * and passes presses on through Clicked.
 */
using System.Globalization;

namespace Game;

/// <summary>A badge that says itself how the streak stands, for places without the lobby's badges.</summary>
public sealed class DailyLevelStreakBadgeView : Component
{
    [Authored] internal Button _button = null!;
    [Authored] internal Text _timerText = null!;
    [Authored] internal Text _milestonesText = null!;
    [Authored] internal SceneObject _unclaimedRewardIndicator = null!;

    public event Action? Clicked;

    /// <summary>
    /// Time below zero counts as zero, since this format writes no minus sign: five minutes too
    /// late would read 00:05.
    /// </summary>
    public void SetTimeLeft(TimeSpan timeLeft) =>
        _timerText.Value = (timeLeft < TimeSpan.Zero ? TimeSpan.Zero : timeLeft).ToString(@"hh\:mm", CultureInfo.InvariantCulture);

    public void SetMilestones(int current, int total) => _milestonesText.Value = string.Create(CultureInfo.InvariantCulture, $"{current}/{total}");

    public void SetUnclaimedRewardIndicator(bool show) => _unclaimedRewardIndicator.SetActive(show);

    protected override void OnCreated() => _button.Clicked.Add(() => Clicked?.Invoke());
}
