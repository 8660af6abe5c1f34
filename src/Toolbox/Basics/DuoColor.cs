namespace Toolbox;

/// <summary>Any colour on the way from one to another.</summary>
public readonly record struct DuoColor(Color firstValue, Color secondValue)
{
    public Color RandomBetween(Random? random = null) => Color.Lerp(firstValue, secondValue, (random ?? App.Current.Random).NextSingle());
}
