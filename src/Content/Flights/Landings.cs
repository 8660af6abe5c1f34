using Game;
using Toolbox;

namespace Content;

/// <summary>Lets things that fly arrive: the start that a counter gives, with sparks.</summary>
static class Landings
{
    const string Coins = "coins";

    /// <summary>Makes a counter greet all that lands on it, and rewards of these keys land there.</summary>
    /// <param name="icon">Where they land, and what gives the start.</param>
    public static void Receive(this SceneObject counter, SceneObject icon, params ReadOnlySpan<string> keys)
    {
        var place = RectTransform.At(0, 0, 0, 0);
        place._scale = new(100);
        var sparks = icon.AddChild("sparks", place).Add<Particles>(fx =>
        {
            (fx._playsWhenEnabled, fx._duration, fx._bursts, fx._isFlat) = (false, 0.1f, [new(0, 7)], true);
            (fx._speed, fx._drag, fx._life, fx._size) = (new(1.6f, 4f), 2.5f, new(0.3f, 0.55f), new(0.16f, 0.4f));
            (fx._angle, fx._spin, fx._sizeOverLife) = (new(0, 90), new(-120, 120), Curve.Through(0, 0.4f, 0.25f, 1, 1, 0));
            (fx._sprites, fx._isGlowing) = ([Art.Sprite("sparkle")], true);
            fx._colors = new([new(0, Color.White), new(1, Color.Hex("#FFE07A"))]);
        });
        var sound = Art.Clip(keys.Contains(Coins) ? "coin" : "star");
        var greeting = counter.Add<LandingEffect>(effect => (effect._body, effect._sparks, effect._sound) = (icon.Transform, sparks, sound));
        foreach (var key in keys)
            icon.Add<AToBTargetSubscriber>(target =>
            {
                target._id = key;
                target._aToBCompleted._calls.Add(new() { Target = greeting, Method = nameof(LandingEffect.Play) });
            });
    }
}
