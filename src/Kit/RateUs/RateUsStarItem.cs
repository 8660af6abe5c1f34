namespace Kit;

/// <summary>One star. It counts when the pointer lets go of it; a finger may slip off meanwhile.</summary>
public sealed class RateUsStarItem : Component, IHoverable, IDraggable, IPressable
{
    [Authored] internal SceneObject? _selectedVisual;
    [Authored] internal SceneObject? _notSelectedVisual;

    int _index;

    /// <summary>Takes the number of the star, from 1.</summary>
    public event Action<int>? Hovered;
    public event Action<int>? Selected;
    public event Action? Left;

    public void Initialize(int index)
    {
        _index = index;
        SetState(false);
    }

    public void SetState(bool selected)
    {
        _selectedVisual?.SetActive(selected);
        _notSelectedVisual?.SetActive(!selected);
    }

    public void OnEnter(Pointer pointer) => Hovered?.Invoke(_index);

    public void OnExit(Pointer pointer) => Left?.Invoke();

    public void OnDrag(Pointer pointer) => Hovered?.Invoke(_index);

    // Touches that something else has ended don't count.
    public void OnRelease(Pointer pointer)
    {
        if (pointer.IsClick)
            Selected?.Invoke(_index);
    }
}
