/*
 * Keeps the holes beside the board for a saved level; their number must match the table's.
 */
namespace Game;

public sealed class HoleQueuePlayData
{
    public HoleQueueData[] holeQueueDataArray = [];
}
