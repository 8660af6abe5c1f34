namespace Kit;

/// <summary>Fades between a sharp and a blurred picture of the same things.</summary>
public sealed class Blur : Component
{
    [Authored] internal CanvasGroup[] _mainCanvasGroups = [];
    [Authored] internal Image[] _lerpColor = [];
    [Authored] internal Image[] _color1 = [];
    [Authored] internal Image[] _color2 = [];
    [Authored] internal Frame[] _addCanvasGroups = [];

    public void SetBlur(float val)
    {
        foreach (var group in _mainCanvasGroups)
            group.Opacity = val;
        foreach (var frame in _addCanvasGroups)
            frame.Blur(val);
    }

    public void SetAdditionalGroups(Frame[] groups) => _addCanvasGroups = groups;

    /// <summary>Some pictures take one of the colours, some the one between them.</summary>
    public void SetColor(Color color1, Color color2)
    {
        Paint(_lerpColor, Course.To(color2)(color1, 0.5f));
        Paint(_color1, color1);
        Paint(_color2, color2);
    }

    static void Paint(Image[] images, Color color)
    {
        foreach (var image in images)
            image.Color = color;
    }
}
