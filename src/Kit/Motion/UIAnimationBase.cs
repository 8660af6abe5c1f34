namespace Kit;

/// <summary>One kind of change to an object. The configuration says how it goes, and mostly also from what to what.</summary>
public abstract class UIAnimationBase
{
    /// <summary>Null, and nobody is called, when the configuration is of another kind or the target lacks what would change.</summary>
    public Motion? Play(Transform target, AnimationConfig? config, float delay = 0f, Action? onComplete = null)
    {
        if (config == null || Animate(target, config) == null)
            return null;
        Action<float>? show = null;
        return Motion.Value(0f, 1f, config.Duration, share => show?.Invoke(share)).Eased(config.Curve).Delay(delay).Bind(target)
            .First(() => show = Animate(target, config))
            .Then(() =>
            {
                // Whatever the curve ends with.
                show?.Invoke(1f);
                onComplete?.Invoke();
            });
    }

    public virtual void SetStartValues(Transform target, AnimationConfig config) => Animate(target, config)?.Invoke(0f);

    public virtual void SetEndValues(Transform target, AnimationConfig config) => Animate(target, config)?.Invoke(1f);

    /// <summary>Shows a share of the way from how the target is now, or from its given start.</summary>
    protected abstract Action<float>? Animate(Transform target, AnimationConfig config);
}
