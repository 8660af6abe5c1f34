/*
 * Keeps the box slots of a saved level, in the order of the table's list.
 */
namespace Game;

public sealed class BoxQueuePlayData
{
    public BoxQueueData[] boxQueueDataArray = [];
}
