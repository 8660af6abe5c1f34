namespace Engine;

/// <summary>Lays its children in a column, from top to bottom.</summary>
public class ColumnLayout : LineLayout
{
    private protected override LayoutAxis Along => LayoutAxis.Vertical;
}
