/*
 * Builds one place for a stamp: ring, box, dust and stamp are added in this order, then an
 * Animator, and at last the StampItem that gets references to them. The "Press" clip brings the
 * ink down on the paper and calls StampItem.Land as it hits.
 */
using Game;

namespace Content;

/// <summary>Where stamps are pressed on paper.</summary>
static class StampPlaces
{
    /// <summary>
    /// Ink is the path by which the clip finds the picture, so it must match the names of the two
    /// nested children in AddStampPlace.
    /// </summary>
    const string Stamp = "stamp", Ink = $"{Stamp}/ink";

    /// <summary>A ring with a box in it, which a stamp covers.</summary>
    public static StampItem AddStampPlace(this SceneObject parent, float size = 100)
    {
        var place = parent.AddPart("stamp place", size, size);
        place.AddChild("ring", RectTransform.Filling()).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("stamp-place"), false));
        var box = place.AddPicture("stamp-box", size / 2);
        // It flies out from below the stamp.
        var dust = AddDust(place);
        var stamp = place.AddChild(Stamp, RectTransform.At(0, 0, size, size));
        // The picture has a child of its own, so that the clip scales the ink and leaves the
        // transform that StampItem holds alone.
        stamp.AddChild("ink", RectTransform.Filling()).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("stamp-mark"), false));
        var motions = place.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Motions), true));
        return place.Add<StampItem>(item => (item.img_stamp_box, item.img_stamp, item._motions, item._dust) = (box.Rect, (RectTransform)stamp.Transform, motions, dust));
    }

    static Particles AddDust(SceneObject place)
    {
        var middle = RectTransform.At(0, 0, 0, 0);
        // The lengths below are small because of this scale: a disc of 0.5 comes to 50, against a
        // place of 100.
        middle._scale = new(100);
        return place.AddFree("dust", middle).Add<Particles>(fx =>
        {
            (fx._playsWhenEnabled, fx._duration, fx._bursts, fx._isFlat, fx._isUnscaled) = (false, 0.1f, [new(0, 16)], true, true);
            (fx._shape, fx._shapeSize) = (ParticleShape.Disc, new(0.5f));
            (fx._speed, fx._drag, fx._life, fx._size) = (new(2f, 4f), 2.6f, new(0.4f, 0.7f), new(0.25f, 0.5f));
            (fx._angle, fx._spin, fx._sizeOverLife) = (new(0, 360), new(-90, 90), Curve.Through(0, 0.5f, 0.3f, 1, 1, 0.7f));
            fx._sprites = [Art.Sprite("smoke")];
            fx._colorOverLife = new([new(0, Color.Hex("#D3AF78")), new(1, Color.Hex("#D3AF78").WithAlpha(0))]);
        });
    }

    /// <summary>
    /// The ink shrinks from 2.3 times its size to 0.9 at 0.15 s, then springs to 1 by 0.36 s. Land
    /// is called at 0.15 s too, so both times must change together.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("stamps")
        .State("Rest")
        .State(new AnimationClip("Press")
            .Scale(Ink, new(0, 2.3f), new(0.15f, 0.9f, Ease.InQuad), new(0.36f, 1, Ease.OutBack))
            .Call(0.15f, nameof(StampItem.Land)));
}
