/*
 * Places children one after another along the axis named by Along and lets them share the space on
 * the other. Measure adds up or compares the children's wishes for an axis and hands the totals to
 * SetWishes; Arrange then divides the real size among the children on that axis. Both take their
 * numbers from WishOf, so the sizes handed out match the totals asked for. Totals have to be up to
 * date before an axis is arranged, because ArrangeAlong works out its shares from them.
 */
namespace Engine;

/// <summary>Lays its children side by side along one axis.</summary>
public abstract class LineLayout : LayoutGroup
{
    [Authored] internal float _spacing;
    [Authored] internal bool _sizesWidth;
    [Authored] internal bool _sizesHeight;
    [Authored] internal bool _spreadsWidth;
    [Authored] internal bool _spreadsHeight;
    [Authored] internal bool _isReversed;

    public float Spacing { get => _spacing; set => Change(ref _spacing, value); }

    /// <summary>Gives the children the width they wish for; otherwise they keep their own.</summary>
    public bool SizesWidth { get => _sizesWidth; set => Change(ref _sizesWidth, value); }
    public bool SizesHeight { get => _sizesHeight; set => Change(ref _sizesHeight, value); }

    /// <summary>Shares left-over room among all children, whether they ask for it or not.</summary>
    public bool SpreadsWidth { get => _spreadsWidth; set => Change(ref _spreadsWidth, value); }
    public bool SpreadsHeight { get => _spreadsHeight; set => Change(ref _spreadsHeight, value); }

    public bool IsReversed { get => _isReversed; set => Change(ref _isReversed, value); }

    private protected abstract LayoutAxis Along { get; }

    public override void Measure(LayoutAxis axis)
    {
        base.Measure(axis);
        var (minimum, preferred, flexible) = (0f, 0f, 0f);
        foreach (var item in Items)
        {
            var wish = WishOf(item, axis);
            if (axis == Along)
            {
                // Spacing is added after every child, the last one included; the surplus is taken
                // off again below.
                minimum += wish.Minimum + _spacing;
                preferred += wish.Preferred + _spacing;
                flexible += wish.Flexible;
            }
            else
            {
                minimum = Math.Max(minimum, wish.Minimum);
                preferred = Math.Max(preferred, wish.Preferred);
                flexible = Math.Max(flexible, wish.Flexible);
            }
        }
        // Three children of 100 with spacing 10 and padding 5 on both sides give 330 + 10 - 10 =
        // 330. An empty line has no surplus to remove and wishes for its padding only.
        var room = Padding.Along(axis) - (axis == Along && Items.Count > 0 ? _spacing : 0);
        SetWishes(axis, minimum + room, Math.Max(minimum, preferred) + room, flexible);
    }

    public override void Arrange(LayoutAxis axis)
    {
        if (axis == Along)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    void ArrangeAlong(LayoutAxis axis)
    {
        var room = Rect.Size.On(axis);
        var (minimum, preferred, flexible) = (Minimum(axis), Preferred(axis), Flexible(axis));
        // Between the least and the preferred size all shrink alike; above it the flexible ones grow.
        var share = preferred > minimum ? Math.Clamp((room - minimum) / (preferred - minimum), 0, 1) : 0;
        // Left-over room is split by flexible wishes: 60 units over wishes of 1 and 2 become 20
        // and 40. As that uses up all room, the line then starts right at the padding.
        var left = Math.Max(0, room - preferred);
        var position = flexible > 0 ? Padding.Before(axis) : StartOffset(axis, Math.Clamp(room, minimum, preferred) - Padding.Along(axis));
        for (var i = 0; i < Items.Count; i++)
        {
            var item = Items[_isReversed ? Items.Count - 1 - i : i];
            var wish = WishOf(item, axis);
            var size = wish.Minimum + (wish.Preferred - wish.Minimum) * share + (flexible > 0 ? wish.Flexible * left / flexible : 0);
            // A child that isn't sized keeps its own size and is only aligned within the slot.
            if (Sizes(axis))
                Place(item, axis, position, size);
            else
                Place(item, axis, position + (size - item.SizeDelta.On(axis)) * ChildAlignment.Share(axis));
            position += size + _spacing;
        }
    }

    void ArrangeAcross(LayoutAxis axis)
    {
        var room = Rect.Size.On(axis) - Padding.Along(axis);
        foreach (var item in Items)
        {
            var wish = WishOf(item, axis);
            // A flexible child fills the room, another stops at its preferred size. The inner Max
            // keeps the upper bound from falling below the lower, on which Math.Clamp would throw.
            var size = Math.Clamp(room, wish.Minimum, wish.Flexible > 0 ? Math.Max(room, wish.Minimum) : wish.Preferred);
            if (Sizes(axis))
                Place(item, axis, StartOffset(axis, size), size);
            else
                Place(item, axis, StartOffset(axis, item.SizeDelta.On(axis)));
        }
    }

    (float Minimum, float Preferred, float Flexible) WishOf(RectTransform item, LayoutAxis axis)
    {
        var spreads = axis == LayoutAxis.Horizontal ? _spreadsWidth : _spreadsHeight;
        // Equal minimum and preferred sizes keep such a child's slot from shrinking.
        if (!Sizes(axis))
            return (item.SizeDelta.On(axis), item.SizeDelta.On(axis), spreads ? 1 : 0);
        var flexible = Wishes.Flexible(item, axis);
        return (Wishes.Minimum(item, axis), Wishes.Preferred(item, axis), spreads ? Math.Max(flexible, 1) : flexible);
    }

    bool Sizes(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? _sizesWidth : _sizesHeight;
}
