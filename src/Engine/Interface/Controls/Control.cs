namespace Engine;

/// <summary>
/// A part of the interface that the player uses. Pressed it gives way a little; switched off it and all in it lose
/// their colours, unless <see cref="GreysOut"/> says otherwise. The groups around it only decide whether it can be used.
/// </summary>
public abstract class Control : Component, IPressable
{
    [Authored] internal bool _interactable = true;
    [Authored] internal float _pressedScale = 0.93f;
    [Authored] internal Color _pressedColor = new(0.9f, 0.9f, 0.9f);
    [Authored] internal Color _disabledColor = Color.White;
    [Authored] internal bool _greysOut = true;

    Color _tint = Color.White;
    bool _isGrey;

    public RectTransform Rect => (RectTransform)Transform;

    public bool Interactable { get => _interactable; set => ChangeLook(ref _interactable, value); }

    /// <summary>Its size while pressed; 1 keeps it still.</summary>
    public float PressedScale { get => _pressedScale; set => _pressedScale = value; }

    /// <summary>What its graphics are multiplied by while it is pressed.</summary>
    public Color PressedColor { get => _pressedColor; set => ChangeLook(ref _pressedColor, value); }

    /// <summary>What its graphics are multiplied by while it is switched off.</summary>
    public Color DisabledColor { get => _disabledColor; set => ChangeLook(ref _disabledColor, value); }

    /// <summary>Whether it loses its colours while it is switched off. One that only takes no clicks for a moment keeps them.</summary>
    public bool GreysOut { get => _greysOut; set => ChangeLook(ref _greysOut, value); }

    /// <summary>Switched on, and so are the groups around it.</summary>
    public bool IsUsable => _interactable && IsRunning && Transform.Enclosure.Group?.LetsUse != false;

    public bool IsPressed { get; private set; }

    /// <summary>False for what only shows something: touches go to what lies in it and around it.</summary>
    internal virtual bool TakesTouches => true;

    /// <summary>What its graphics are multiplied by.</summary>
    internal Color LookTint => Outer is { } outer ? _tint * outer.LookTint : _tint;
    internal bool IsLookGrey => _isGrey || Outer is { IsLookGrey: true };

    /// <summary>The control in which it lies, as its canvas found it.</summary>
    internal Control? Outer { get; set; }

    /// <summary>
    /// Moves a touch as the press has moved what it touches: a button that gives way must not shrink from under the finger.
    /// </summary>
    internal Ray AtRest(Ray ray)
    {
        if (Outer is { } outer)
            ray = outer.AtRest(ray);
        if (Rect.CurrentSwell == 1f)
            return ray;
        var pivot = Rect.Position;
        return ray with { Origin = pivot + (ray.Origin - pivot) * Rect.CurrentSwell };
    }

    /// <summary>The nearest one around a place.</summary>
    internal static Control? Above(Transform place)
    {
        for (var node = place.Parent; node != null; node = node.Parent)
            for (var i = node.Object.Components.Count - 1; i >= 0; i--)
                if (node.Object.Components[i] is Control { IsRunning: true } found)
                    return found;
        return null;
    }

    public virtual void OnPress(Pointer pointer)
    {
        if (!IsUsable)
            return;
        IsPressed = true;
        if (_pressedScale != 1f)
            PressMotion.Current.Move(Rect, _pressedScale);
        RefreshLook();
    }

    public virtual void OnRelease(Pointer pointer) => LetGo();

    protected override void OnEnabled()
    {
        RefreshLook();
        MarkTreesChanged();
    }

    protected override void OnDisabled()
    {
        LetGo();
        MarkTreesChanged();
    }

    void MarkTreesChanged()
    {
        Rect.Canvas?.MarkTreeChanged();
        CanvasSet.Current.MarkTreesBelow(Transform);
    }

    void LetGo()
    {
        if (!IsPressed)
            return;
        IsPressed = false;
        PressMotion.Current.Move(Rect, 1f);
        RefreshLook();
    }

    void ChangeLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        RefreshLook();
    }

    void RefreshLook()
    {
        if (!IsRunning)
            return;
        _tint = !_interactable ? _disabledColor : IsPressed ? _pressedColor : Color.White;
        _isGrey = !_interactable && _greysOut;
        Rect.Canvas?.MarkChanged();
        CanvasSet.Current.MarkBelow(Transform);
    }
}
