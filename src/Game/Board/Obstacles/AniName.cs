namespace Game;

/// <summary>The animations of one stage: how it is reached, and how it rests.</summary>
public sealed class AniName
{
    public string openName = "";
    public string closeName = "";
}
