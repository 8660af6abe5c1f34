namespace Game;

/// <summary>How much of the screen a window takes.</summary>
public static class VsqScreenType
{
    public const string POPUP = "popup";
    public const string FULL_SCREEN = "full_screen";
}
