using System.Globalization;
using Toolbox;

namespace Game;

/// <summary>Shows the player's share of the reward, which they have already. A press lets it fly to their coins.</summary>
public sealed class DailyLevelStreakWinPopup : PopupView
{
    [Authored] internal Text _reward = null!;
    [Authored] internal Text _totalReward = null!;

    /// <summary>Some faces of other winners; there are no more of them than there were winners.</summary>
    [Authored] internal List<SceneObject> _others = [];

    [Authored] internal PropItem _coins = null!;
    [Authored] internal UICurrencyCollect _coinFlight = null!;
    [Authored] internal Button _claimButton = null!;

    /// <summary>Gives the coins time to land.</summary>
    [Authored] internal float _closeDelaySeconds;

    Motion? _closing;

    public override string PopupName => "DailyLevelStreakWinPopup";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        var data = (DailyLevelStreakWinPopupData)popupData;
        var others = Math.Max(0, data.Result.Winners - 1);
        _reward.Value = StreakReward.GetFirstRewardAmount(data.Result.Rewards);
        _totalReward.Value = string.Create(CultureInfo.InvariantCulture, $"The reward is shared with {others} other winners!");
        for (var i = 0; i < _others.Count; i++)
            _others[i].SetActive(i < others);
        _coins.SetCount(data.CoinsBeforeReward);
        _claimButton.Object.SetActive(true);
    }

    public override void Close()
    {
        base.Close();
        _closing?.Stop();
    }

    protected override void OnCreated() => _claimButton.Clicked.Add(Claim);

    void Claim()
    {
        _claimButton.Object.SetActive(false);
        _coinFlight.PlayCurrencyFly(() => _coins.RefreshCount());
        _closing = Motion.After(_closeDelaySeconds, OnCloseButtonPressed).Unscaled().Bind(this);
    }
}
