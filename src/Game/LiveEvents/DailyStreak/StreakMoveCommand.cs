using Runtime;

namespace Game;

/// <summary>Moves those who travel the road of the daily streak.</summary>
public sealed class StreakMoveCommand : ISequenceCommand
{
    public StreakRoad Road = null!;
    public EStreakMove Move;

    public async Task ExecuteAsync(CancellationToken token) => await Road.Move(Move);
}
