namespace Toolbox;

/// <summary>Any colour on the way from one to another.</summary>
public readonly record struct DuoColor(Color FirstValue, Color SecondValue)
{
    public Color RandomBetween(Random? random = null) => Color.Lerp(FirstValue, SecondValue, (random ?? App.Current.Random).NextSingle());
}
