namespace Toolbox;

/// <summary>Tweens of the engine's objects, each started at once from where its target is now.</summary>
public static class TweenExtensions
{
    /// <summary>Ends a running case; false when there was none.</summary>
    public static bool KillActive(this TweenCase? tweenCase)
    {
        if (tweenCase is not { IsActive: true })
            return false;
        tweenCase.Kill();
        return true;
    }

    internal static TweenCase Start(this TweenCase tween, float time, float delay, bool unscaledTime, TweenType tweenType) =>
        tween.SetTime(time).SetDelay(delay).SetUnscaledMode(unscaledTime).SetType(tweenType).StartTween();
}
