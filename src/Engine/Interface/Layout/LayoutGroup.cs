namespace Engine;

/// <summary>Places its active children. Those whose <see cref="LayoutElement"/> says so stay out of it.</summary>
public abstract class LayoutGroup : Arranger, ILayoutSize
{
    [Authored] internal Padding _padding;
    [Authored] internal Alignment _childAlignment;

    readonly List<RectTransform> _items = [];
    Vector2 _minimum;
    Vector2 _preferred;
    Vector2 _flexible;

    public Padding Padding { get => _padding; set => Change(ref _padding, value); }
    public Alignment ChildAlignment { get => _childAlignment; set => Change(ref _childAlignment, value); }

    /// <summary>The children it places, in their order.</summary>
    protected IReadOnlyList<RectTransform> Items => _items;

    public float Minimum(LayoutAxis axis) => _minimum.On(axis);
    public float Preferred(LayoutAxis axis) => _preferred.On(axis);
    public float Flexible(LayoutAxis axis) => _flexible.On(axis);

    public virtual void Measure(LayoutAxis axis)
    {
        if (axis == LayoutAxis.Horizontal)
            FindItems();
    }

    protected void SetWishes(LayoutAxis axis, float minimum, float preferred, float flexible = -1)
    {
        _minimum = _minimum.With(axis, minimum);
        _preferred = _preferred.With(axis, preferred);
        _flexible = _flexible.With(axis, flexible);
    }

    /// <summary>Where a block of this size begins, from the left or upper edge.</summary>
    protected float StartOffset(LayoutAxis axis, float block) =>
        _padding.Before(axis) + (Rect.Size.On(axis) - block - _padding.Along(axis)) * _childAlignment.Share(axis);

    /// <summary>Puts a child this far from the left or upper edge.</summary>
    protected static void Place(RectTransform child, LayoutAxis axis, float position, float size) => child.Arrange(axis, position, size);

    /// <summary>The same, for a child that keeps its size.</summary>
    protected static void Place(RectTransform child, LayoutAxis axis, float position) => child.Arrange(axis, position, child.SizeDelta.On(axis));

    void FindItems()
    {
        _items.Clear();
        for (var i = 0; i < Rect.ChildCount; i++)
            if (Rect.Children[i] is RectTransform { IsRunning: true } child && child.Get<LayoutElement>() is not { Enabled: true, IgnoresLayout: true })
                _items.Add(child);
    }
}
