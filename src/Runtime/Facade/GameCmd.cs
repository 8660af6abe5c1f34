namespace Runtime;

/// <summary>The base of the game's commands.</summary>
public abstract class GameCmd : Command;
