namespace Toolbox;

/// <summary>Any number between two.</summary>
public readonly record struct DuoFloat(float firstValue, float secondValue)
{
    public float Random(Random? random = null) => (random ?? App.Current.Random).Between(firstValue, secondValue);
}
