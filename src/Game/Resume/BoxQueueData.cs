namespace Game;

public sealed class BoxQueueData
{
    public EBoxState boxState;
    public BoxQueue.BoxData boxData = new();
    public bool isExtraBox;
    public bool isLimitedBox;

    /// <summary>Screws that must still leave the board before it opens.</summary>
    public int lockCount;
}
