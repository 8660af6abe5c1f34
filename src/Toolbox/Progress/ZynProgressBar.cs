namespace Toolbox;

/// <summary>A bar that a picture fills.</summary>
public sealed class ZynProgressBar : Component
{
    [Authored] internal Image? forground;

    public void SetValue(int value, int maxValue) => SetValue((float)value / maxValue);

    /// <param name="percent">The share that is full, from 0 to 1.</param>
    public void SetValue(float percent) => forground!.FillAmount = percent;

    public float GetValue() => forground!.FillAmount;
}
