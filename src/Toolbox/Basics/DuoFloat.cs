/*
 * Draws from the given random source, or the app's own when null.
 */
namespace Toolbox;

/// <summary>Any number between two.</summary>
public readonly record struct DuoFloat(float FirstValue, float SecondValue)
{
    public float Random(Random? random = null) => (random ?? App.Current.Random).Between(FirstValue, SecondValue);
}
