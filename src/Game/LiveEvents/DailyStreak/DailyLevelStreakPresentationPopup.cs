using System.Globalization;

namespace Game;

/// <summary>Shows players who have just joined the daily streak with whom they play, and for what.</summary>
public sealed class DailyLevelStreakPresentationPopup : PopupView
{
    [Authored] internal Text _players = null!;
    [Authored] internal Text _reward = null!;

    public override string PopupName => "DailyLevelStreakPresentationPopup";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        var snapshot = ((DailyLevelStreakPresentationPopupData)popupData).Snapshot;
        _players.Value = string.Create(CultureInfo.InvariantCulture, $"{snapshot.PlayersRemaining} players");
        _reward.Value = StreakReward.GetFirstRewardAmount(snapshot.TotalRewards);
    }
}
