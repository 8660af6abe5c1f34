/*
 * Answers the layout's question for a preferred height with a sum of its own, and hands the other
 * questions to the row in _horizontal. Measure works out that sum on the vertical axis, and
 * Preferred only returns what was stored, so Measure has to come first.
 */
namespace Kit;

/// <summary>Wishes for the height of its tallest child, which its row by itself might shrink.</summary>
public sealed class SetPreferredHeightFromHorizontalGroupChildren : Component, ILayoutSize
{
    [Authored] internal RowLayout? _horizontal;
    [Authored] internal int _layoutPriority = 1;

    /// <summary>
    /// Stays -1 until the first vertical pass, the same answer that the other questions get without
    /// a row.
    /// </summary>
    float _preferredHeight = -1f;

    public int Priority => _layoutPriority;

    public void Measure(LayoutAxis axis)
    {
        if (axis == LayoutAxis.Horizontal || _horizontal.IsMissing())
            return;
        // Starts afresh each pass, so heights don't add up: padding of 10 and 10 with children of
        // 40 and 60 gives 80.
        _preferredHeight = _horizontal.Padding.Top + _horizontal.Padding.Bottom;
        var tallest = 0f;
        // Each child needs a RectTransform, or the cast throws.
        foreach (var child in Transform.Children)
            tallest = Math.Max(tallest, Wishes.Preferred((RectTransform)child, axis));
        _preferredHeight += tallest;
    }

    public float Minimum(LayoutAxis axis) => _horizontal.OrNull()?.Minimum(axis) ?? -1f;
    public float Flexible(LayoutAxis axis) => _horizontal.OrNull()?.Flexible(axis) ?? -1f;

    public float Preferred(LayoutAxis axis) =>
        axis == LayoutAxis.Vertical ? _preferredHeight : _horizontal.OrNull()?.Preferred(axis) ?? -1f;
}
