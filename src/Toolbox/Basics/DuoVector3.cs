namespace Toolbox;

/// <summary>Any place between two; each axis is drawn by itself.</summary>
public readonly record struct DuoVector3(Vector3 FirstValue, Vector3 SecondValue)
{
    public Vector3 Random(Random? random = null)
    {
        random ??= App.Current.Random;
        var x = random.Between(FirstValue.X, SecondValue.X);
        var y = random.Between(FirstValue.Y, SecondValue.Y);
        return new(x, y, random.Between(FirstValue.Z, SecondValue.Z));
    }
}
