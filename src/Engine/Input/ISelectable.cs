namespace Engine;

/// <summary>Can be the one thing that is selected, like the field that gets the typed letters.</summary>
public interface ISelectable
{
    void OnSelect() { }
    void OnDeselect() { }
}
