namespace Engine;

/// <summary>Keeps its rectangle, a direct child of a canvas, clear of notches and rounded corners.</summary>
public sealed class SafeArea : Arranger
{
    public override void Arrange(LayoutAxis axis)
    {
        var area = App.Current.State<Picture>().SafeArea;
        Rect.SetAnchors(area.Min, area.Max);
        Rect.SetOffsets(Vector2.Zero, Vector2.Zero);
    }
}
