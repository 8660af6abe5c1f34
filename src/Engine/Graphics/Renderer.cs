namespace Engine;

/// <summary>
/// Something that cameras see. Cameras draw what stands on their layers: solid things first, then see-through ones
/// by sorting order, and within one order from far to near.
/// </summary>
public abstract class Renderer : Component
{
    [Authored] internal int _sortingOrder;

    public int SortingOrder
    {
        get => _sortingOrder;
        set => _sortingOrder = value;
    }

    public abstract Bounds WorldBounds { get; }

    protected override void OnEnabled() => App.Current.State<Picture>().Add(this);
    protected override void OnDisabled() => App.Current.State<Picture>().Remove(this);
}
