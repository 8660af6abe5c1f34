namespace Engine;

/// <summary>A number that is drawn anew each time, from a lowest to a highest one. A plain number is always itself.</summary>
public readonly record struct Spread(float Min, float Max)
{
    public static implicit operator Spread(float value) => new(value, value);

    public float Draw(Random random) => random.Between(Min, Max);
}
