/*
 * Writes "amount/maximum" beside a filling bar, while the base class moves the bar itself.
 */
using System.Globalization;

namespace Kit;

/// <summary>Tells how much there is, and of how much, while it fills.</summary>
public class ProgressBarWithText : ProgressBar
{
    [Authored] internal Text? _amount;

    /// <summary>
    /// The running count, kept so that a new one can stop it before both write to the same text.
    /// </summary>
    Motion? _count;

    /// <summary>Beyond the maximum only the amount goes on.</summary>
    public Task SetProgress(int start, int end, int max, float speed)
    {
        // The maximum divides below, so zero is logged and leaves bar and text as they were.
        if (max == 0)
        {
            Journal.Error($"Can't set max progress to a progress bar to be equal to 0. {this}");
            return Task.CompletedTask;
        }
        Count(start, end, max, speed);
        return SetProgress(Math.Clamp((float)start / max, 0f, 1f), (float)end / max, speed);
    }

    void Count(int start, int end, int max, float speed)
    {
        _count?.Stop();
        if (_amount.IsMissing())
            return;
        // Without speed or while not running, the end amount stands there at once, which also
        // keeps a speed of zero out of the division below. Otherwise the time is the way over
        // maximum times speed: 20 to 70 of 100 at 0.5 takes 50 / 50 = 1.
        var isAtOnce = speed <= 0f || !IsRunning;
        _amount.Value = string.Create(CultureInfo.InvariantCulture, $"{(isAtOnce ? end : start)}/{max}");
        if (!isAtOnce)
            _count = VreTween.TweenText(start, end, max, Math.Abs((end - start) / (max * speed)), EVreEase.Linear, "/", _amount).Bind(this);
    }
}
