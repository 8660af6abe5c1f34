using Raylib_cs;

namespace Window;

/// <summary>The clipboard that the player's other programs share.</summary>
sealed class SystemClipboard : IClipboard
{
    string _copied = "";

    public string Text
    {
        get => _copied;
        set => Raylib.SetClipboardText(_copied = value);
    }

    // Null when it holds a picture, or nothing.
    public Task<string> Read() => OperatingSystem.IsLinux() ? Task.Run(CopiedText.Ask) : Task.FromResult(Raylib.GetClipboardText_() ?? "");
}
