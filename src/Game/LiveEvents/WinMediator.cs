namespace Game;

/// <summary>The window with the boxes for wins in a row.</summary>
public static class WinMediator
{
    /// <summary>Calls back with true when the player wants to play on. The window is an option that is off: play goes on at once.</summary>
    public static void Show(bool show, Action<bool> callback) => callback(true);
}
