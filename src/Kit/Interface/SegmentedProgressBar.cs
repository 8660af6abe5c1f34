namespace Kit;

/// <summary>A bar of equal steps, with a divider between each two.</summary>
public class SegmentedProgressBar : ProgressBar
{
    /// <summary>More couldn't be told apart, and take their time: such a bar has none.</summary>
    const int MostDividers = 200;

    [Authored] internal Transform? _dividersParent;
    [Authored] internal SceneObject? _startDividerPrefab;
    [Authored] internal SceneObject? _middleDividerPrefab;
    [Authored] internal SceneObject? _endDividerPrefab;

    public int StepsNumber { get; private set; } = 1;

    /// <summary>The steps that the bar shows; kinds of bars may show others than they count.</summary>
    protected virtual int StepCount => StepsNumber;

    /// <summary>Whether other things stand beside the dividers, and stay when these are made anew.</summary>
    protected virtual bool TracksDividers => false;

    protected List<SceneObject> SpawnedDividers { get; } = [];

    public virtual void Setup(int stepsNumber)
    {
        StepsNumber = Math.Max(1, stepsNumber);
        BuildDividers();
    }

    public void SetStepInstant(float step) => _ = SetProgress(StepToNormalized(step), speed: 0f);

    protected float StepToNormalized(float step) => StepCount < 1 ? 0f : Math.Clamp(step / StepCount, 0f, 1f);

    /// <summary>What marks the end of a step.</summary>
    protected virtual SceneObject? GetDividerPrefab(int index, int total) =>
        index == total - 1 ? _endDividerPrefab : index == 0 && total > 2 ? _startDividerPrefab : _middleDividerPrefab;

    protected virtual void DecorateDivider(SceneObject divider, int index) { }

    protected void BuildDividers()
    {
        if (_dividersParent.OrNull() is not { } parent)
            return;
        foreach (var old in TracksDividers ? SpawnedDividers : [.. parent.Children.Select(child => child.Object)])
            old.DestroyNow();
        SpawnedDividers.Clear();
        if (StepCount > MostDividers)
            return;
        for (var i = 0; i < StepCount; i++)
            if (GetDividerPrefab(i, StepCount) is { } prefab)
            {
                var divider = prefab.Copy(parent);
                divider.SetActive(true);
                SpawnedDividers.Add(divider);
                DecorateDivider(divider, i);
            }
    }
}
