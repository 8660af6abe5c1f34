namespace Game;

/// <summary>The one dark sheet behind all popups: it is there as long as one of them wants it, and keeps touches from what lies below.</summary>
public sealed class PopupOverlayView : Component
{
    [Authored] internal CanvasGroup? _popupOverlay;
    [Authored] internal Image? _background;

    readonly HashSet<int> _enableSources = [];
    Motion? _fade;

    /// <summary>One of several popups doesn't want it any more.</summary>
    public event Action? SourceRemoved;

    public bool IsWantedBy(int source) => _enableSources.Contains(source);

    public void SetOverlayState(bool isOn, PopupOverlayContext context)
    {
        var wasOn = _enableSources.Count > 0;
        if (isOn)
            _enableSources.Add(context.Source);
        else
            _enableSources.Remove(context.Source);
        if (wasOn != _enableSources.Count > 0)
            Fade(isOn, isOn ? context.FadeInDuration : context.FadeOutDuration);
        else if (!isOn)
            SourceRemoved?.Invoke();
    }

    public void SetOverlayColor(Color color) => _background!.Color = color;

    // It goes on while game time stands still, and from wherever the last fade has come to.
    void Fade(bool isOn, float seconds)
    {
        var sheet = _popupOverlay!;
        _fade?.Stop();
        sheet.BlocksTouches = isOn;
        if (isOn)
            sheet.Object.SetActive(true);
        _fade = sheet.FadeTo(isOn ? 1f : 0f, seconds).Unscaled().Then(() => sheet.Object.SetActive(isOn));
    }
}
