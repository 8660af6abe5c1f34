using Game;

namespace Content.Chase;

/// <summary>Pictures that change with the event's theme.</summary>
static class Themed
{
    /// <param name="picture">Until the theme has another one.</param>
    /// <param name="pinata">From 1, like its parts.</param>
    public static void Wear(this Image image, string picture, ChaseThemeSettings.ESpriteType kind, int pinata = 0, int part = 0)
    {
        image._sprite = Art.Sprite(picture);
        image.Object.Add<ChaseThemeImage>(themed => (themed._spriteType, themed._pinataId, themed._pinataPart) = (kind, pinata, part));
    }
}
