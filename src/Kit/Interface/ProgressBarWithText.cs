using System.Globalization;

namespace Kit;

/// <summary>Tells how much there is, and of how much, while it fills.</summary>
public class ProgressBarWithText : ProgressBar
{
    [Authored] internal Text? _amount;

    (int Amount, int Max) _shown = (-1, 0);
    int _max;

    public Task SetProgress(int start, int end, int max, float speed)
    {
        if (max == 0)
        {
            Journal.Error($"{this} can't show a share of nothing.");
            return Task.CompletedTask;
        }
        _max = max;
        return SetProgress((float)start / max, (float)end / max, speed);
    }

    protected override void Show(float progress)
    {
        base.Show(progress);
        var now = ((int)MathF.Round(progress * _max), _max);
        if (_amount.IsMissing() || now == _shown)
            return;
        _shown = now;
        _amount.Value = string.Create(CultureInfo.InvariantCulture, $"{_shown.Amount}/{_max}");
    }
}
