using System.Globalization;
using Kit;

namespace Game;

/// <summary>The levels won in a row, one step for each.</summary>
public sealed class WinStreakSegmentedBarView : SegmentedProgressBar
{
    [Authored] internal Text? _progressAmount;

    /// <summary>Runs to a step, from what is seen now.</summary>
    public Task RunTo(int step, float seconds)
    {
        var way = Math.Abs(StepToNormalized(step) - Progress);
        return way == 0f || seconds <= 0f ? SetProgress(StepToNormalized(step), speed: 0f) : SetProgress(StepToNormalized(step), way / seconds);
    }

    public override void Setup(int stepsNumber)
    {
        base.Setup(stepsNumber);
        UpdateText();
    }

    protected override void DecorateDivider(SceneObject divider, int index)
    {
        var share = (index + 1f) / StepsNumber;
        ((RectTransform)divider.Transform).SetAnchors(new(share, 0), new(share, 1));
    }

    protected override void OnEnabled()
    {
        ProgressUpdated += UpdateText;
        UpdateText();
    }

    protected override void OnDisabled() => ProgressUpdated -= UpdateText;

    // A little more, since a share may fall just short of its step.
    void UpdateText() =>
        _progressAmount?.Value = string.Create(CultureInfo.InvariantCulture, $"{Math.Clamp((int)(Progress * StepsNumber + 0.001f), 0, StepsNumber)}/{StepsNumber}");
}
