namespace Kit;

/// <summary>Lets the player paste a link into another program.</summary>
public static class ClipboardHelper
{
    /// <summary>An empty text leaves there what the player has copied.</summary>
    public static void CopyToClipboard(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            Device.Current.Clipboard.Text = text;
    }
}
