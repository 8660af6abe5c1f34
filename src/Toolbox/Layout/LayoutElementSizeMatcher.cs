namespace Toolbox;

/// <summary>Asks its layout for as much room as another rectangle takes, up to a limit.</summary>
public sealed class LayoutElementSizeMatcher : Component
{
    [Authored] internal RectTransform? _targetRect;
    [Authored] internal float _maxWidth = 500f;
    [Authored] internal float _maxHeight = 500f;

    public void ApplySize()
    {
        if (_targetRect.IsMissing() || Get<LayoutElement>() is not { } element)
            return;
        _targetRect.RebuildLayout();
        element.MinimumSize = element.PreferredSize = Vector2.Min(_targetRect.Size, new(_maxWidth, _maxHeight));
    }

    protected override void OnEnabled() => MatchSoon().Forget();

    // By then the target has its contents.
    async Task MatchSoon()
    {
        await Frames.Next(Life);
        if (IsRunning)
            ApplySize();
    }
}
