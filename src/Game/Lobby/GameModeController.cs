/*
 * Holds the current game mode, Area at first, and announces only real changes.
 */
namespace Game;

public sealed class GameModeController : IGameModeController
{
    public event Action? GameModeUpdated;

    public EGameMode CurrentGameMode { get; private set; } = EGameMode.Area;

    public void SetGameMode(EGameMode gameMode)
    {
        if (CurrentGameMode == gameMode)
            return;
        CurrentGameMode = gameMode;
        // The new mode is already set, so listeners can read it.
        App.Current.Journal.Tell(GameModeUpdated, static updated => updated());
    }
}
