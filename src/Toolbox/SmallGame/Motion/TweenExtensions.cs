namespace Toolbox;

/// <summary>Tweens of the engine's objects. Each starts at once, from where its target is at that moment.</summary>
public static partial class TweenExtensions
{
    /// <summary>Ends a running case; false when there was none.</summary>
    public static bool KillActive(this TweenCase? tweenCase)
    {
        if (tweenCase is not { IsActive: true })
            return false;
        tweenCase.Kill();
        return true;
    }

    /// <summary>Calls with both values and the share of the way between them. It ends with the owner.</summary>
    public static TweenCase DOCustomAction<T>(this EngineObject owner, Action<T, T, float> action, T startValue, T resultValue, TweenTime time) =>
        new TweenCaseFunction<Action<T, T, float>, float>(
            owner, action, 0f, (action, share) => action(startValue, resultValue, share), Course.To(1f)).Start(time);

    /// <summary>Over when no animation plays any more. One that repeats never ends by itself.</summary>
    public static TweenCase WaitForEnd(this Animator animator, TweenTime time = default) =>
        WaitFor(animator, () => animator.State.Length == 0 || animator.NormalizedTime >= 1f && animator.Clip is not { IsLooping: true }, time);

    /// <summary>Over when the last particle is gone.</summary>
    public static TweenCase WaitForEnd(this Particles particles, TweenTime time = default) => WaitFor(particles, () => !particles.IsAlive, time);

    /// <summary>Calls when something under way is done, a load for instance, also while the game stands still.</summary>
    public static TweenCase OnCompleted(this IPending operation, Action callback) =>
        WaitFor(null, () => operation.IsDone, new(0f, UnscaledTime: true)).OnComplete(callback);

    internal static TweenCase Start(this TweenCase tween, TweenTime time) =>
        tween.SetTime(time.Time).SetDelay(time.Delay).SetUnscaledMode(time.UnscaledTime).SetType(time.TweenType).StartTween();

    static TweenCase WaitFor(EngineObject? parent, Func<bool> isOver, TweenTime time) => new TweenCaseCondition(parent, (tween, _) =>
    {
        if (isOver())
            tween.Complete();
    }).Start(time with { Time = float.MaxValue });

    static TweenCaseFunction<TTarget, TValue> Of<TTarget, TValue>(
        TTarget target, TValue start, Action<TTarget, TValue> write, Func<TValue, float, TValue> course) where TTarget : EngineObject =>
        new(target, target, start, write, course);
}
