namespace Kit;

/// <summary>Shows the one of its frames that fits a number of segments; its child does the same, blurred.</summary>
public sealed class Frame : Component
{
    const int FewestSegments = 6;

    [Authored] internal Frame? _child;

    /// <summary>The first is for the fewest segments.</summary>
    [Authored] internal SceneObject[] _frames = [];

    [Authored] internal CanvasGroup? _canvasGroup;

    public CanvasGroup? CanvasGroup => _canvasGroup ??= Get<CanvasGroup>();

    public void SetFrame(int segmentsCount)
    {
        for (var i = 0; i < _frames.Length; i++)
            _frames[i].SetActive(i == segmentsCount - FewestSegments);
        _child.OrNull()?.SetFrame(segmentsCount);
    }

    public void Blur(float value)
    {
        if (CanvasGroup is { } own)
            own.Opacity = 1f - value;
        if (_child.OrNull()?.CanvasGroup is { } blurred)
            blurred.Opacity = value;
    }
}
