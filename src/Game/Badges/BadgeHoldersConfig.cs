namespace Game;

/// <summary>Where the two columns of badges stand, and how high they are.</summary>
public sealed class BadgeHoldersConfig
{
    public float LeftHolderYPos;
    public float LeftHolderHeight;
    public float RightHolderYPos;
    public float RightHolderHeight;

    /// <summary>So many badges stand on the right, and the others on the left; 0 when all have to find room there.</summary>
    public int RightPlaces;

    /// <summary>How large the badges are in them.</summary>
    public float Scale = 1f;
}
