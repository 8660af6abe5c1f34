/*
 * Turns the kit's stored ease numbers into the engine's eases, or into a plain function of time; a
 * number it doesn't know becomes linear.
 */
namespace Kit;

public static class EaseFunc
{
    public static Func<float, float> Select(EVreEase ease)
    {
        // Looked up once, not at each call.
        var chosen = ToEase(ease);
        return time => chosen.At(time);
    }

    /// <summary>What is no ease of the kit is even.</summary>
    internal static Ease ToEase(EVreEase ease) => ease switch
    {
        EVreEase.OutBack => Ease.OutBack,
        EVreEase.InBack => Ease.InBack,
        EVreEase.OutBounce => Ease.OutBounce,
        EVreEase.InExpo => Ease.InExpo,
        EVreEase.OutExpo => Ease.OutExpo,
        EVreEase.OutCubic => Ease.OutCubic,
        _ => Ease.Linear,
    };
}
