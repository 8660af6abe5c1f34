/*
 * Serves two cases, told apart by its data: with OnStart it offers a button to join, and with
 * Cooldown it counts down to the next run. Show sets up either one, and SECOND_CHANGED renews the
 * countdown while the popup is enabled. Close drops the data, so that later ticks and presses do
 * nothing.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Invites players to the daily streak, or tells them when the next one begins.</summary>
public sealed class DailyLevelStreakOptInPopup : PopupView
{
    [Authored] internal Text _description = null!;
    [Authored] internal Button _startButton = null!;
    [Authored] internal Button _infoButton = null!;

    DailyLevelStreakOptInPopupData? _data;

    public override string PopupName => "DailyLevelStreakOptInPopup";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _data = (DailyLevelStreakOptInPopupData)popupData;
        _startButton.Object.SetActive(_data.OnStart != null);
        _description.Value = _data.Cooldown is { } cooldown
            ? Describe(cooldown())
            : string.Create(CultureInfo.InvariantCulture, $"Complete {_data.MilestonesTotal} levels without failing to reach the Reward!");
    }

    public override void Close()
    {
        base.Close();
        _data = null;
    }

    protected override void OnCreated()
    {
        _startButton.Clicked.Add(Start);
        _infoButton.Clicked.Add(() => _data?.OnInfo());
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);

    /// <summary>
    /// Joining comes before closing, because Close drops the data that holds OnStart.
    /// </summary>
    void Start()
    {
        _data?.OnStart?.Invoke();
        OnCloseButtonPressed();
    }

    /// <summary>
    /// Hours come from the total and so may pass 23: a wait of 25 hours, 1 minute and 5 seconds
    /// reads 25:01:05.
    /// </summary>
    static string Describe(TimeSpan cooldown) =>
        string.Create(CultureInfo.InvariantCulture, $@"Come back in {(int)cooldown.TotalHours:00}:{cooldown:mm\:ss}");

    // At the end of the wait the popup makes room for the next invitation.
    void OnSecondChanged()
    {
        // An invitation has no cooldown, so the tick leaves its text alone.
        if (_data?.Cooldown is not { } cooldown)
            return;
        if (cooldown() is var left && left > TimeSpan.Zero)
            _description.Value = Describe(left);
        else
            OnCloseButtonPressed();
    }
}
