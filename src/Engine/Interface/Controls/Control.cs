namespace Engine;

/// <summary>
/// A part of the interface that the player uses. Pressed it gives way a little; while it can't be used it and all in it
/// lose their colours.
/// </summary>
public abstract class Control : Component, IPressable
{
    [Authored] internal bool _interactable = true;
    [Authored] internal float _pressedScale = 0.93f;
    [Authored] internal Color _pressedColor = new(0.9f, 0.9f, 0.9f);
    [Authored] internal Color _disabledColor = Color.White;
    [Authored] internal bool _isGreyDisabled = true;

    public RectTransform Rect => (RectTransform)Transform;

    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            RefreshLook();
        }
    }

    /// <summary>Its size while pressed; 1 keeps it still.</summary>
    public float PressedScale { get => _pressedScale; set => _pressedScale = value; }

    /// <summary>Switched on, and so are the groups around it.</summary>
    public bool IsUsable => _interactable && IsRunning && CanvasGroup.AllowsUse(Transform);

    public bool IsPressed { get; private set; }

    /// <summary>What its graphics are multiplied by.</summary>
    internal Color LookTint { get; private set; } = Color.White;
    internal bool IsLookGrey { get; private set; }

    public virtual void OnPress(Pointer pointer)
    {
        if (!IsUsable)
            return;
        IsPressed = true;
        if (_pressedScale != 1f)
            PressMotion.Current.Move(Rect, _pressedScale);
        RefreshLook();
    }

    public virtual void OnRelease(Pointer pointer)
    {
        if (!IsPressed)
            return;
        IsPressed = false;
        PressMotion.Current.Move(Rect, 1f);
        RefreshLook();
    }

    protected override void OnEnabled() => RefreshLook();

    protected override void OnDisabled()
    {
        IsPressed = false;
        Rect.SetSwell(1f);
    }

    internal void RefreshLook()
    {
        if (!IsRunning)
            return;
        var isUsable = IsUsable;
        LookTint = !isUsable ? _disabledColor : IsPressed ? _pressedColor : Color.White;
        IsLookGrey = !isUsable && _isGreyDisabled;
        Rect.Canvas?.MarkChanged();
    }
}
