namespace Engine;

/// <summary>A value that the player sets by dragging its handle; without one it is a progress bar.</summary>
public class Slider : ValueControl<float>, IDraggable
{
    [Authored] internal float _minimum;
    [Authored] internal float _maximum = 1f;
    [Authored] internal bool _isWhole;

    /// <summary>Stretched from the left end of its parent to the value.</summary>
    [Authored] internal RectTransform? _fill;

    /// <summary>Stands at the value.</summary>
    [Authored] internal RectTransform? _handle;
    [Authored] internal bool _showsOnly;

    public Slider() => _pressedScale = 1f;

    public float Minimum
    {
        get => _minimum;
        set
        {
            _minimum = value;
            SetSilently(_value);
        }
    }

    public float Maximum
    {
        get => _maximum;
        set
        {
            _maximum = value;
            SetSilently(_value);
        }
    }

    /// <summary>Whether the player can't set it, though it has a handle. Touches go to what lies in it and around it.</summary>
    public bool ShowsOnly { get => _showsOnly; set => _showsOnly = value; }

    /// <summary>The value as a share of its range.</summary>
    public float Share
    {
        get => _maximum > _minimum ? (_value - _minimum) / (_maximum - _minimum) : 0f;
        set => Value = _minimum + (_maximum - _minimum) * value;
    }

    internal override bool TakesTouches => !_showsOnly && _handle.Exists();

    public override void SetSilently(float value)
    {
        value = Math.Clamp(value, _minimum, Math.Max(_minimum, _maximum));
        _value = _isWhole ? MathF.Round(value) : value;
        ShowValue();
    }

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        Follow(pointer);
    }

    public virtual void OnDrag(Pointer pointer) => Follow(pointer);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowValue();
    }

    void Follow(Pointer pointer)
    {
        var track = _handle.OrNull()?.Parent as RectTransform ?? Rect;
        if (IsUsable && _handle.Exists() && pointer.Camera is { } camera && track.TryFromScreen(camera, pointer.Position, out var point))
            Share = Math.Clamp((point.X - track.Rect.X) / Math.Max(1e-3f, track.Width), 0f, 1f);
    }

    void ShowValue()
    {
        if (_fill.Exists())
            _fill.AnchorMax = _fill.AnchorMax with { X = Share };
        if (_handle.Exists())
            (_handle.AnchorMin, _handle.AnchorMax) = (_handle.AnchorMin with { X = Share }, _handle.AnchorMax with { X = Share });
    }
}
