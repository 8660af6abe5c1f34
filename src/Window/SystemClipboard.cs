using Raylib_cs;

namespace Window;

/// <summary>The clipboard that the player's other programs share.</summary>
sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        // Null when it holds a picture, or nothing.
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
