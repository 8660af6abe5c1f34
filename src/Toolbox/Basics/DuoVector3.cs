namespace Toolbox;

/// <summary>Any place between two; each axis is drawn by itself.</summary>
public readonly record struct DuoVector3(Vector3 firstValue, Vector3 secondValue)
{
    public Vector3 Random(Random? random = null)
    {
        random ??= App.Current.Random;
        var x = random.Between(firstValue.X, secondValue.X);
        var y = random.Between(firstValue.Y, secondValue.Y);
        return new(x, y, random.Between(firstValue.Z, secondValue.Z));
    }
}
