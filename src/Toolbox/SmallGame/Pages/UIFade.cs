namespace Toolbox;

/// <summary>Fades a part of a page in and out, also while the game rests. Each call takes the place of the one before.</summary>
public sealed class UIFade
{
    [NonSerialized] Motion? _fade;

    public CanvasGroup? FadeCanvasGroup { get; init; }

    public void Show(float duration = 0.4f, bool immediately = false, Action? onCompleted = null) => Fade(1f, duration, immediately, onCompleted);
    public void Hide(float duration = 0.4f, bool immediately = false, Action? onCompleted = null) => Fade(0f, duration, immediately, onCompleted);

    void Fade(float end, float duration, bool immediately, Action? onCompleted)
    {
        _fade?.Stop();
        FadeCanvasGroup?.Opacity = immediately ? end : 1f - end;
        if (immediately || FadeCanvasGroup == null)
            onCompleted?.Invoke();
        else
            _fade = FadeCanvasGroup.FadeTo(end, duration).Eased(Ease.Linear).Unscaled().Then(() => onCompleted?.Invoke());
    }
}
