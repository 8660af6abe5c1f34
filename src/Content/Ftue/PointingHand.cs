namespace Content;

/// <summary>The gloved hand that taps where it stands, with a ring that spreads from its fingertip.</summary>
static class PointingHand
{
    // The fingertip, seen from the middle of the picture, as a share of its size.
    static readonly Vector2 s_fingertip = new(-0.154f, 0.39f);

    /// <summary>Its own place is that of the fingertip, whichever way it's turned.</summary>
    public static SceneObject AddHand(this SceneObject parent, float size = 170)
    {
        var hand = parent.AddFree("hand", RectTransform.At(0, 0, 0, 0));
        hand.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Tapping), true));
        AddPart("ring", Vector2.Zero, size * 0.8f);
        var glove = hand.AddChild("glove", RectTransform.At(0, 0, 0, 0));
        glove.AddChild("picture", RectTransform.At(-s_fingertip.X * size, -s_fingertip.Y * size, size, size)).Add<Image>(image =>
            (image._sprite, image._isTouchable) = (Art.Sprite("hand"), false));
        return hand;

        void AddPart(string picture, Vector2 place, float width) =>
            hand.AddChild(picture, RectTransform.At(place.X, place.Y, width, width)).Add<Image>(image =>
                (image._sprite, image._isTouchable) = (Art.Sprite(picture), false));
    }

    static AnimatorController Tapping() => new AnimatorController("pointing hand").State(new AnimationClip("Tap")
        .Move("glove", new(0, new(16, -26, 0)), new(0.34f, default, Ease.InQuad), new(0.46f, default), new(0.86f, new(16, -26, 0), Ease.InOutSine))
        .Scale("glove", new(0, 1.04f), new(0.3f, 1.04f), new(0.4f, 0.9f, Ease.OutQuad), new(0.62f, 1.04f, Ease.OutBack))
        .Turn("glove", new(0, new(0, 0, -5)), new(0.36f, default, Ease.InQuad), new(0.86f, new(0, 0, -5), Ease.InOutSine))
        .Scale("ring", new(0, 0), new(0.36f, 0.15f), new(0.95f, 1.25f, Ease.OutCubic))
        .Tint("ring", new(0, Color.White), new(0.5f, Color.White), new(0.95f, Color.White.WithAlpha(0)))
        .Until(1.25f).Loop());
}
