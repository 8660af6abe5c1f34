namespace Runtime;

/// <summary>A short message over everything else; touches pass through it. A newer message takes its place.</summary>
public sealed class ToastView : Component
{
    const float FadeSeconds = 0.2f;

    [Authored] internal Canvas? _canvas;
    [Authored] internal CanvasGroup? _panel;

    /// <summary>Fills the panel up to its margins.</summary>
    [Authored] internal Text? _label;
    [Authored] internal float _longestLine = 580f;

    Motion? _show;

    /// <summary>Shows the message for so many real seconds, to the same eye as this canvas.</summary>
    public void Show(string text, float seconds, Canvas below)
    {
        _show?.Stop();
        Object.SetLayers(below.Object.Layer);
        _canvas!.Camera = below.Camera;
        Object.SetActive(true);
        Write(text);
        var panel = _panel!;
        (panel.Opacity, panel.Transform.LocalScale) = (0f, new(0.7f));
        _show = Motion.Sequence()
            .Append(panel.FadeTo(1f, FadeSeconds))
            .Join(panel.Transform.ScaleTo(1f, 0.3f).Eased(Ease.OutBack))
            .Insert(Math.Max(seconds - FadeSeconds, 0.3f), panel.FadeTo(0f, FadeSeconds))
            .Call(() => Object.SetActive(false))
            .Unscaled();
    }

    // The panel is as large as the message needs.
    void Write(string text)
    {
        var (panel, label) = ((RectTransform)_panel!.Transform, _label!);
        var margins = -((RectTransform)label.Transform).SizeDelta;
        label.Value = text;
        panel.Width = Math.Min(label.Preferred(LayoutAxis.Horizontal), _longestLine) + margins.X;
        panel.Height = label.Preferred(LayoutAxis.Vertical) + margins.Y;
    }
}
