namespace Kit;

/// <summary>A bar that fills up to a share, at once or at a speed.</summary>
public class ProgressBar : Component
{
    /// <summary>Of the fill when the bar is full.</summary>
    [Authored] internal float _width = 100f;

    [Authored] internal RectTransform? _fill;
    [Authored] internal Curve _ease = Curve.Linear;

    Motion? _charge;
    float _progress;

    public event Action? ProgressUpdated;

    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            ProgressUpdated?.Invoke();
        }
    }

    /// <summary>Goes on from what is seen now.</summary>
    /// <param name="speed">Shares of the whole bar in a second; 0 for at once.</param>
    public Task SetProgress(float progress, float speed) => SetProgress(_fill!.SizeDelta.X / _width, progress, speed);

    /// <summary>Ends when the bar stands there, or goes elsewhere.</summary>
    public Task SetProgress(float startProgress, float progress, float speed)
    {
        progress = Math.Clamp(progress, 0f, 1f);
        _charge?.Stop();
        if (speed <= 0f || !IsRunning)
        {
            Show(progress);
            return Task.CompletedTask;
        }
        var ended = new TaskCompletionSource();
        _charge = Motion.Value(startProgress, progress, Math.Abs(progress - startProgress) / speed, Show).Eased(Ease).Bind(this).Finally(ended.SetResult);
        return ended.Task;
    }

    /// <summary>The share of the way after a share of the time.</summary>
    protected virtual float Ease(float time) => _ease.At(time * _ease.Length);

    protected virtual void Show(float progress)
    {
        Progress = progress;
        _fill!.SizeDelta = _fill.SizeDelta with { X = _width * progress };
    }
}
