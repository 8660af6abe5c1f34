namespace Engine;

/// <summary>Sizes its own rectangle or places the children in it, whenever the contents or the size change.</summary>
public abstract class Arranger : Component
{
    public RectTransform Rect => (RectTransform)Transform;

    public abstract void Arrange(LayoutAxis axis);

    /// <summary>Asks for a new arrangement in this frame.</summary>
    public void MarkLayout()
    {
        if (IsRunning)
            LayoutPass.Current.Mark(Rect);
    }

    protected override void OnEnabled()
    {
        Rect.ArrangerCount++;
        MarkLayout();
    }

    protected override void OnDisabled()
    {
        Rect.ArrangerCount--;
        LayoutPass.Current.Mark(Rect);
    }

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkLayout();
    }
}
