namespace Toolbox;

/// <summary>Lets a part of a page pop up and shrink away. Each call takes the place of the one before.</summary>
public sealed class UIScalableObject
{
    // The way past the greatest size takes the longer part of the time.
    const float LongPart = 0.64f;

    [NonSerialized] Motion? _scale;

    public required RectTransform RectTransform { get; init; }

    /// <param name="scaleMultiplier">How large it gets before it settles.</param>
    public void Show(bool immediately = true, float scaleMultiplier = 1.1f, float duration = 0.5f, Action? onCompleted = null)
    {
        if (!immediately)
            Place(0f);
        Scale(1f, immediately, scaleMultiplier, duration * LongPart, duration * (1f - LongPart), onCompleted);
    }

    public void Hide(bool immediately = true, float scaleMultiplier = 1.1f, float duration = 0.5f, Action? onCompleted = null) =>
        Scale(0f, immediately, scaleMultiplier, duration * (1f - LongPart), duration * LongPart, onCompleted);

    void Scale(float end, bool immediately, float greatest, float seconds, float secondsBack, Action? onCompleted)
    {
        _scale?.Stop();
        if (immediately)
        {
            Place(end);
            onCompleted?.Invoke();
            return;
        }
        _scale = Motion.Sequence()
            .Append(RectTransform.ScaleTo(greatest, seconds).Eased(Ease.OutCubic))
            .Append(RectTransform.ScaleTo(end, secondsBack).Eased(Ease.InCubic))
            .Then(() => onCompleted?.Invoke());
    }

    void Place(float scale) => RectTransform.LocalScale = new(scale);
}
