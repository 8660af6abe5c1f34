namespace Game;

/// <summary>The screens a player comes from.</summary>
public static class SceneScreenTypes
{
    public const string LOBBY = "lobby";
    public const string LEVEL = "level";
}
