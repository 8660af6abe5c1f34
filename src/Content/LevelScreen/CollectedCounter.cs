/*
 * Builds the counter as a dormant object with a picture, an empty amount and an animator, all
 * handed to its view. The card inside carries what can be seen, and the clips scale that card, not
 * the root.
 */
using Game;

namespace Content;

/// <summary>Beside the board: how many things of a live event have come to light, of how many.</summary>
static class CollectedCounter
{
    public static SceneObject Make(string picture, string card)
    {
        var counter = SceneObject.Dormant("widget_counter", RectTransform.At(0, 0, 100, 112));
        counter.Layer = Runtime.UIRoot2d.RenderLayer;
        var face = counter.AddChild("card", RectTransform.At(0, 0, 96, 108));
        // Hidden at first without being inactive; "Appear" brings it to full size.
        face.Transform._scale = Vector3.Zero;
        face.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(card), false));
        var icon = face.AddSpot(0, 14).AddPicture(picture, 68);
        var amount = face.AddHeadline("", 28, Paints.Night, RectTransform.At(0, -28, 84, 36));
        var motions = counter.Add<Animator>(animator => animator._controller = Art.Once(Motions));
        counter.Add<ResourceCollectedView>(view => (view._resourceIcon, view._amount, view._animator) = (icon, amount, motions));
        return counter;
    }

    /// <summary>
    /// "Collect" starts from full size, so "Appear" has to come first, or the card would pop up
    /// without its entrance. The path "card" is the name of the child, not the sprite passed to
    /// Make.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("token counter")
        .State("Rest")
        .On("Appear", new AnimationClip("Appear").Scale("card", new(0, 0), new(0.4f, 1, Ease.OutBack)).KeepRest())
        .On("Collect", new AnimationClip("Collect").Scale("card", new(0, 1), new(0.1f, 1.22f, Ease.OutQuad), new(0.4f, 1, Ease.OutBack)).KeepRest());
}
