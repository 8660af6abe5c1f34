namespace Game;

/// <summary>How many boxes of one colour a level has. Each takes three screws, so a board needs three holes a box.</summary>
public sealed class BoxInfo
{
    public EScrewType screwType;
    public int boxCount = 1;
}
