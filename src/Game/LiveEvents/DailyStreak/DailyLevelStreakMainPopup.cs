/*
 * Draws one snapshot of the run when shown: the texts, the message and the road, which plays the
 * outcome of the last level. These stay as they are until the next Show; only the timer goes on,
 * read anew through GetTimeLeft with each SECOND_CHANGED while the popup is enabled. It may close
 * by itself after ClosesAfter seconds, unless the player opens the info or closes it first.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Shows how far the player has come in the daily streak, and what the last level has changed.</summary>
public sealed class DailyLevelStreakMainPopup : PopupView
{
    [Authored] internal StreakRoad _road = null!;
    [Authored] internal Text _milestones = null!;
    [Authored] internal Text _players = null!;
    [Authored] internal Text _timer = null!;
    [Authored] internal Text _reward = null!;
    [Authored] internal Button _infoButton = null!;

    /// <summary>For the first time that a player is here.</summary>
    [Authored] internal SceneObject _tutorial = null!;

    [Authored] internal Text _message = null!;

    DailyLevelStreakMainPopupData? _data;
    Motion? _closing;

    public override string PopupName => "DailyLevelStreakMainPopup";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _data = (DailyLevelStreakMainPopupData)popupData;
        var snapshot = _data.Snapshot;
        _milestones.Value = string.Create(CultureInfo.InvariantCulture, $"{snapshot.PlayerMilestone}/{snapshot.MilestonesTotal}");
        _players.Value = string.Create(CultureInfo.InvariantCulture, $"{snapshot.PlayersRemaining}/{snapshot.TotalPlayers}");
        _reward.Value = StreakReward.GetFirstRewardAmount(snapshot.TotalRewards);
        _tutorial.SetActive(_data.ShowTutorial);
        // The loss is asked for first, because a player who fell at 3 of 7 would otherwise be told
        // to keep winning.
        _message.Value = _data.Outcome == EStreakLevelOutcome.Fail ? "You are out of this one!"
            : snapshot.PlayerMilestone < snapshot.MilestonesTotal ? "Keep winning to reach the treasure!"
            : "You have reached the treasure!";
        _closeButton!.Object.SetActive(_data.CanClose);
        _infoButton.Object.SetActive(_data.CanClose);
        _road.Show(snapshot.PlayerMilestone, snapshot.MilestonesTotal, _data.Outcome);
        // Fills the timer at once, rather than leaving the old text until the next tick.
        ShowTime();
        if (_data.ClosesAfter > 0f)
            _closing = Motion.After(_data.ClosesAfter, OnCloseButtonPressed).Unscaled().Bind(this);
    }

    public override void Close()
    {
        base.Close();
        // A countdown still running belongs to this showing, and mustn't press close on a later
        // one.
        _closing?.Stop();
    }

    protected override void OnCreated() => _infoButton.Clicked.Add(ShowInfo);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);

    // Who reads isn't hurried on.
    void ShowInfo()
    {
        _closing?.Stop();
        _data?.OnInfo();
    }

    /// <summary>
    /// Ticks before the first Show find no data and change nothing. Hours are the whole total, so a
    /// full day reads 24h 00m, not 0h 00m.
    /// </summary>
    void ShowTime()
    {
        if (_data?.GetTimeLeft() is { } left)
            _timer.Value = string.Create(CultureInfo.InvariantCulture, $"{(int)left.TotalHours}h {left:mm}m");
    }
}
