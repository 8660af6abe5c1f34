namespace Game;

public sealed class HoleQueueData
{
    public bool isUnlock;
    public EScrewType screwType;
}
