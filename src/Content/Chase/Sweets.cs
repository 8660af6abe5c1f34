/*
 * Supplies the sweet sprites and a short particle shower that drops them from the top of a window.
 */
namespace Content.Chase;

/// <summary>What pinatas are full of.</summary>
static class Sweets
{
    /// <summary>
    /// Looked up through Art again at each read, so take it once and keep the array.
    /// </summary>
    public static Sprite[] Pictures => [Art.Sprite("sweet-bonbon"), Art.Sprite("sweet-lolly"), Art.Sprite("sweet-drop"), Art.Sprite("sweet-berry")];

    /// <summary>A shower over the whole window that ebbs away.</summary>
    public static void AddFallingSweets(this SceneObject window)
    {
        var place = RectTransform.At(Alignment.Upper, 0, 60, 0, 0);
        place._scale = new(100);
        // At 12 a second for 1.4 seconds about 17 sweets appear, and none lives longer than 3, so
        // the last is gone after some 4.4 seconds.
        window.AddFree("shower", place).Add<Particles>(fx =>
        {
            (fx._duration, fx._perSecond, fx._isFlat, fx._isUnscaled, fx._shape, fx._shapeSize) = (1.4f, 12, true, true, ParticleShape.Box, new(8, 1, 0));
            (fx._direction, fx._stray, fx._speed, fx._gravity) = (new(0, -1, 0), 12, new(3, 6), new(0, -7, 0));
            (fx._life, fx._size, fx._angle, fx._spin) = (new(2.2f, 3), new(0.34f, 0.62f), new(0, 360), new(-160, 160));
            fx._sprites = Pictures;
        });
    }
}
