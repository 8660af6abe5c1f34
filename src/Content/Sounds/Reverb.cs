namespace Content;

/// <summary>The tail of a small room: four damped echoes side by side, smeared by two more in a row.</summary>
static class Reverb
{
    static readonly int[] Echoes = [1557, 1617, 1491, 1422];
    static readonly int[] Smears = [225, 556];

    /// <param name="spread">Lengthens the echoes a little, so that two channels differ.</param>
    public static float[] Tail(float[] samples, float seconds, int spread)
    {
        var input = new float[samples.Length + (int)(seconds * Sound.Rate)];
        samples.CopyTo(input, 0);
        var sum = new float[input.Length];
        foreach (var echo in Echoes)
            AddEcho(input, sum, echo + spread, seconds);
        return Smears.Aggregate(sum, (sound, smear) => Smeared(sound, smear + spread));
    }

    static void AddEcho(float[] input, float[] sum, int delay, float seconds)
    {
        const float Softness = 0.35f;
        // After the given time a thousandth is left.
        var feedback = MathF.Pow(0.001f, delay / (seconds * Sound.Rate));
        var line = new float[delay];
        var soft = 0f;
        for (var i = 0; i < input.Length; i++)
        {
            var heard = line[i % delay];
            soft += (heard - soft) * (1 - Softness);
            line[i % delay] = input[i] + soft * feedback;
            sum[i] += heard / Echoes.Length;
        }
    }

    static float[] Smeared(float[] input, int delay)
    {
        const float Feedback = 0.5f;
        var line = new float[delay];
        var result = new float[input.Length];
        for (var i = 0; i < input.Length; i++)
        {
            var heard = line[i % delay];
            result[i] = heard - input[i] * Feedback;
            line[i % delay] = input[i] + result[i] * Feedback;
        }
        return result;
    }
}
