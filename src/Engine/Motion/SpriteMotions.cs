/*
 * Builds each motion from a getter, a setter and a course to the end value; the lambdas receive
 * the sprite as an argument and so capture nothing.
 */
namespace Engine;

/// <summary>Colours and fades of sprites in the world.</summary>
public static class SpriteMotions
{
    public static Motion ColorTo(this SpriteRenderer sprite, Color end, float seconds) =>
        Motion.Of(sprite, static sprite => sprite.Color, static (sprite, value) => sprite.Color = value, Course.To(end), seconds);

    public static Motion FadeTo(this SpriteRenderer sprite, float opacity, float seconds) =>
        Motion.Of(sprite, static sprite => sprite.Opacity, static (sprite, value) => sprite.Opacity = value, Course.To(opacity), seconds);
}
