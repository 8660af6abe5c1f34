namespace Kit;

/// <summary>A line of the debug panel: a section's title, a value that is always the present one, something to press, or a message of the log.</summary>
public sealed class DebugLine : Component
{
    const float Margin = 16f;

    [Authored] internal Text _text = null!;
    [Authored] internal Image _plate = null!;
    [Authored] internal Button _button = null!;

    /// <summary>Beside a button that needs one.</summary>
    [Authored] internal InputField _number = null!;

    /// <summary>Seen in the field while nothing is written there.</summary>
    [Authored] internal Text _usualNumber = null!;

    Action? _press;
    Action<string>? _write;

    internal void ShowText(string text, Color color, Action? press = null) => Show(text, color, plate: null, press);

    internal void ShowTitle(string title, bool isOpen, Action press) => Show(title, isOpen ? new(1f, 0.92f, 0.3f) : Color.White, new(0.45f, 0.7f, 1f), press);

    internal void ShowButton(string label, Action press) => Show(label, Color.White, Color.White, press);

    internal void ShowNumberButton(string label, string number, string usual, Action<string> write, Action press)
    {
        Show(label, Color.White, Color.White, press, hasNumber: true);
        (_usualNumber.Value, _write) = (usual, write);
        _number.SetSilently(number);
    }

    protected override void OnCreated()
    {
        _button.Clicked.Add(() => _press?.Invoke());
        _number.Changed.Add(() => _write?.Invoke(_number.Value));
    }

    // The field keeps its place while it's written in, so it's never hidden in between.
    void Show(string text, Color color, Color? plate, Action? press, bool hasNumber = false)
    {
        (_text.Value, _text.Color, _press) = (text, color, press);
        (_plate.Enabled, _plate.Color) = (plate != null, plate ?? Color.White);
        _number.Object.SetActive(hasNumber);
        _text.Rect.OffsetMax = new(hasNumber ? -_number.Rect.Size.X - 2 * Margin : -Margin, _text.Rect.OffsetMax.Y);
    }
}
