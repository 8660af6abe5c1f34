namespace Kit;

/// <summary>A line of the debug panel: a section's title, a value that is always the present one, or something to press.</summary>
public sealed class DebugLine : Component
{
    const float Margin = 16f;

    static readonly Color s_ink = new(0.12f, 0.15f, 0.35f);
    static readonly Color s_titlePlate = new(0.2f, 0.42f, 0.85f);

    [Authored] internal Text _text = null!;
    [Authored] internal Image _plate = null!;
    [Authored] internal Button _button = null!;

    /// <summary>Tells that a press copies the line.</summary>
    [Authored] internal SceneObject _copySign = null!;

    /// <summary>Beside a button that needs one.</summary>
    [Authored] internal InputField _number = null!;

    /// <summary>Seen in the field while nothing is written there.</summary>
    [Authored] internal Text _usualNumber = null!;

    Action? _press;
    Action<string>? _write;

    internal void ShowStatus(string text, Action copy) => Show(text, s_ink, plate: null, copy, _copySign);

    internal void ShowTitle(string title, bool isOpen, Action press) => Show(title, isOpen ? DebugColors.Yellow : Color.White, s_titlePlate, press);

    internal void ShowButton(string label, Action press) => Show(label, s_ink, Color.White, press);

    internal void ShowNumberButton(string label, string number, string usual, Action<string> write, Action press)
    {
        Show(label, s_ink, Color.White, press, _number.Object);
        (_usualNumber.Value, _write) = (usual, write);
        _number.SetSilently(number);
    }

    protected override void OnCreated()
    {
        _button.Clicked.Add(() => _press?.Invoke());
        _number.Changed.Add(() => _write?.Invoke(_number.Value));
    }

    // The field keeps its place while it's written in, so it's never hidden in between.
    void Show(string text, Color color, Color? plate, Action press, SceneObject? beside = null)
    {
        (_text.Value, _text.Color, _press) = (text, color, press);
        (_plate.Enabled, _plate.Color) = (plate != null, plate ?? Color.White);
        _number.Object.SetActive(beside == _number.Object);
        _copySign.SetActive(beside == _copySign);
        var room = beside == null ? Margin : ((RectTransform)beside.Transform).Size.X + 2 * Margin;
        _text.Rect.OffsetMax = _text.Rect.OffsetMax with { X = -room };
    }
}
