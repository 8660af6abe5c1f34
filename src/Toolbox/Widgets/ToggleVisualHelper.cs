/*
 * Keeps two objects in opposite states by the toggle found at creation. It listens only while
 * enabled, so enabling also shows the state at once. Without a toggle, the off object is shown.
 */
namespace Toolbox;

/// <summary>Shows one of two things, as the toggle on its object stands.</summary>
public sealed class ToggleVisualHelper : Component
{
    [Authored] internal SceneObject? _onObject;
    [Authored] internal SceneObject? _offObject;

    Toggle? _toggle;

    protected override void OnCreated() => _toggle = Get<Toggle>();

    protected override void OnEnabled()
    {
        _toggle?.Changed.Add(Show);
        Show();
    }

    protected override void OnDisabled() => _toggle?.Changed.Remove(Show);

    void Show()
    {
        _onObject.OrNull()?.SetActive(_toggle is { IsOn: true });
        _offObject.OrNull()?.SetActive(_toggle is not { IsOn: true });
    }
}
