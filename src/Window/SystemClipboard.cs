using Raylib_cs;

namespace Window;

/// <summary>The clipboard that the player's other programs share.</summary>
sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }
}
