namespace Toolbox;

/// <summary>The buttons of the game's own screens.</summary>
public sealed class GameButton : Button;
