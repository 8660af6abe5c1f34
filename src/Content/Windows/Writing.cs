namespace Content;

/// <summary>Letters of windows: dark on white for what is read, white with an edge for what is seen.</summary>
static class Writing
{
    /// <summary>Running text, as wide as given and as high as it needs.</summary>
    public static Text AddText(this SceneObject parent, string value, float size = 30, float width = 520, Color? color = null) =>
        parent.AddChild("text", RectTransform.At(0, 0, width, size * 1.4f)).Add<Text>(text =>
        {
            (text._value, text._fontSize, text._font) = (value, size, Art.Font("bold"));
            text._color = color ?? Paints.Ink;
        });

    /// <summary>One white line with an edge, which shrinks to fit its width.</summary>
    public static Text AddTitle(this SceneObject parent, string value, float size = 40, float width = 520, Color? edge = null) =>
        parent.AddHeadline(value, size, edge ?? Paints.Night, RectTransform.At(0, 0, width, size * 1.4f));

    public static Text AddHeadline(this SceneObject parent, string value, float size, Color edge, RectTransform place) =>
        parent.AddChild("headline", place).Add<Text>(text =>
        {
            (text._value, text._fontSize, text._font, text._color) = (value, size, Art.Font("heavy"), Color.White);
            (text._smallestSize, text._wraps) = (size * 0.4f, false);
            (text._outline, text._outlineColor) = (size * 0.075f, edge);
            (text._shadow, text._shadowColor) = (new(0, -size * 0.05f), edge);
        });
}
