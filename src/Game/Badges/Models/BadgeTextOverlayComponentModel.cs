/*
 * Holds a badge's text and tells listeners the new value only when it differs from the old one.
 */
namespace Game;

/// <summary>A text over the badge.</summary>
public sealed class BadgeTextOverlayComponentModel(string text) : BadgeComponentModel
{
    string _text = text;

    public event Action<string>? Updated;

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value;
            Updated?.Invoke(value);
        }
    }
}
