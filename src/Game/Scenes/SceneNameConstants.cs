namespace Game;

/// <summary>The scenes of the game: the start leads into the play scene, and the wrapper stays around both.</summary>
public static class SceneNameConstants
{
    public const string START = "start";

    /// <summary>Holds the services and windows that everything after the start shares.</summary>
    public const string WRAPPER = "wrapper";

    /// <summary>The board, the lobby and the level screen.</summary>
    public const string AREA = "area";
}
