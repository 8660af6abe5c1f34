using System.Globalization;

namespace Game;

/// <summary>Welcomes a player who plays without adverts from now on.</summary>
public sealed class MemberRewardsPopup : RewardsPopup
{
    [Authored] internal MembershipPromises _promises = null!;

    /// <summary>How long, and how many videos a day may be skipped.</summary>
    [Authored] internal Text _days = null!;
    [Authored] internal Text _skips = null!;

    GameAdManager _adverts = null!;

    public void Construct(GameAdManager gameAdManager) => _adverts = gameAdManager;

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _promises.Show();
        _days.Value = _adverts.GetVIPDays().ToString(CultureInfo.InvariantCulture);
        _skips.Value = _adverts.GetVIPTotalRVSkipCount().ToString(CultureInfo.InvariantCulture);
    }
}
