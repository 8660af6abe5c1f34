namespace Content;

/// <summary>What makes a moment of it when something was won: light, confetti, and buttons that want to be pressed.</summary>
static class Festivity
{
    /// <summary>The name of what <see cref="AddRays"/> makes.</summary>
    public const string Light = "light";

    /// <summary>Rays that turn around the middle of the parent, and a glow. They need dark ground.</summary>
    public static SceneObject AddRays(this SceneObject parent, float size, Color? color = null)
    {
        var light = parent.AddFree(Light, RectTransform.At(0, 0, size, size));
        light.Add<CanvasGroup>();
        AddLight("rays", 1f).Object.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(WindowMotions.OfRays), true));
        AddLight("glow", 0.76f);
        return light;

        Image AddLight(string name, float share) => light.AddChild(name, RectTransform.At(0, 0, size * share, size * share))
            .Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite(name), color ?? Color.White, false));
    }

    /// <summary>Two bursts of confetti from the lower corners.</summary>
    public static void AddConfetti(this SceneObject window)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var place = RectTransform.At(Alignment.Lower, side * 360, 300, 0, 0);
            place._scale = new(100);
            window.AddChild("confetti", place).Add<Particles>(fx =>
            {
                (fx._duration, fx._bursts, fx._delay, fx._isFlat) = (0.5f, [new(0, 40), new(0.25f, 30)], 0.1f, true);
                (fx._direction, fx._stray, fx._speed, fx._drag, fx._gravity) = (new(-side * 0.35f, 1, 0), 16, new(11, 24), 1.1f, new(0, -9, 0));
                (fx._life, fx._size, fx._angle, fx._spin, fx._flutter) = (new(2.2f, 3.4f), new(0.2f, 0.4f), new(0, 360), new(-220, 220), 1.6f);
                (fx._sprites, fx._colors) = ([Art.Sprite("confetti"), Art.Sprite("confetti-curl"), Art.Sprite("confetti-round")], Colors);
            });
        }
    }

    /// <summary>Lets a button swell gently, again and again: one in a window, the one that leads on.</summary>
    public static Button Invite(this Button button)
    {
        button.Object.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(WindowMotions.OfInvitations), true));
        return button;
    }

    /// <summary>Those of confetti.</summary>
    public static Gradient Colors => new([.. Painting.ScrewColors.All.Take(7).Select((color, i) => new GradientKey(i / 6f, color))]);
}
