namespace Game;

/// <summary>Shows the board of the next main level behind the lobby, and leads from there into the level.</summary>
public interface ILevelPreview
{
    /// <summary>The board is to be built.</summary>
    event Action? PreviewFinished;

    /// <summary>The player has chosen to play; the camera is on its way into the level.</summary>
    event Action? PreviewLevelStarted;

    /// <summary>The camera has arrived, and the level is to begin.</summary>
    event Action? PreviewLevelStartFinished;

    /// <param name="clear">Takes away the level that stands there.</param>
    void SetClearDelegate(Action clear);

    /// <summary>Shows the board, building it where it isn't the right one, or hides it. While a level is played nothing happens.</summary>
    void Preview(bool show);

    /// <summary>Begins the level that is shown. False when that is another one, or isn't ready: then it has to be opened as usual.</summary>
    bool StartPreviewLevel(int flowId, ELevelMode flowMode);
}
