/*
 * Wraps the engine's motions one by one: each method starts a motion on its object, sets the ease
 * that EaseFunc finds for the kit's number, and returns the motion for the caller to stop or
 * await. Two methods do more than pass values on: the text counter writes only when its whole
 * number changes, and the curved move works out its own path.
 */
using System.Globalization;

namespace Kit;

/// <summary>The engine's motions under the names of the kit, with its eases. Each begins at once, and can be awaited.</summary>
public static class VreTween
{
    /// <summary>Counts in whole numbers: "7/20", if the separator is a slash.</summary>
    public static Motion TweenText(int from, int to, int max, float duration, EVreEase ease, string separator, params Text[] texts)
    {
        // The texts are taken to show the starting number already, so nothing is written until the
        // count leaves it.
        var shown = from;
        return Motion.Value(from, to, duration, Show).Eased(EaseFunc.ToEase(ease));

        void Show(float value)
        {
            // The cast drops the fraction, which spares the texts a write at each step. From 7 to
            // 9 with a max of 20, 7.9 writes nothing and 8.0 writes "8/20".
            if ((int)value == shown)
                return;
            shown = (int)value;
            // The invariant culture keeps the number's form the same whatever the language of the
            // device.
            var line = string.Create(CultureInfo.InvariantCulture, $"{shown}{separator}{max}");
            // A text may be destroyed while the count runs; the others go on.
            foreach (var text in texts)
                if (text.Exists())
                    text.Value = line;
        }
    }

    public static Motion TweenFillAmount(Image image, float x, float duration, EVreEase ease) =>
        image.FillTo(x, duration).Eased(EaseFunc.ToEase(ease));

    /// <summary>
    /// The depth in Z is dropped, as the slide has only two axes.
    /// </summary>
    public static Motion TweenAnchoredPosition(RectTransform rectTransform, Vector3 to, float duration, EVreEase ease) =>
        rectTransform.SlideTo(new(to.X, to.Y), duration).Eased(EaseFunc.ToEase(ease));

    /// <summary>
    /// Y is read once, at this call, and becomes part of the goal; a change to Y made elsewhere
    /// during the motion doesn't alter that goal.
    /// </summary>
    public static Motion TweenAnchoredPositionX(RectTransform rectTransform, float x, float duration, EVreEase ease) =>
        rectTransform.SlideTo(rectTransform.AnchoredPosition with { X = x }, duration).Eased(EaseFunc.ToEase(ease));

    public static Motion TweenAnchoredPositionY(RectTransform rectTransform, float y, float duration, EVreEase ease) =>
        rectTransform.SlideTo(rectTransform.AnchoredPosition with { Y = y }, duration).Eased(EaseFunc.ToEase(ease));

    public static Motion TweenGlobalPosition(Transform transform, Vector3 to, float duration, EVreEase ease) =>
        transform.MoveTo(to, duration).Eased(EaseFunc.ToEase(ease));

    /// <summary>Leaves the straight way to a side, as far as the curve says at each share of it.</summary>
    /// <param name="angle">From the way to that side, in degrees.</param>
    /// <param name="distance">For a curve of 1.</param>
    public static Motion TweenGlobalPositionCurved(
        Transform transform, Vector3 to, float duration, EVreEase ease, float angle, Curve curve, float distance)
    {
        // The turn is about the Z axis, so the bow lies in the XY plane for a way that does.
        var turn = Angles.Around(Vector3.UnitZ, angle);
        return transform.Move(Bow, duration).Eased(EaseFunc.ToEase(ease));

        Vector3 Bow(Vector3 start, float share)
        {
            var way = to - start;
            // Normalizing a way of no length would give NaN, so a target that is already there
            // gets no side.
            var side = way.Length() > 1e-5f ? Vector3.Transform(Vector3.Normalize(way), turn) : Vector3.Zero;
            // For a way of 10, a distance of 2 and a curve of 1 at half way, this is 5 along and 2
            // aside. The motion ends exactly on the goal only if the curve is 0 at share 1.
            return start + way * share + side * (curve.At(share) * distance);
        }
    }

    public static Motion TweenLocalPosition(Transform transform, Vector3 to, float duration, EVreEase ease) =>
        transform.MoveLocalTo(to, duration).Eased(EaseFunc.ToEase(ease));

    public static Motion TweenLocalScale(Transform transform, float to, float duration, EVreEase ease) =>
        transform.ScaleTo(to, duration).Eased(EaseFunc.ToEase(ease));

    public static Motion TweenLocalScale(Transform transform, float to, float duration, Curve ease) =>
        transform.ScaleTo(to, duration).Eased(ease);

    public static Motion TweenAlpha(CanvasGroup canvasGroup, float to, float duration, EVreEase ease) =>
        canvasGroup.FadeTo(to, duration).Eased(EaseFunc.ToEase(ease));

    public static Motion TweenAlpha(Image image, float to, float duration, EVreEase ease) =>
        image.FadeTo(to, duration).Eased(EaseFunc.ToEase(ease));

    /// <summary>
    /// The width is taken as it is at this call, and kept in the goal.
    /// </summary>
    public static Motion TweenHeight(RectTransform rectTransform, float to, float duration, EVreEase ease) =>
        rectTransform.SizeTo(rectTransform.SizeDelta with { Y = to }, duration).Eased(EaseFunc.ToEase(ease));

    public static Motion TweenLocalRotataion(Transform transform, Quaternion to, float duration, EVreEase ease) =>
        transform.RotateLocalTo(to, duration).Eased(EaseFunc.ToEase(ease));
}
