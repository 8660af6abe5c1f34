namespace Game;

public static class MathUtility
{
    /// <summary>Takes a value from one range to the same share of another, and never beyond it. An empty range gives the target's start.</summary>
    public static float Remap(float value, float fromMin, float fromMax, float toMin, float toMax)
    {
        var size = fromMax - fromMin;
        return MathF.Abs(size) < 1e-6f * Math.Max(MathF.Abs(fromMin), MathF.Abs(fromMax)) || size == 0f
            ? toMin
            : float.Lerp(toMin, toMax, Math.Clamp((value - fromMin) / size, 0f, 1f));
    }
}
