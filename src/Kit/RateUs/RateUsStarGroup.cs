/*
 * Numbers the stars from 1 and turns their pointer events into lighting and into events for the
 * window. The pick is kept in _selected, with 0 for none, so the row can return to it when the
 * pointer leaves.
 */
namespace Kit;

/// <summary>Stars in a row, lit up to the one below the pointer, and otherwise up to the one that was picked.</summary>
public sealed class RateUsStarGroup : Component
{
    IReadOnlyList<RateUsStarItem> _stars = [];
    int _selected;

    public event Action<int>? OnHoverValueChanged;
    public event Action<int>? OnValueSelected;

    /// <summary>
    /// Subscribers to the hover event hear a 0 from this too.
    /// </summary>
    public void ResetSelection()
    {
        _selected = 0;
        Hover(0);
    }

    protected override void OnCreated()
    {
        _stars = Object.GetAllInChildren<RateUsStarItem>(includeInactive: true);
        for (var i = 0; i < _stars.Count; i++)
        {
            _stars[i].Initialize(i + 1);
            _stars[i].Hovered += Hover;
            // Reads _selected when the pointer leaves, so a later pick counts.
            _stars[i].Left += () => Light(_selected);
            _stars[i].Selected += Select;
        }
    }

    void Hover(int value)
    {
        Light(value);
        OnHoverValueChanged?.Invoke(value);
    }

    void Select(int value)
    {
        _selected = value;
        Light(value);
        OnValueSelected?.Invoke(value);
    }

    /// <summary>
    /// A value of 3 lights indexes 0 to 2, and 0 lights none.
    /// </summary>
    void Light(int value)
    {
        for (var i = 0; i < _stars.Count; i++)
            _stars[i].SetState(i < value);
    }
}
