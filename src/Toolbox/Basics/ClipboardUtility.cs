namespace Toolbox;

/// <summary>The text that the player copies and pastes.</summary>
public static class ClipboardUtility
{
    public static void CopyToClipboard(string text) => Device.Current.Clipboard.Text = text;

    /// <summary>Empty when there is none.</summary>
    public static Task<string> GetFromClipboard() => Device.Current.Clipboard.Read();
}
