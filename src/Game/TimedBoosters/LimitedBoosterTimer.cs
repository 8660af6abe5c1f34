/*
 * Shows a small countdown for one timed booster, whose remaining seconds come from
 * TimeLimitedBoostersManager. While the component is enabled, each SECOND_CHANGED event runs
 * OnSecond, which hides the tooltip, refreshes it or opens it by itself; a tap opens it through
 * OnClickTimer. Both ways of opening meet in Show. Construct must have supplied the context before
 * the ticks do anything.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Tells how long a timed booster still lasts: when it is tapped, and by itself in the last minutes.</summary>
public sealed class LimitedBoosterTimer : Component
{
    const int LastMinutes = 180;
    const int StaysSeconds = 3;

    [Authored] internal EPropType _propType;
    [Authored] internal Button? _btnTimer;
    [Authored] internal AniWrapper? _aniTimer;
    [Authored] internal Text? _lblTimer;

    GameplayContext? _context;
    /// <summary>
    /// Ticks until the tooltip closes. Whether it is open is told by the active state of
    /// _aniTimer's object, not by this.
    /// </summary>
    long _hidesIn;

    long Left => TimeLimitedBoostersManager.Instance.GetLimitedBoosterLeftSeconds(_propType);

    public void Construct(GameplayContext context) => _context = context;

    public static string Format(long seconds)
    {
        var left = TimeSpan.FromSeconds(seconds);
        // Only the two largest units are kept: 90061 seconds give "1d 1h", 180 give "3m 0s".
        return left switch
        {
            { Days: > 0 } => string.Create(CultureInfo.InvariantCulture, $"{left.Days}d {left.Hours}h"),
            { Hours: > 0 } => string.Create(CultureInfo.InvariantCulture, $"{left.Hours}h {left.Minutes}m"),
            _ => string.Create(CultureInfo.InvariantCulture, $"{left.Minutes}m {left.Seconds}s"),
        };
    }

    protected override void OnCreated() => _btnTimer?.Clicked.Add(OnClickTimer);

    protected override void OnEnabled()
    {
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecond);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LEVEL_BLUR, Hide);
        Hide();
    }

    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecond);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.LEVEL_BLUR, Hide);
    }

    void OnSecond()
    {
        if (_context == null || _aniTimer == null)
            return;
        var left = Left;
        if (_context.IsPause || _context.IsOver)
            Hide();
        else if (_aniTimer.Object.IsActiveSelf)
            StayOn(left);
        else if (left is > 0 and <= LastMinutes)
            Show(left, left + 1, "Tooltip_3min-intro");
    }

    void StayOn(long left)
    {
        ShowTime(left);
        // Above three seconds this follows the booster's time; from there it counts down by
        // itself, so that zero is still shown. With 4 left it is 5, then 3, 2, 1 and 0 left give
        // 4, 3, 2 and 1, and the next tick hides the tooltip.
        _hidesIn = left > StaysSeconds ? left + 1 : _hidesIn - 1;
        if (_hidesIn <= 0)
            Hide();
    }

    void OnClickTimer()
    {
        if (_aniTimer == null || _aniTimer.Object.IsActiveSelf)
            return;
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        var left = Left;
        // Hide is handed to Play as its callback, so a tapped tooltip need not wait for the
        // booster to run out. With 0 left, _hidesIn starts at 3 and the third tick closes it at
        // the latest.
        Show(left, left + StaysSeconds, left > LastMinutes ? "Tooltip_intro" : "Tooltip_3min-intro", Hide);
    }

    void Show(long left, long hidesIn, string animation, Action? onShown = null)
    {
        ShowTime(left);
        _hidesIn = hidesIn;
        _aniTimer!.Object.SetActive(true);
        _aniTimer.Play(animation, onShown);
    }

    void Hide()
    {
        _hidesIn = 0;
        _aniTimer?.Object.SetActive(false);
    }

    void ShowTime(long left)
    {
        if (_lblTimer != null)
            _lblTimer.Value = Format(left);
    }
}
