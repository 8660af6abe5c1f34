/*
 * Runs damped springs that carry the swell of a rectangle to a target. Move only records where a
 * spring should go; Advance, called in the Motion phase of the loop, steps each spring, writes its
 * scale to the rectangle and drops it once it rests. Both share one list, with at most one spring
 * for a rectangle, so a new target keeps the speed already gained.
 */
namespace Engine;

/// <summary>Lets pressed things give way and spring back. It costs nothing while all are at rest.</summary>
sealed class PressMotion
{
    const float Stiffness = 900f;
    const float Damping = 30f;

    readonly List<Spring> _springs = [];

    public PressMotion() => App.Current.Loop.Add(Phase.Motion, Advance);

    public static PressMotion Current => App.Current.State<PressMotion>();

    public void Move(RectTransform rect, float target)
    {
        for (var i = 0; i < _springs.Count; i++)
        {
            if (_springs[i].Rect != rect)
                continue;
            _springs[i] = _springs[i] with { Target = target };
            return;
        }
        _springs.Add(new(rect, rect.CurrentSwell, target, 0f));
    }

    void Advance()
    {
        if (_springs.Count == 0)
            return;
        // Half steps keep a stiff spring calm at low frame rates.
        var step = Math.Min(App.Current.Clock.UnscaledDelta, 1f / 20f) / 2;
        for (var i = _springs.Count - 1; i >= 0; i--)
        {
            // Two steps of at most 25 ms: one of 50 ms would make these constants swing wider each
            // time.
            var spring = _springs[i].After(step).After(step);
            _springs[i] = spring;
            // A rectangle that stopped running goes back to 1, not to its target. Counting down
            // lets RemoveAt skip no spring.
            if (!spring.Rect.IsRunning || spring.IsAtRest)
            {
                spring.Rect.SetSwell(spring.Rect.IsRunning ? spring.Target : 1f);
                _springs.RemoveAt(i);
                continue;
            }
            spring.Rect.SetSwell(spring.Scale);
        }
    }

    readonly record struct Spring(RectTransform Rect, float Scale, float Target, float Speed)
    {
        public bool IsAtRest => MathF.Abs(Scale - Target) < 1e-3f && MathF.Abs(Speed) < 0.02f;

        public Spring After(float seconds)
        {
            // Speed changes first and the new speed moves the scale. From scale 1 at rest to
            // target 0.9, 0.01 s gives speed -0.9 and scale 0.991.
            var speed = Speed + ((Target - Scale) * Stiffness - Speed * Damping) * seconds;
            return this with { Speed = speed, Scale = Scale + speed * seconds };
        }
    }
}
