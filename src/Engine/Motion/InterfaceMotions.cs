/*
 * Builds motions that each change one property of an interface object. The methods hand Motion.Of
 * a reader, a writer and a course, and the target travels as an argument, so the static lambdas
 * capture nothing. A motion enters the loop as it is made, so the result may be dropped or
 * chained.
 */
namespace Engine;

/// <summary>Moves, colours and fades of the interface, in units of its design.</summary>
public static class InterfaceMotions
{
    /// <summary>Moves the anchored position.</summary>
    public static Motion SlideTo(this RectTransform rect, Vector2 end, float seconds) => rect.Slide(Course.To(end), seconds);
    public static Motion SlideBy(this RectTransform rect, Vector2 way, float seconds) => rect.Slide(Course.By(way), seconds);

    /// <summary>
    /// The course gets the position read when the motion begins, after any delay, and a share that
    /// can pass 1 under eases such as OutBack.
    /// </summary>
    public static Motion Slide(this RectTransform rect, Func<Vector2, float, Vector2> course, float seconds) =>
        Motion.Of(rect, static rect => rect.AnchoredPosition, static (rect, value) => rect.AnchoredPosition = value, course, seconds);

    /// <summary>Changes the size against the anchors.</summary>
    public static Motion SizeTo(this RectTransform rect, Vector2 end, float seconds) =>
        Motion.Of(rect, static rect => rect.SizeDelta, static (rect, value) => rect.SizeDelta = value, Course.To(end), seconds);

    /// <summary>
    /// A second fade doesn't end the first: both go on writing Opacity until they end or are
    /// stopped.
    /// </summary>
    public static Motion FadeTo(this CanvasGroup group, float opacity, float seconds) =>
        Motion.Of(group, static group => group.Opacity, static (group, value) => group.Opacity = value, Course.To(opacity), seconds);

    public static Motion FadeTo(this Graphic graphic, float opacity, float seconds) =>
        Motion.Of(graphic, static graphic => graphic.Opacity, static (graphic, value) => graphic.Opacity = value, Course.To(opacity), seconds);

    public static Motion ColorTo(this Graphic graphic, Color end, float seconds) =>
        Motion.Of(graphic, static graphic => graphic.Color, static (graphic, value) => graphic.Color = value, Course.To(end), seconds);

    public static Motion FillTo(this Image image, float amount, float seconds) =>
        Motion.Of(image, static image => image.FillAmount, static (image, value) => image.FillAmount = value, Course.To(amount), seconds);
}
