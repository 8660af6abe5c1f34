namespace Game;

public sealed class HoleQueueData
{
    /// <summary>It can be seen.</summary>
    public bool isUnlock;

    /// <summary>It still waits for a video, or for a level.</summary>
    public bool isLocked;

    public EScrewType screwType;
}
