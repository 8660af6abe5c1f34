namespace Game;

/// <summary>How many boxes of one colour a level has.</summary>
public sealed class BoxInfo
{
    /// <summary>So many screws fill a box, and so many holes the board needs for each.</summary>
    public const int ScrewsPerBox = 3;

    public EScrewType screwType;
    public int boxCount = 1;
}
