namespace Toolbox;

/// <summary>Takes the size that another rectangle has beyond its anchors, up to a limit.</summary>
public sealed class RectTransformSizeMatcher : Component
{
    [Authored] internal RectTransform? _targetRect;
    [Authored] internal float _maxWidth = 500f;
    [Authored] internal float _maxHeight = 500f;

    public void ApplySize()
    {
        if (_targetRect.Exists())
            ((RectTransform)Transform).Size = Vector2.Min(_targetRect.SizeDelta, new(_maxWidth, _maxHeight));
    }

    protected override void OnEnabled() => ApplySize();
}
