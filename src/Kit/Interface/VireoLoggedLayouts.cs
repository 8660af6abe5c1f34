namespace Kit;

/// <summary>The engine's fitter, which writes down what comes of each pass.</summary>
public sealed class VireoLoggedContentSizeFitter : SizeFitter
{
    public override void Arrange(LayoutAxis axis)
    {
        base.Arrange(axis);
        LayoutLog.Write(this, axis, "SetLayout", Rect.SizeDelta.X, Rect.SizeDelta.Y);
    }
}

/// <summary>The engine's row, which writes down what it wishes for.</summary>
public sealed class VireoLoggedHorizontalLayoutGroup : RowLayout
{
    public override void Measure(LayoutAxis axis)
    {
        base.Measure(axis);
        LayoutLog.Write(this, axis, "CalculateLayoutInput", Preferred(LayoutAxis.Horizontal), Preferred(LayoutAxis.Vertical));
    }
}

/// <summary>The engine's column, which writes down what it wishes for.</summary>
public sealed class VireoLoggedVerticalLayoutGroup : ColumnLayout
{
    public override void Measure(LayoutAxis axis)
    {
        base.Measure(axis);
        LayoutLog.Write(this, axis, "CalculateLayoutInput", Preferred(LayoutAxis.Horizontal), Preferred(LayoutAxis.Vertical));
    }
}

static class LayoutLog
{
    public static void Write(Component source, LayoutAxis axis, string step, float width, float height) =>
        VireoLogger.Log(axis == LayoutAxis.Horizontal
            ? FormattableString.Invariant($"{step}Horizontal() width:{width}")
            : FormattableString.Invariant($"{step}Vertical() height:{height}"), source.Object);
}
