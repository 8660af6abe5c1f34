namespace Engine;

/// <summary>Lays its children in a row, from left to right.</summary>
public class RowLayout : LineLayout
{
    private protected override LayoutAxis Along => LayoutAxis.Horizontal;
}
