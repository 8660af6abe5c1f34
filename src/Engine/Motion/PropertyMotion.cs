/*
 * Reads the start once in Begin and works out every value from it, so steps add up no error.
 */
namespace Engine;

/// <summary>Moves one value of one thing along a course.</summary>
sealed class PropertyMotion<TTarget, TValue>(
    EngineObject? owner, TTarget target, Func<TTarget, TValue> read, Action<TTarget, TValue> write, Func<TValue, float, TValue> course, float seconds)
    : Motion(owner, seconds)
{
    /// <summary>
    /// Renew lets Begin read it again.
    /// </summary>
    TValue _start = default!;

    private protected override void Begin() => _start = read(target);
    private protected override void Show(float share) => write(target, course(_start, share));
}
