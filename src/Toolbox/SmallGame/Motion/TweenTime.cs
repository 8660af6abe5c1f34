namespace Toolbox;

/// <summary>When a tween moves. Mostly a number of seconds says enough.</summary>
/// <param name="UnscaledTime">Goes on while game time stands still.</param>
public readonly record struct TweenTime(float Time, float Delay = 0f, bool UnscaledTime = false, TweenType TweenType = TweenType.Update)
{
    public static implicit operator TweenTime(float time) => new(time);
}
