/*
 * Starts tweens on places, sizes, colours and other looks of interface parts. Each method reads
 * the present value when it is called, not when the delay is over, and joins it to a writer and a
 * course, which turns that start and an eased share into the value to show. Plain positions go
 * through Slide, and the position and size overloads for a Graphic pass the work on to its Rect.
 * The writers are static and get their target handed in, so they capture nothing.
 */
namespace Toolbox;

// Places, sizes and looks of the interface, in units of its design.
public static partial class TweenExtensions
{
    extension(RectTransform rect)
    {
        /// <summary>With how far it lies to the front or the back.</summary>
        internal Vector3 AnchoredPosition3D
        {
            // X and Y count from the anchors, but Z comes from the local position, since the
            // anchored one has only two axes.
            get => new(rect.AnchoredPosition, rect.LocalPosition.Z);
            set
            {
                rect.AnchoredPosition = new(value.X, value.Y);
                // Takes the local position afresh after the anchored one is written, so that its X
                // and Y stay as they are now and Z alone changes.
                rect.LocalPosition = rect.LocalPosition with { Z = value.Z };
            }
        }
    }

    /// <summary>
    /// Leaves the depth alone; a Vector3 as the goal picks the overload that moves Z too.
    /// </summary>
    public static TweenCase DOCustomAnchoredPosition(this RectTransform rect, Vector2 resultValue, TweenTime time) => Slide(rect, Course.To(resultValue), time);

    public static TweenCase DOCustomAnchoredPosition(this Graphic graphic, Vector2 resultValue, TweenTime time) =>
        graphic.Rect.DOCustomAnchoredPosition(resultValue, time);

    /// <summary>Also to the front or the back.</summary>
    public static TweenCase DOCustomAnchoredPosition(this RectTransform rect, Vector3 resultValue, TweenTime time) =>
        Of(rect, rect.AnchoredPosition3D, static (rect, value) => rect.AnchoredPosition3D = value, Course.To(resultValue)).Start(time);

    public static TweenCase DOCustomAnchoredPosition(this Graphic graphic, Vector3 resultValue, TweenTime time) =>
        graphic.Rect.DOCustomAnchoredPosition(resultValue, time);

    /// <summary>Leaves the straight way upwards, as far as the curve says at each share of it.</summary>
    public static TweenCase DOCustomAnchoredPositionWithVerticalOffset(this RectTransform rect, Vector2 resultValue, Curve verticalOffset, TweenTime time) =>
        Slide(rect, (start, share) => share == 1f ? resultValue : Vector2.Lerp(start, resultValue, share) + Vector2.UnitY * verticalOffset.At(share), time);

    /// <summary>Trembles more and more, until it is back in its place.</summary>
    public static TweenCase DOCustomAnchoredPositionShake(this RectTransform rect, float magnitude, TweenTime time)
    {
        // Seeded with the rect's id, so the same part gets the same row of random numbers at each
        // call.
        var random = new Random(rect.Id);
        // With a magnitude of 10 the random offset is multiplied by 5 at share 0.5. The end of the
        // case asks for share 1 exactly, which gives the start itself and leaves no offset behind.
        return Slide(rect, (start, share) => share == 1f ? start : start + random.InCircle() * (magnitude * share), time);
    }

    public static TweenCase DOCustomAnchoredPositionShake(this Graphic graphic, float magnitude, TweenTime time) =>
        graphic.Rect.DOCustomAnchoredPositionShake(magnitude, time);

    public static TweenCase DOCustomSize(this RectTransform rect, Vector2 resultValue, TweenTime time) =>
        Of(rect, rect.SizeDelta, static (rect, value) => rect.SizeDelta = value, Course.To(resultValue)).Start(time);

    public static TweenCase DOCustomSize(this Graphic graphic, Vector2 resultValue, TweenTime time) => graphic.Rect.DOCustomSize(resultValue, time);

    /// <summary>To so many times its present size.</summary>
    public static TweenCase DOCustomSizeScale(this RectTransform rect, float factor, TweenTime time) => rect.DOCustomSize(rect.SizeDelta * factor, time);
    /// <summary>
    /// The goal is worked out at the call: (100, 40) with a factor of 1.5 goes to (150, 60). A
    /// second call on the way multiplies the size reached by then.
    /// </summary>
    public static TweenCase DOCustomSizeScale(this Graphic graphic, float factor, TweenTime time) => graphic.Rect.DOCustomSizeScale(factor, time);

    /// <summary>
    /// Each step reads the width again and replaces only the height, so a width changed meanwhile
    /// is kept.
    /// </summary>
    public static TweenCase DOCustomPreferredHeight(this LayoutElement element, float resultValue, TweenTime time) =>
        Of(element, element.PreferredSize.Y, static (element, value) => element.PreferredSize = element.PreferredSize with { Y = value },
            Course.To(resultValue)).Start(time);

    public static TweenCase DOCustomColor(this Graphic graphic, Color resultValue, TweenTime time) =>
        Of(graphic, graphic.Color, static (graphic, value) => graphic.Color = value, Course.To(resultValue)).Start(time);

    public static TweenCase DOCustomFade(this Graphic graphic, float resultValue, TweenTime time) =>
        Of(graphic, graphic.Opacity, static (graphic, value) => graphic.Opacity = value, Course.To(resultValue)).Start(time);

    public static TweenCase DOCustomFade(this CanvasGroup group, float resultValue, TweenTime time) =>
        Of(group, group.Opacity, static (group, value) => group.Opacity = value, Course.To(resultValue)).Start(time);

    /// <summary>
    /// Nothing here limits the share: BackOut gives 1.375 at half time, so an easing that swings
    /// can ask the course for more than the goal.
    /// </summary>
    public static TweenCase DOCustomFillAmount(this Image image, float resultValue, TweenTime time) =>
        Of(image, image.FillAmount, static (image, value) => image.FillAmount = value, Course.To(resultValue)).Start(time);

    /// <summary>
    /// The type of the goal picks the overload: 24f passes through sizes between whole ones, while
    /// 24 takes the one below, which cuts the fraction off, so 15.5 shows as 15.
    /// </summary>
    public static TweenCase DOCustomFontSize(this Text text, float resultValue, TweenTime time) =>
        Of(text, text.FontSize, static (text, value) => text.FontSize = value, Course.To(resultValue)).Start(time);

    /// <summary>Through whole sizes only.</summary>
    public static TweenCase DOCustomFontSize(this Text text, int resultValue, TweenTime time) =>
        Of(text, text.FontSize, static (text, value) => text.FontSize = (int)value, Course.To((float)resultValue)).Start(time);

    /// <summary>
    /// Shared by the moves in two axes, which differ only in their course. A course must give the
    /// final place at share 1, because that is what the tween writes last.
    /// </summary>
    static TweenCase Slide(RectTransform rect, Func<Vector2, float, Vector2> course, TweenTime time) =>
        Of(rect, rect.AnchoredPosition, static (rect, value) => rect.AnchoredPosition = value, course).Start(time);
}
