/*
 * Holds an on/off state, shows one of two marks for it and keeps it in step with an optional
 * group. Clicks and code go through IsOn, which asks the group before turning off, then calls
 * SetSilently and raises the event. While enabled, the toggle is on its group's list.
 */
namespace Engine;

/// <summary>A switch that a click turns over.</summary>
public sealed class Toggle : Control, IClickable
{
    [Authored] internal bool _isOn;

    /// <summary>What is only seen while it is on, or off.</summary>
    [Authored] internal SceneObject? _onMark;
    [Authored] internal SceneObject? _offMark;
    [Authored] internal ToggleGroup? _group;
    [Authored] internal BoundEvent _changed = new();

    public BoundEvent Changed => _changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            // Only turning off can be refused, namely when the group must keep its chosen one.
            if (_isOn == value || !value && _group.Exists() && !_group.LetsGo(this))
                return;
            SetSilently(value);
            _changed.Raise();
        }
    }

    /// <summary>Turns it without telling its listeners.</summary>
    public void SetSilently(bool isOn)
    {
        _isOn = isOn;
        ShowMarks();
        // The group turns the others off through IsOn, so their listeners hear of it even when
        // this toggle is set silently.
        if (isOn)
            _group.OrNull()?.Choose(this);
    }

    public void OnClick(Pointer pointer)
    {
        if (IsUsable)
            IsOn = !IsOn;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Joining can turn this toggle off at once, if the group already has another that is on.
        _group.OrNull()?.Add(this);
        ShowMarks();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _group.OrNull()?.Remove(this);
    }

    void ShowMarks()
    {
        _onMark.OrNull()?.SetActive(_isOn);
        _offMark.OrNull()?.SetActive(!_isOn);
    }
}
