namespace Kit;

/// <summary>A line of the debug panel: a value that is always the present one, something to press, or a message of the log.</summary>
public sealed class DebugLine : Component
{
    [Authored] internal Text _text = null!;
    [Authored] internal Image _plate = null!;
    [Authored] internal Button _button = null!;

    Action? _press;

    internal void Show(string text, Color color, Action? press = null, bool isButton = false)
    {
        (_text.Value, _text.Color, _press) = (text, color, press);
        _plate.Enabled = isButton;
    }

    protected override void OnCreated() => _button.Clicked.Add(() => _press?.Invoke());
}
