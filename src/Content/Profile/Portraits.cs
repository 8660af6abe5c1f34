/*
 * Lays a picture and its frame over each other in a square of the given size.
 */
namespace Content;

/// <summary>A player's picture in its frame.</summary>
static class Portraits
{
    public static (Image Picture, Image Frame) AddPortrait(this SceneObject parent, float size)
    {
        var portrait = parent.AddFree("portrait", RectTransform.At(0, 0, size, size));
        // The picture is added first and lies under the frame; at size 184 its inset is 8.28.
        return (AddLayer("avatar-cat", size * 0.045f), AddLayer("avatar-frame", 0));

        Image AddLayer(string picture, float inset) => portrait.AddChild(picture, RectTransform.Filling(inset, inset, inset, inset))
            .Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(picture), false));
    }
}
