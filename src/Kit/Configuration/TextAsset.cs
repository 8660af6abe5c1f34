namespace Kit;

/// <summary>A text that is packed with the program.</summary>
public sealed class TextAsset : Asset
{
    [Authored] internal string _text = "";

    public string Text => _text;
}
