namespace Game;

/// <summary>Which kind of levels the lobby shows: the main ones or the challenges.</summary>
public interface IGameModeController
{
    event Action? GameModeUpdated;

    EGameMode CurrentGameMode { get; }

    void SetGameMode(EGameMode gameMode);
}
