/*
 * Shows either the number of lives with a countdown to the next, or the infinite display with its
 * remaining time. RefreshTimer does the work and reads GameData afresh on each call. It runs on
 * enabling, on POWER_TIMER and on SECOND_CHANGED, until disabling removes both listeners.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>The player's lives, with the time until the next one or until they are no longer infinite.</summary>
public sealed class PowerTimer : Component
{
    const string Full = "MAX";

    [Authored] internal SceneObject? _curPowerObj;
    [Authored] internal Text? _curPowerTxt;
    [Authored] internal Image? _curAddImg;

    /// <summary>Shown instead while no life can be lost.</summary>
    [Authored] internal SceneObject? _infinitePowerObj;
    [Authored] internal Text? _timerTxt;

    public void RefreshTimer(object? data = null)
    {
        // Without an infinite display to switch to, the ordinary one stays even while lives are
        // infinite.
        var isInfinite = _infinitePowerObj.Exists() && GameData.Instance.IsInfiniteLife();
        _curPowerObj.OrNull()?.SetActive(!isInfinite);
        _infinitePowerObj.OrNull()?.SetActive(isInfinite);
        if (isInfinite)
            _timerTxt!.Value = GameData.Instance.GetInfiniteLeftSeconds() is > 0 and var left ? FormatLong(left) : Full;
        else
            ShowLives(GameData.Instance);
    }

    protected override void OnEnabled()
    {
        CrossCtxEvtManager.AddEvtListener(CrossConst.POWER_TIMER, RefreshTimer);
        // The lives are full, and tell nothing, while the infinite ones run out.
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);
        Refresh();
    }

    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.POWER_TIMER, RefreshTimer);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);
    }

    void Refresh() => RefreshTimer();

    void ShowLives(GameData player)
    {
        var lives = player.GetCurPower();
        var isFull = lives >= player.GetMaxPower();
        _curPowerTxt!.Value = lives.ToString(CultureInfo.InvariantCulture);
        _curAddImg.OrNull()?.Object.SetActive(!isFull);
        // A start of 1000, an interval of 1800 and a present time of 1300 leave 1500 seconds,
        // shown as 25:00. An overdue life shows 00:00 instead of a negative time.
        _timerTxt!.Value = isFull ? Full : FormatShort(Math.Max(0, player.GetStartCalculateTime() + player.GetPowerInterval() - player.GetCurTimeSecond()));
    }

    /// <summary>
    /// Hours appear from 3600 seconds on: 3599 gives 59:59, 7500 gives 2h 5m.
    /// </summary>
    static string FormatLong(long seconds) => seconds > 3599
        ? string.Create(CultureInfo.InvariantCulture, $"{seconds / 3600}h {seconds / 60 % 60}m")
        : FormatShort(seconds);

    /// <summary>
    /// Minutes don't wrap at sixty, so 5400 seconds from ShowLives read 90:00.
    /// </summary>
    static string FormatShort(long seconds) => string.Create(CultureInfo.InvariantCulture, $"{seconds / 60:00}:{seconds % 60:00}");
}
